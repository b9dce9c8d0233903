import type { Screens } from 'app/navigation/routeTypes';
import type { AssetRecord } from 'app/store/slices/transaction';
import type { Collectible } from 'kit/controllers/CollectiblesController';
import type { ContractGroup } from './collectibles/contractGroups';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    Asset: AssetRecord;
    MyNFTList: { nftItem: ContractGroup };
    CollectiblesDetails: { collectible: Collectible; contractName?: string };
  }
}

export const walletScreens = {
  KeldaWallet: () => import('./home/WalletHome').then(m => m.WalletHome),
  Asset: () => import('./asset/AssetScreen').then(m => m.AssetScreen),
} satisfies Screens;
