/*
 * Stacks a rounded panel, the sun, two clumps of reeds, the heron and a wallet, in that order. The
 * wallet comes last and hides the feet of the reeds, which stand at y 226 behind its body.
 */
import { Circle, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { HeronFigure } from './HeronFigure';
import { Reeds, Wallet } from './things';

/** The heron at home, on a wallet of its own. */
export function OnboardingWelcomePicture({ width = 203, height = 285 }: { width?: number; height?: number }) {
  // The second clump of reeds has a negative x scale, which mirrors it around its own foot at 146,
  // so both sides come from one drawing.
  const { colors, id } = usePicture();
  return (
    <Svg width={width} height={height} viewBox="0 0 203 285">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Rect x={13} y={2} width={177} height={281} rx={66} fill={colors.mist} />
      <Circle cx={122} cy={92} r={48} fill={colors.sun} />
      <Reeds colors={colors} transform="translate(50 226) scale(0.800)" fill={colors.mistShade} />
      <Reeds colors={colors} transform="translate(146 226) scale(-0.700 0.700)" fill={colors.mistShade} />
      <HeronFigure colors={colors} wing={`url(#${id})`} transform="translate(28 16) scale(0.720)" />
      <Wallet colors={colors} fill={`url(#${id})`} transform="translate(45 193) scale(0.900)" />
    </Svg>
  );
}
