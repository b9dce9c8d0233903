import { useDispatch } from 'react-redux';
import { track } from 'app/analytics/track';
import { useHeader } from 'app/components/hooks/useHeader';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { useGuardedToggle } from 'app/components/UI/inputs/useGuardedToggle';
import { menuEntry } from 'app/components/UI/menus/menuEntry';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { askToLock } from 'app/settings/askToLock';
import { setSignLoginedIn } from 'app/store/slices/kelda';
import { toggleAccountsModal } from 'app/store/slices/modals';
import { FooterButton } from './FooterButton';

const header = titleHeader('app_settings.title');

/** The short settings page that the marketplace's web pages open. */
export function KeldaSettings({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  useHeader(navigation, header);
  const switchAccount = useGuardedToggle(() => dispatch(toggleAccountsModal()));
  const openSecurity = () => {
    track('SETTINGS_SECURITY_AND_PRIVACY');
    navigation.navigate('SecuritySettings');
  };
  const lock = async () => {
    if (await askToLock()) dispatch(setSignLoginedIn(false));
  };

  return (
    <MenuPage testID="account-settings-screen">
      <MenuGroup label={strings('kelda.settings.account_wallet')}>
        {menuEntry('app_settings.security_title', 'security', openSecurity)}
        {menuEntry('app_settings.contacts_title', 'contacts', () => navigation.navigate('ContactsSettings'))}
        {menuEntry('kelda.settings.switch_account', 'switchAccount', switchAccount)}
        {menuEntry('kelda.settings.import_account', 'importAccount', () =>
          navigation.navigate('ImportPrivateKeyView'),
        )}
      </MenuGroup>
      <MenuGroup label={strings('kelda.settings.about')} />
      <FooterButton text={strings('kelda.wallet.disconnect_wallet')} onPress={lock} />
    </MenuPage>
  );
}
