import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { sendEvent } from 'app/appEvents';
import { withWallet } from 'app/access/withWallet';
import { addAccount } from 'app/accounts/addAccount';
import { track, type EventName } from 'app/analytics/track';
import { useHeader } from 'app/components/hooks/useHeader';
import { BackPicture, type HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { getClosableNavigationOptions } from 'app/components/UI/headers/navbarOptions';
import { useGuardedToggle } from 'app/components/UI/inputs/useGuardedToggle';
import { menuEntry } from 'app/components/UI/menus/menuEntry';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { SettingsIconRow } from 'app/components/UI/menus/SettingsIconRow';
import { strings } from 'app/i18n/strings';
import { MenuPicture } from 'app/images/MenuPicture';
import { openWebPage } from 'app/navigation/navigation';
import type { PlainRoute, ScreenProps } from 'app/navigation/routeTypes';
import { toggleAccountsModal } from 'app/store/slices/modals';
import type { ThemeColors } from 'app/theme/theme';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { alert } from 'platform/alert';
import { askToLock } from './askToLock';
import { useAccountExplorer } from './useAccountExplorer';

/** Taps closer together than this count as one, so that they add only one account. */
const ACCOUNT_PAUSE = 500;

const header = (colors: ThemeColors, navigation: HeaderNavigation) => ({
  ...getClosableNavigationOptions(strings('app_settings.title'), colors),
  // The first screen of a flow gets no arrow by itself.
  headerLeft: () => <BackPicture onPress={() => navigation.goBack?.()} />,
});

/** The menu of the wallet's settings and of what can be done with its accounts. */
export function Settings({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  useHeader(navigation, header);
  const explorer = useAccountExplorer();
  const switchAccount = useGuardedToggle(() => dispatch(toggleAccountsModal()));
  const lastAddAccountTime = useRef(0);

  const open = (route: PlainRoute, event?: EventName) => () => {
    if (event) track(event);
    navigation.navigate(route);
  };

  async function createAccount() {
    if (elapsedSince(lastAddAccountTime.current) < ACCOUNT_PAUSE)
      return alert(strings('Lumacor.tip.warning'), strings('Lumacor.tip.click_frequently'));
    lastAddAccountTime.current = Date.now();
    if (!(await addAccount())) return;
    sendEvent('wallet_account_created', 'settings');
    if (navigation.isFocused()) navigation.navigate('WalletTabHome');
  }

  return (
    <MenuPage testID="settings-screen">
      <MenuGroup>
        {menuEntry('app_settings.general_title', 'general', open('GeneralSettings', 'SETTINGS_GENERAL'))}
        {menuEntry(
          'app_settings.security_title',
          'security',
          open('SecuritySettings', 'SETTINGS_SECURITY_AND_PRIVACY'),
        )}
      </MenuGroup>
      <MenuGroup>
        {menuEntry('accounts.create_new_account', 'createAccount', withWallet(createAccount))}
        {menuEntry('nft.switch_account', 'switchAccount', withWallet(switchAccount))}
        {menuEntry('accounts.import_account', 'importAccount', withWallet(open('ImportPrivateKeyView')))}
        {menuEntry('app_settings.contacts_title', 'contacts', open('ContactsSettings'))}
      </MenuGroup>
      <MenuGroup>
        {menuEntry('drawer.transaction_activity', 'activity', open('TransactionsHomeModal'))}
        {explorer ? (
          <SettingsIconRow
            text={explorer.label}
            icon={<MenuPicture name="explorer" />}
            onClickCallback={() => openWebPage(explorer.url, explorer.title)}
          />
        ) : null}
        {menuEntry('app_settings.advanced_title', 'advanced', open('AdvancedSettings', 'SETTINGS_ADVANCED'))}
        {menuEntry('app_settings.networks_title', 'networks', open('NetworksSettings'))}
        {menuEntry('drawer.lock', 'lock', askToLock)}
      </MenuGroup>
      <MenuGroup>
        {menuEntry('app_settings.info_title', 'about', open('CompanySettings', 'SETTINGS_ABOUT'))}
      </MenuGroup>
    </MenuPage>
  );
}
