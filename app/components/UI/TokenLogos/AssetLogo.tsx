import { NativeAssetLogo } from './NativeAssetLogo';
import { TokenImage } from './TokenImage';
import { isPictureAddress, TokenLogo } from './TokenLogo';

interface AssetLogoProps {
  asset: { isETH?: boolean; address?: string; symbol?: string; logo?: string };
  size: number;
}

/** The logo of the coin or of a token, for places that show either. */
export function AssetLogo({ asset, size }: AssetLogoProps) {
  const style = { width: size };
  if (asset.isETH) return <NativeAssetLogo style={style} testID="eth-logo" />;
  if (asset.logo && isPictureAddress(asset.logo))
    return <TokenLogo logo={asset.logo} symbol={asset.symbol} customStyle={style} />;
  return <TokenImage asset={asset} containerStyle={style} />;
}
