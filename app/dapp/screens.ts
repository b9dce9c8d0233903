import type { Screens } from 'app/navigation/routeTypes';

export const dappScreens = {
  OfflineMode: () => import('./OfflineMode').then(m => m.OfflineMode),
  WalletConnectSessionsView: () =>
    import('./walletConnect/WalletConnectSessionsView').then(m => m.WalletConnectSessionsView),
} satisfies Screens;
