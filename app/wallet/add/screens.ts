import type { Screens } from 'app/shell/navigation/Screens';

export const addAssetScreens = {
  AddAsset: () => import('./AddAsset').then(m => m.AddAsset),
  Collectible: () => import('./contract/CollectibleContractScreen').then(m => m.CollectibleContractScreen),
} satisfies Screens;
