/*
 * Shows one of three scenes on a shared ground of 240 by 200. The disc, the spark and the gradient
 * belong to all of them; the name decides what stands between.
 */
import { Circle, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { Coin, Spark, Wallet } from './things';

interface GasPictureProps {
  /** A wallet with a coin to spare, a fuel pump, or fees that rise and fall. */
  name: 'wallet' | 'pump' | 'chart';
  /**
   * The box keeps its proportion of 6 to 5. Other proportions leave empty space at the sides or
   * above and below.
   */
  width: number;
  height: number;
}

/** Stands above the pages that explain gas fees. */
export function GasPicture({ name, width, height }: GasPictureProps) {
  const { colors, id } = usePicture();
  // One reference for the wallet, the pump and the bars; it holds only while the Shade below has
  // the same id.
  const fill = `url(#${id})`;
  // Within a scene the order is depth: coins lie behind the wallet, and the pump's body hides the
  // start of its hose. Bars stand on y 152, so each starts at 152 less its height: the second, 78
  // tall, has x 92 and y 74. They are 24 wide in steps of 32, which leaves gaps of 8.
  return (
    <Svg width={width} height={height} viewBox="0 0 240 200">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Circle cx={120} cy={100} r={96} fill={colors.mist} />
      {name === 'wallet' && (
        <>
          <Coin colors={colors} mark="gem" transform="translate(100 58) rotate(-10)" />
          <Coin colors={colors} mark="gem" transform="translate(146 52) rotate(12) scale(0.6)" />
          <Wallet colors={colors} fill={fill} transform="translate(58 68)" />
        </>
      )}
      {name === 'pump' && (
        <>
          <Path
            d="M140 108h10a10 10 0 0 1 10 10v12a10 10 0 0 0 20 0V78l-18-18"
            fill="none"
            stroke={colors.warm}
            strokeWidth={8}
            strokeLinecap="round"
          />
          <Rect x={70} y={38} width={72} height={122} rx={14} fill={fill} />
          <Rect x={82} y={52} width={48} height={30} rx={7} fill={colors.paper} />
          <Rect x={58} y={150} width={96} height={14} rx={7} fill={colors.water} />
          <Coin colors={colors} mark="gem" transform="translate(106 116) scale(0.8)" />
        </>
      )}
      {name === 'chart' && (
        <>
          {[40, 78, 56, 104].map((tall, place) => (
            <Rect
              key={place}
              x={60 + place * 32}
              y={152 - tall}
              width={24}
              height={tall}
              rx={8}
              fill={fill}
            />
          ))}
          <Coin colors={colors} mark="gem" transform="translate(72 84) scale(0.7)" />
        </>
      )}
      <Spark colors={colors} transform="translate(36 36)" />
    </Svg>
  );
}
