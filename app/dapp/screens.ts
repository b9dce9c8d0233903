import type { Screens } from 'app/navigation/routeTypes';

export const dappScreens = {
  OfflineMode: () => import('./OfflineMode').then(m => m.OfflineMode),
  WalletConnectSessionsView: () =>
    import('./walletConnect/WalletConnectSessionsView').then(m => m.WalletConnectSessionsView),
  ConnectQRHardware: () => import('./hardware/pairing/ConnectQRHardware').then(m => m.ConnectQRHardware),
} satisfies Screens;
