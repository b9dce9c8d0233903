import type { Screens } from 'app/navigation/routeTypes';
import type { CollectibleContract } from 'kit/controllers/CollectiblesController';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    /** `collectibleContract` fills in the address. */
    AddAsset: { assetType: 'token' | 'collectible'; collectibleContract?: CollectibleContract };
    Collectible: CollectibleContract;
  }
}

export const addAssetScreens = {
  AddAsset: () => import('./AddAsset').then(m => m.AddAsset),
  Collectible: () => import('./contract/CollectibleContractScreen').then(m => m.CollectibleContractScreen),
} satisfies Screens;
