/*
 * Draws a coin that hovers over a pig, whose body, ear, snout and legs are one closed outline.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

/** Money kept: stands on the upper edge of a box. */
export function PiggybankPicture({ width = 32, height = 44 }: { width?: number; height?: number }) {
  // The palette colours used here, sun and warmShade, are the same in the light and the dark
  // palette, so the picture doesn't change with the theme. The outline is stroked with its own
  // gradient to round its corners. The feet end at 40 plus half the stroke, 40.75 of 44, which
  // leaves a small gap below them.
  const { colors, id } = usePicture();
  return (
    <Svg width={width} height={height} viewBox="0 0 32 44">
      <Shade id={id} from="#FFAA6B" to={colors.warmShade} />
      <Circle cx={15} cy={8} r={6.5} fill={colors.sun} />
      <Path d="M15 4.800V11.200" stroke="#FFFFFF" strokeWidth={1.8} strokeLinecap="round" />
      <Path
        d="M4 26C4 20 9 16.500 15 16.500C17 16.500 19 16.900 20.700 17.700L25.500 15.500L25 20.500C26 21.600 26.700 22.700 27.200 24H30V31H27C26 33 24.500 34.600 22.800 35.700V40H17.800V37.400H12.200V40H7.200V35C5.200 33 4 30 4 26z"
        fill={`url(#${id})`}
        stroke={`url(#${id})`}
        strokeWidth={1.5}
        strokeLinejoin="round"
      />
      <Path d="M11.500 20.800H18" stroke="#FFFFFF" strokeWidth={2} strokeLinecap="round" />
      <Circle cx={22.8} cy={25} r={1.5} fill="#073042" />
      <Path
        d="M4 27C1.500 27 1.300 23.800 3 23.800"
        fill="none"
        stroke={colors.warmShade}
        strokeWidth={1.6}
        strokeLinecap="round"
      />
    </Svg>
  );
}
