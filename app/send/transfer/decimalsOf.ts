import type { AssetRecord } from 'app/store/slices/transaction';

export const decimalsOf = (asset: AssetRecord): number => (asset.isETH ? 18 : Number(asset.decimals) || 0);
