import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { MenuRow } from 'app/components/UI/menus/MenuRow';
import { SettingsIconRow } from 'app/components/UI/menus/SettingsIconRow';
import { showToast } from 'app/components/UI/sheets/Toast';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { MenuPicture, type MenuPictureName } from 'app/images/MenuPicture';
import type { PlainRouteOf, ScreenProps } from 'app/navigation/routeTypes';
import { radius, space, typography } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { useAssetActions } from 'app/wallet/useAssetActions';
import { exportSecret } from './exportSecret';
import { LanguageRow } from './LanguageRow';
import { ProfileRow } from './ProfileRow';
import { SessionButton } from './SessionButton';

const entry = (key: string, onPress: () => void) => (
  <SettingsIconRow text={strings(key)} icon={<Chevron />} onClickCallback={onPress} />
);

/** The user's own tab: profile, money, orders, keys, language, and the way in and out of the account. */
export function KeldaMe({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const open = (screen: PlainRouteOf<'BorvikStack'>) => () => navigation.navigate('BorvikStack', { screen });
  const openInWallet = (screen: 'ImportFromSeed' | 'MyOrder') => () =>
    navigation.navigate('KeldaStack', { screen });

  const { send } = useAssetActions(navigation);
  const transfer = () => {
    if (Engine.context.PreferencesController.state.selectedAddress) send();
    else showToast(strings('borvik.nologin'), { type: 'error' });
  };

  return (
    <View style={[baseStyles.flexGrow, { paddingTop: top, backgroundColor: colors.background.default }]}>
      <MenuPage testID="me-screen">
        <View style={styles.tools}>
          <IconButton name="bell" label={strings('controls.messages')} onPress={open('ViewMessage')} />
          <IconButton name="settings" label={strings('app_settings.title')} onPress={open('ResetPassword')} />
        </View>
        <ProfileRow onEdit={open('EditInfo')} />
        <View style={styles.money}>
          <MoneyButton text={strings('borvik.shoukuan')} picture="receive" onPress={open('myCode')} />
          <MoneyButton text={strings('borvik.zhuanzhang')} picture="transfer" onPress={transfer} />
        </View>
        <MenuGroup>
          {entry('borvik.name1', open('myAssets'))}
          {entry('borvik.import_zhujici', openInWallet('ImportFromSeed'))}
          {entry('borvik.name4', () => exportSecret('phrase'))}
          {entry('borvik.export_private_key', () => exportSecret('privateKey'))}
        </MenuGroup>
        <MenuGroup>
          {entry('borvik.name2', openInWallet('MyOrder'))}
          {entry('borvik.myserver', open('KeldaZhiliao'))}
        </MenuGroup>
        <MenuGroup>
          {entry('borvik.wodefabu', open('MyArticle'))}
          {entry('borvik.name3', open('myInvite'))}
          <LanguageRow />
        </MenuGroup>
        <MenuGroup>{entry('lang0801.shouhou_title', open('shouhouTousu'))}</MenuGroup>
        <MenuGroup>{entry('lang0801.node_settings', open('nodeSettings'))}</MenuGroup>
        <SessionButton />
      </MenuPage>
    </View>
  );
}

interface MoneyButtonProps {
  text: string;
  picture: MenuPictureName;
  onPress: () => void;
}

function MoneyButton({ text, picture, onPress }: MoneyButtonProps) {
  const { colors } = useTheme();
  return (
    <MenuRow onPress={onPress} style={styles.button}>
      <MenuPicture name={picture} size={28} />
      <Text style={[typography.smallBold, styles.label, { color: colors.text.default }]}>{text}</Text>
    </MenuRow>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignSelf: 'flex-end', marginRight: -space.s, marginBottom: -space.l },
  money: { flexDirection: 'row', gap: space.m },
  button: {
    flex: 1,
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.s,
    borderRadius: radius.l,
    overflow: 'hidden',
  },
  label: { flexShrink: 1 },
});
