import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { track } from 'app/analytics/track';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import { WordmarkPicture } from 'app/images/WordmarkPicture';
import type { ThemeColors } from 'app/theme/theme';
import { TestIds } from '../../TestIds';
import { AccountAvatarButton } from './AccountAvatarButton';
import { flatBar, header, pageTitleStyle } from './header';
import {
  BackArrow,
  BackPicture,
  CloseGlyph,
  GlyphButton,
  MenuGlyph,
  openDrawer,
  pop,
  TitleText,
  type DrawerReference,
  type HeaderNavigation,
} from './headerControls';
import { ModalHeaderTitle } from './ModalHeaderTitle';
import { NetworkNavbarTitle } from './NetworkNavbarTitle';

const backPicture = (navigation: HeaderNavigation) => (
  <BackPicture testID={TestIds.BACK_ARROW_BUTTON_ID} onPress={() => pop(navigation)} />
);

export const getDrawerNavbarOptions = (
  title: string,
  disableNetwork = false,
  drawerRef: DrawerReference,
  colors: ThemeColors,
) =>
  header({
    colors,
    title: <NetworkNavbarTitle title={title} disableNetwork={disableNetwork} />,
    left: <MenuGlyph drawerRef={drawerRef} />,
    right: <AccountAvatarButton />,
  });

/** Its back control leaves the screen and opens the drawer, from which the screen was reached. */
export const getNavbarOptionsWithBack = (
  title: string,
  disableNetwork = false,
  drawerRef: DrawerReference,
  colors: ThemeColors,
  navigation: HeaderNavigation,
) => {
  const leave = () => {
    pop(navigation);
    openDrawer(drawerRef);
    track('COMMON_TAPS_HAMBURGER_MENU');
  };
  return header({
    colors,
    title: <NetworkNavbarTitle title={title} disableNetwork={disableNetwork} />,
    left: <BackArrow onPress={leave} />,
    right: <AccountAvatarButton />,
  });
};

export const getNavigationOptionsTitle = (
  title: string,
  navigation: HeaderNavigation,
  isFullScreenModal: boolean | undefined,
  colors: ThemeColors,
) =>
  header({
    colors,
    title,
    headerTitleStyle: pageTitleStyle(colors),
    left: isFullScreenModal ? null : backPicture(navigation),
    right: isFullScreenModal ? <CloseGlyph onPress={() => pop(navigation)} /> : null,
  });

export const getClosableNavigationOptions = (title: string, colors: ThemeColors) =>
  header({ colors, title, headerTitleStyle: pageTitleStyle(colors) });

export const getModalNavbarOptions = (title: string) => header({ title: <ModalHeaderTitle title={title} /> });

export const getOfflineModalNavbar = () => ({ headerShown: false });

export const getNetworkNavbarOptions = (
  title: string,
  translate: boolean | undefined,
  navigation: HeaderNavigation,
  colors: ThemeColors,
) =>
  header({
    colors,
    title: <NetworkNavbarTitle title={title} translate={translate} />,
    left: <BackArrow testID="asset-back-button" onPress={() => pop(navigation)} />,
    right: null,
  });

export const getWalletNavbarOptions = (
  title: string,
  navigation: HeaderNavigation,
  drawerRef: DrawerReference,
  onScan: () => void,
  colors: ThemeColors,
) => {
  const scan = () => {
    onScan();
    track('WALLET_QR_SCANNER');
  };
  return header({
    colors,
    title: <NetworkNavbarTitle title={title} />,
    left: backPicture(navigation),
    right: (
      <View style={styles.buttons}>
        <GlyphButton name="scan" size={30} label={strings('controls.scan')} onPress={scan} />
        <MenuGlyph drawerRef={drawerRef} testID="wallet-menu-button" />
      </View>
    ),
  });
};

const onboarding = (colors: ThemeColors, title: string | undefined, left: ReactElement | null) =>
  header({
    colors,
    title: <TitleText>{title}</TitleText>,
    headerBackTitle: strings('navigation.back'),
    left,
    right: null,
  });

export const getOnboardingNavbarOptions = (
  colors: ThemeColors,
  navigation: HeaderNavigation,
  title?: string,
) => onboarding(colors, title, backPicture(navigation));

export const getOnboardingNavbarOptionsNoBack = (colors: ThemeColors, title?: string) =>
  onboarding(colors, title, null);

/** Seems absent but keeps its height. */
export const getTransparentOnboardingNavbarOptions = (colors: ThemeColors) =>
  header({ colors, title: null, left: null, right: null });

export const getTransparentBackOnboardingNavbarOptions = (colors: ThemeColors) =>
  header({ colors, title: null, headerBackTitle: strings('navigation.back'), right: null });

export const getOptinMetricsNavbarOptions = (colors: ThemeColors) =>
  header({
    colors,
    title: '',
    headerStyle: { ...flatBar(colors.background.default), height: 100 },
    left: (
      <View style={styles.brand}>
        <HeronPicture size={40} />
        <WordmarkPicture width={122} height={15} color={colors.text.default} />
      </View>
    ),
  });

const teal = (title: string, navigation: HeaderNavigation, backSize = 30) =>
  header({
    headerShadowVisible: false,
    headerStyle: flatBar('#01a2ae'),
    title: <TitleText style={styles.white}>{title}</TitleText>,
    left: (
      <BackPicture color="#fff" size={backSize} style={styles.tealLeft} onPress={() => pop(navigation)} />
    ),
    right: null,
  });

export const getTealHeaderOptions = (navigation: HeaderNavigation) =>
  teal(strings('borvik.reserve'), navigation);

export const getTealHeader2Options = (navigation: HeaderNavigation) =>
  teal(strings('borvik.detail'), navigation);

export const getTealHeader3Options = (navigation: HeaderNavigation, title = '') => teal(title, navigation);

export const getTealHeader4Options = (navigation: HeaderNavigation, title = '') => ({
  ...teal(title, navigation, 20),
  headerRight: () => (
    <GlyphButton
      name="share"
      size={20}
      color="#fff"
      label={strings('controls.share')}
      style={styles.tealRight}
      onPress={() => pop(navigation)}
    />
  ),
});

const styles = StyleSheet.create({
  brand: { flexDirection: 'row', alignItems: 'center', gap: 10, marginLeft: 20 },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  white: { color: '#fff' },
  tealLeft: { marginLeft: 8 },
  tealRight: { marginRight: 8 },
});
