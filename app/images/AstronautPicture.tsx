/*
 * Paints a round scene on a fixed 200 by 200 grid, which the Svg scales to the size asked for.
 * Shapes cover one another in the order they are written: sky, sun and dots first, then the line,
 * then the figure, tilted by 16 degrees as one group.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

/** An astronaut adrift, whose line has come loose. */
export function AstronautPicture({ size = 200 }: { size?: number }) {
  const { colors, id } = usePicture();
  // The dots are paths of no length (h0), visible only through their round caps. The line breaks
  // between x 50 and 39, and the gap is what makes it loose. Arms and legs come before the body,
  // which hides their inner ends.
  return (
    <Svg width={size} height={size} viewBox="0 0 200 200">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Circle cx={100} cy={100} r={96} fill={`url(#${id})`} />
      <Circle cx={42} cy={62} r={13} fill={colors.sun} />
      <Path
        d="M78 24h0M160 56h0M174 112h0M140 172h0M22 106h0"
        stroke={colors.paper}
        strokeWidth={4}
        strokeLinecap="round"
      />
      <G fill="none" stroke={colors.sun} strokeWidth={3.5} strokeLinecap="round">
        <Path d="M84 116C60 112 66 140 50 140M39 139C33 137 28 134 16 139" />
      </G>
      <G transform="rotate(16 104 100)" strokeLinecap="round" strokeLinejoin="round">
        <Rect x={76} y={78} width={56} height={46} rx={10} fill={colors.paperShade} />
        <Path
          d="M88 94L70 104L60 94M120 94L138 86L144 70M95 126L90 146L98 162M113 126L122 144L136 150"
          fill="none"
          stroke={colors.paper}
          strokeWidth={15}
        />
        <Rect x={84} y={82} width={40} height={52} rx={14} fill={colors.paper} />
        <Rect x={94} y={100} width={20} height={13} rx={4} fill={colors.warm} />
        <Circle cx={104} cy={62} r={26} fill={colors.paper} />
        <Rect x={86} y={49} width={36} height={26} rx={13} fill={colors.crest} />
        <Path d="M93 61a8 8 0 0 1 7-6" fill="none" stroke={colors.sky} strokeWidth={3} />
      </G>
    </Svg>
  );
}
