/*
 * Shows a browser window with a globe and two lines of text, overlapped by two app tiles and a
 * wallet. The window is made of two paths that meet at y 62: a tinted bar with rounded upper
 * corners and a paper body with rounded lower ones. Tiles and wallet follow the window in the
 * markup so that they can lie over its edges.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { Spark, Wallet } from './things';

/** One wallet that opens many places of the web. */
export function OnboardingWebPicture({ width = 239, height = 222 }: { width?: number; height?: number }) {
  // The globe and the wallet share the gradient under this id. The three dots in the bar are
  // spaced by 12, so they stand at 49, 61 and 73. Their colour is also their React key, so the
  // three colours must differ from one another in both palettes; two equal ones would give
  // duplicate keys.
  const { colors, id } = usePicture();
  return (
    <Svg width={width} height={height} viewBox="0 0 239 222">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Circle cx={119} cy={114} r={104} fill={colors.mist} />
      <Path d="M34 62V52a14 14 0 0 1 14-14H170a14 14 0 0 1 14 14V62z" fill={colors.mistShade} />
      <Path d="M34 62V140a14 14 0 0 0 14 14H170a14 14 0 0 0 14-14V62z" fill={colors.paper} />
      {[colors.warm, colors.sun, colors.sky].map((color, i) => (
        <Circle key={color} cx={49 + i * 12} cy={50} r={3.5} fill={color} />
      ))}
      <Circle cx={86} cy={106} r={30} fill={`url(#${id})`} />
      <G fill="none" stroke={colors.paper} strokeWidth={2.5}>
        <Path d="M56 106H116M86 76C68 94 68 118 86 136C104 118 104 94 86 76z" />
      </G>
      <G stroke={colors.rule} strokeWidth={6} strokeLinecap="round">
        <Path d="M134 86H166M134 102H154" />
      </G>
      <G transform="translate(182 20) rotate(8)">
        <Rect width={40} height={40} rx={12} fill={colors.warm} />
        <Path
          d="M15 12.500L28 20L15 27.500z"
          fill="#FFFFFF"
          stroke="#FFFFFF"
          strokeWidth={3}
          strokeLinejoin="round"
        />
      </G>
      <G transform="translate(12 142) rotate(-8)">
        <Rect width={40} height={40} rx={12} fill={colors.sun} />
        <Path
          d="M11 27L17 19L23 23L30 13"
          fill="none"
          stroke="#FFFFFF"
          strokeWidth={4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </G>
      <Wallet colors={colors} fill={`url(#${id})`} transform="translate(108 122) scale(0.900)" />
      <Spark colors={colors} transform="translate(24 60) scale(0.800)" />
    </Svg>
  );
}
