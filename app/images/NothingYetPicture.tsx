/*
 * Builds a round scene from back to front: disc, sun, reeds, heron, water and two glints. The
 * water is painted after the reeds and the bird, so it hides what reaches below its surface. One
 * gradient serves both the heron's wing and the water.
 */
import { Circle, ClipPath, Defs, G, Path, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { HeronFigure } from './HeronFigure';
import { Reeds } from './things';

/** The heron waits by still water: for lists that have nothing to show. */
export function NothingYetPicture({ width = 180, height = 150 }: { width?: number; height?: number }) {
  // The clip path named with "rim" repeats the disc, which spans 18 to 162 across. The water runs
  // from 0 to 180 and down to 150, so its corners would stick out without the clip. The reeds have
  // their foot at 118, while the water there begins near 110, which covers the cut ends.
  const { colors, id } = usePicture();
  return (
    <Svg width={width} height={height} viewBox="0 0 180 150">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Defs>
        <ClipPath id={`${id}rim`}>
          <Circle cx={90} cy={75} r={72} />
        </ClipPath>
      </Defs>
      <Circle cx={90} cy={75} r={72} fill={colors.mist} />
      <Circle cx={118} cy={62} r={24} fill={colors.sun} />
      <G clipPath={`url(#${id}rim)`}>
        <Reeds colors={colors} transform="translate(38 118) scale(0.600)" fill={colors.mistShade} />
        <HeronFigure colors={colors} wing={`url(#${id})`} transform="translate(40 14) scale(0.440)" />
        <Path d="M0 116C30 108 54 108 84 114C116 121 146 120 180 112V150H0z" fill={`url(#${id})`} />
        <Path
          d="M68 128H98M78 136H92"
          stroke={colors.paper}
          strokeWidth={2.5}
          strokeLinecap="round"
          opacity={0.5}
        />
      </G>
    </Svg>
  );
}
