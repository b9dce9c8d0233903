import type { Screens } from 'app/shell/navigation/Screens';

export const walletScreens = {
  KeldaWallet: () => import('./home/WalletHome').then(m => m.WalletHome),
  Asset: () => import('./asset/AssetScreen').then(m => m.AssetScreen),
} satisfies Screens;
