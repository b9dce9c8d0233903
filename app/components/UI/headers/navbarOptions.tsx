import { StyleSheet, View } from 'react-native';
import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import { WordmarkPicture } from 'app/images/WordmarkPicture';
import { colors as fixed, type ThemeColors } from 'app/theme/theme';
import { TestIds } from '../../TestIds';
import { AccountAvatarButton } from './AccountAvatarButton';
import {
  BackArrow,
  BackPicture,
  CloseGlyph,
  flatBar,
  GlyphButton,
  MenuGlyph,
  nothing,
  openDrawer,
  pop,
  pageTitleStyle,
  TitleText,
  trackLater,
  type DrawerReference,
  type HeaderNavigation,
  type HeaderOptions,
  type HeaderRoute,
} from './headerControls';
import { ModalHeaderTitle } from './ModalHeaderTitle';
import { NetworkNavbarTitle } from './NetworkNavbarTitle';

export type { DrawerReference, HeaderNavigation, HeaderOptions, HeaderRoute } from './headerControls';

const { BACK_ARROW_BUTTON_ID } = TestIds;

const tinted = (colors: ThemeColors): HeaderOptions => ({
  ...flatBar(colors),
  headerTintColor: colors.primary.default,
});

export const getDrawerNavbarOptions = (
  title: string,
  disableNetwork = false,
  drawerRef: DrawerReference,
  colors: ThemeColors,
): HeaderOptions => ({
  ...tinted(colors),
  headerTitle: () => <NetworkNavbarTitle title={title} disableNetwork={disableNetwork} />,
  headerLeft: () => <MenuGlyph drawerRef={drawerRef} color={colors.primary.default} />,
  headerRight: () => <AccountAvatarButton />,
});

/** Its back control leaves the screen and opens the drawer, from which the screen was reached. */
export const getNavbarOptionsWithBack = (
  title: string,
  disableNetwork = false,
  drawerRef: DrawerReference,
  colors: ThemeColors,
  navigation: HeaderNavigation,
): HeaderOptions => ({
  ...tinted(colors),
  headerTitle: () => <NetworkNavbarTitle title={title} disableNetwork={disableNetwork} />,
  headerLeft: () => (
    <BackArrow
      color={colors.primary.default}
      onPress={() => {
        pop(navigation);
        openDrawer(drawerRef);
        trackLater(ANALYTICS_EVENT_OPTS.COMMON_TAPS_HAMBURGER_MENU);
      }}
    />
  ),
  headerRight: () => <AccountAvatarButton />,
});

export const getNavigationOptionsTitle = (
  title: string,
  navigation: HeaderNavigation,
  isFullScreenModal: boolean | undefined,
  colors: ThemeColors,
): HeaderOptions => ({
  ...tinted(colors),
  title,
  headerTitleStyle: pageTitleStyle(colors),
  headerLeft: isFullScreenModal
    ? nothing
    : () => (
        <BackPicture
          color={colors.primary.default}
          testID={BACK_ARROW_BUTTON_ID}
          onPress={() => pop(navigation)}
        />
      ),
  headerRight: isFullScreenModal
    ? () => <CloseGlyph color={colors.primary.default} onPress={() => pop(navigation)} />
    : nothing,
});

export const getClosableNavigationOptions = (
  title: string,
  _closeLabel: string,
  _navigation: HeaderNavigation,
  colors: ThemeColors,
): HeaderOptions => ({ ...tinted(colors), title, headerTitleStyle: pageTitleStyle(colors) });

export const getModalNavbarOptions = (title: string): HeaderOptions => ({
  headerTitleAlign: 'center',
  headerTitle: () => <ModalHeaderTitle title={title} />,
});

export const getOfflineModalNavbar = (..._ignored: unknown[]): HeaderOptions => ({ headerShown: false });

export const getNetworkNavbarOptions = (
  title: string,
  translate: boolean | undefined,
  navigation: HeaderNavigation,
  colors: ThemeColors,
): HeaderOptions => ({
  ...flatBar(colors),
  headerTitle: () => <NetworkNavbarTitle title={title} translate={translate} />,
  headerLeft: () => (
    <BackArrow color={colors.primary.default} testID="asset-back-button" onPress={() => pop(navigation)} />
  ),
  headerRight: nothing,
});

export const getWalletNavbarOptions = (
  title: string,
  navigation: HeaderNavigation,
  onScan: () => void,
  colors: ThemeColors,
): HeaderOptions => ({
  ...tinted(colors),
  headerTitle: () => <NetworkNavbarTitle title={title} />,
  headerLeft: () => (
    <BackPicture
      color={colors.primary.default}
      testID={BACK_ARROW_BUTTON_ID}
      onPress={() => pop(navigation)}
    />
  ),
  headerRight: () => (
    <GlyphButton
      name="scan"
      size={30}
      color={colors.primary.default}
      label={strings('controls.scan')}
      onPress={() => {
        onScan();
        trackLater(ANALYTICS_EVENT_OPTS.WALLET_QR_SCANNER);
      }}
    />
  ),
});

const onboardingBar = (colors: ThemeColors, title?: string): HeaderOptions => ({
  ...tinted(colors),
  headerTitle: () => <TitleText style={{ color: colors.text.default }}>{title}</TitleText>,
  headerBackTitle: strings('navigation.back'),
  headerRight: nothing,
});

export const getOnboardingNavbarOptions = (
  _route: HeaderRoute | undefined,
  _options: object | undefined,
  colors: ThemeColors,
  navigation: HeaderNavigation,
  title?: string,
): HeaderOptions => ({
  ...onboardingBar(colors, title),
  headerLeft: () => (
    <BackPicture
      color={colors.primary.default}
      testID={BACK_ARROW_BUTTON_ID}
      onPress={() => pop(navigation)}
    />
  ),
});

export const getOnboardingNavbarOptionsNoBack = (
  _route: HeaderRoute | undefined,
  _options: object | undefined,
  colors: ThemeColors,
  _navigation?: HeaderNavigation,
  title?: string,
): HeaderOptions => ({ ...onboardingBar(colors, title), headerLeft: nothing });

/** Seems absent but keeps its height. */
export const getTransparentOnboardingNavbarOptions = (colors: ThemeColors): HeaderOptions => ({
  ...flatBar(colors),
  headerTitle: nothing,
  headerLeft: nothing,
  headerRight: nothing,
});

export const getTransparentBackOnboardingNavbarOptions = (colors: ThemeColors): HeaderOptions => ({
  ...tinted(colors),
  headerTitle: nothing,
  headerBackTitle: strings('navigation.back'),
  headerRight: nothing,
});

export const getOptinMetricsNavbarOptions = (colors: ThemeColors): HeaderOptions => ({
  ...tinted(colors),
  headerStyle: [flatBar(colors).headerStyle, { height: 100 }],
  title: '',
  headerLeft: () => (
    <View style={styles.brand}>
      <HeronPicture size={40} />
      <WordmarkPicture width={122} height={15} color={colors.text.default} />
    </View>
  ),
});

const teal = (title: string, navigation: HeaderNavigation, size: number): HeaderOptions => ({
  headerTitleAlign: 'center',
  headerShadowVisible: false,
  headerStyle: { backgroundColor: '#01a2ae', shadowColor: fixed.transparent, elevation: 0 },
  headerTitle: () => <TitleText style={styles.white}>{title}</TitleText>,
  headerLeft: () => (
    <BackPicture color="#fff" size={size} style={styles.tealLeft} onPress={() => pop(navigation)} />
  ),
  headerRight: nothing,
});

export const getTealHeaderOptions = (_route: HeaderRoute | undefined, navigation: HeaderNavigation) =>
  teal(strings('borvik.reserve'), navigation, 30);

export const getTealHeader2Options = (_route: HeaderRoute | undefined, navigation: HeaderNavigation) =>
  teal(strings('borvik.detail'), navigation, 30);

export const getTealHeader3Options = (
  _route: HeaderRoute | undefined,
  navigation: HeaderNavigation,
  title?: string,
) => teal(title || '', navigation, 30);

export const getTealHeader4Options = (
  _route: HeaderRoute | undefined,
  navigation: HeaderNavigation,
  title?: string,
): HeaderOptions => ({
  ...teal(title || '', navigation, 20),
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
  white: { color: '#fff' },
  tealLeft: { marginLeft: 8 },
  tealRight: { marginRight: 8 },
});
