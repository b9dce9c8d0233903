import type { Screens } from 'app/navigation/routeTypes';
import type { AssetRecord } from 'app/store/slices/transaction';
import type { Collectible } from 'kit/controllers/CollectiblesController';
import type { ContractGroup, GroupItem } from './collectibles/contractGroups';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    Asset: AssetRecord;
    MyNFTList: { nftItem: ContractGroup };
    NftDetail: { item: GroupItem };
    CollectiblesDetails: { collectible: Collectible; contractName?: string };
  }
}

export const walletScreens = {
  KeldaWallet: () => import('./home/WalletHome').then(m => m.WalletHome),
  Asset: () => import('./asset/AssetScreen').then(m => m.AssetScreen),
  MyNFTList: () => import('./collectibles/pages/MyNFTList').then(m => m.MyNFTList),
  NftDetail: () => import('./collectibles/pages/NftDetail').then(m => m.NftDetail),
  CollectiblesDetails: () =>
    import('./collectibles/details/CollectibleDetailsModal').then(m => m.CollectibleDetailsModal),
  DappListPage: () => import('./collectibles/dapps/DappListPage').then(m => m.DappListPage),
  NftMarketSamplePage: () =>
    import('./collectibles/sample/NftMarketSamplePage').then(m => m.NftMarketSamplePage),
} satisfies Screens;
