/*
 * Sets a browser window at the left, an arrow in the middle and a phone with a tick at the right.
 * Both devices are gradient shapes with paper laid on top, so what remains visible of the gradient
 * is their frame.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

/** What a browser holds comes onto the phone. */
export function SyncPicture({ width = 112, height = 44 }: { width?: number; height?: number }) {
  // One gradient fills both devices; it is measured on the shape it fills, so the narrow phone
  // shows the full change of colour just as the wide window does. The window's paper starts at y
  // 15, which leaves the bar where the dot sits.
  const { colors, id } = usePicture();
  return (
    <Svg width={width} height={height} viewBox="0 0 112 44">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Rect y={4} width={48} height={36} rx={6} fill={`url(#${id})`} />
      <Path d="M4 15H44V34a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2z" fill={colors.paper} />
      <Circle cx={8} cy={9.8} r={1.8} fill={colors.sun} />
      <Path d="M11 22H30M11 28H23" stroke={colors.rule} strokeWidth={3} strokeLinecap="round" />
      <G fill="none" stroke={colors.warm} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M57 22H77M71 16L77 22L71 28" />
      </G>
      <Rect x={87} width={25} height={44} rx={6} fill={`url(#${id})`} />
      <Rect x={90.5} y={5} width={18} height={34} rx={3} fill={colors.paper} />
      <Path
        d="M95.500 22L98.700 25.200L104 19"
        fill="none"
        stroke={colors.warm}
        strokeWidth={2.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
