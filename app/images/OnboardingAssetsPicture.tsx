/*
 * Composes a picture card, two coins and a wallet on a pale disc, with sparks around them. The
 * wallet comes after the card and the coins, so their lower edges vanish behind it and they seem
 * to drop in. The shared pieces get their colours from here and are placed by their transforms.
 */
import { Circle, ClipPath, Defs, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { Coin, Spark, Wallet } from './things';

/** Coins and collectibles that share one wallet. */
export function OnboardingAssetsPicture({ width = 239, height = 222 }: { width?: number; height?: number }) {
  // The bare id is the gradient of both the hill and the wallet; with "frame" added it is the
  // card's window. The gem coin shows why order counts: its radius is 22 * 1.15 = 25.3 around y
  // 74, so it ends near 99, while the wallet starts at 96. Drawn later, the coin would lie on the
  // wallet instead.
  const { colors, id } = usePicture();
  return (
    <Svg width={width} height={height} viewBox="0 0 239 222">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Defs>
        <ClipPath id={`${id}frame`}>
          <Rect x={7} y={7} width={64} height={58} rx={8} />
        </ClipPath>
      </Defs>
      <Circle cx={119} cy={114} r={104} fill={colors.mist} />
      <G transform="translate(94 20) rotate(7)">
        <Rect width={78} height={104} rx={13} fill={colors.paper} />
        <G clipPath={`url(#${id}frame)`}>
          <Rect x={7} y={7} width={64} height={58} fill={colors.mistShade} />
          <Circle cx={50} cy={28} r={10} fill={colors.sun} />
          <Path d="M0 58C16 36 26 34 40 48C52 58 62 50 76 42V70H0z" fill={`url(#${id})`} />
        </G>
      </G>
      <Coin colors={colors} mark="gem" transform="translate(72 74) rotate(-10) scale(1.150)" />
      <Coin colors={colors} mark="heart" transform="translate(188 92) rotate(12) scale(0.850)" />
      <Wallet colors={colors} fill={`url(#${id})`} transform="translate(44 96) scale(1.240)" />
      <Spark colors={colors} transform="translate(40 34)" />
      <Spark colors={colors} transform="translate(212 50) scale(0.700)" />
    </Svg>
  );
}
