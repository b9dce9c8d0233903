import { useContext } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { sendEvent } from 'app/appEvents';
import { withWallet } from 'app/access/withWallet';
import { addAccount } from 'app/accounts/addAccount';
import type { EventName } from 'app/analytics/track';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { strings } from 'app/i18n/strings';
import { DrawerContext } from 'app/navigation/DrawerContext';
import { navigate, openWebPage } from 'app/navigation/navigation';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { protectWalletModalVisible } from 'app/store/slices/user';
import { askToLock } from '../askToLock';
import { useAccountExplorer } from '../useAccountExplorer';
import { shareAddress } from './receive/shareAddress';

export interface DrawerMenuEntry {
  name: string;
  icon: IconName;
  action: () => void;
  event?: EventName;
  /** The screens on which the row shows as selected. */
  routeNames?: string[];
  warning?: string;
}

const NEW_ACCOUNT_NOTICE_DELAY = 2000;

function createAccount(): void {
  // Key derivation blocks the JavaScript thread, so the drawer's animation is started first.
  requestAnimationFrame(() => void addAccount());
  setTimeout(() => sendEvent('user_change_account', 'drawer'), NEW_ACCOUNT_NOTICE_DELAY);
}

/** The drawer's menu, section by section. */
export function useDrawerMenu(hideDrawer: () => void): DrawerMenuEntry[][] {
  const dispatch = useDispatch();
  const { drawerRef } = useContext(DrawerContext);
  const explorer = useAccountExplorer();
  const isBackedUp = useSelector(({ user }: RootState) => user.seedphraseBackedUp);
  const address = useSelector(selectedAddressSelector);
  const thenClose = (action: () => void) => () => {
    action();
    hideDrawer();
  };
  const inWallet = (action: () => void) => thenClose(withWallet(action));

  const sections: (DrawerMenuEntry | undefined)[][] = [
    [
      {
        name: strings('drawer.wallet'),
        icon: 'wallet',
        action: inWallet(() => navigate('WalletTabHome')),
        event: 'WALLET_OPENED',
        // Not "WalletView": as the current route, that is the name of the marketplace's home tab.
        routeNames: ['KeldaWallet', 'Asset', 'AddAsset', 'Collectible'],
      },
      {
        name: strings('drawer.transaction_activity'),
        icon: 'list',
        action: thenClose(() =>
          navigate('TransactionsHomeModal', { screen: 'TransactionsView', params: { drawerRef } }),
        ),
        event: 'NAVIGATION_TAPS_TRANSACTION_HISTORY',
        routeNames: ['TransactionsView'],
      },
      { name: strings('accounts.create_new_account'), icon: 'account', action: inWallet(createAccount) },
      {
        name: strings('accounts.import_account'),
        icon: 'account-details',
        action: inWallet(() => navigate('ImportPrivateKeyView')),
      },
      {
        name: strings('accounts.connect_hardware'),
        icon: 'qrcode',
        action: inWallet(() => navigate('ConnectQRHardwareFlow')),
        event: 'CONNECT_HARDWARE_WALLET',
      },
    ],
    [
      address
        ? {
            name: strings('drawer.share_address'),
            icon: 'share-variant',
            action: () => void shareAddress(address, () => dispatch(protectWalletModalVisible())),
            event: 'NAVIGATION_TAPS_SHARE_PUBLIC_ADDRESS',
          }
        : undefined,
      explorer && {
        name: explorer.label,
        icon: 'eye',
        action: thenClose(() => openWebPage(explorer.url, explorer.title)),
        event: 'NAVIGATION_TAPS_VIEW_ETHERSCAN',
      },
    ],
    [
      {
        name: strings('drawer.settings'),
        icon: 'settings',
        // By its screen, since the settings may be open at another one below the wallet.
        action: thenClose(() =>
          navigate('SettingsView', { screen: 'SettingsFlow', params: { screen: 'Settings' } }),
        ),
        event: 'NAVIGATION_TAPS_SETTINGS',
        warning: isBackedUp || !address ? undefined : strings('drawer.settings_warning_short'),
      },
      {
        name: strings('drawer.lock'),
        icon: 'log-out',
        action: () => void askToLock(),
        event: 'NAVIGATION_TAPS_LOGOUT',
      },
    ],
  ];
  return sections.map(entries => entries.filter(entry => entry !== undefined)).filter(({ length }) => length);
}
