/*
 * Draws a tilted paper card with a small landscape on it, before a plainer card turned the other
 * way and a pale disc. The theme decides the colours, and Shade sets up the gradient that later
 * fills the hill by its id. What comes later in the markup lies on top, so the disc and the rear
 * card must stay ahead of the front one.
 */
import { Circle, ClipPath, Defs, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { Spark } from './things';

/** Frames that wait for their first picture. */
export function NoCollectiblesPicture({ width = 180, height = 150 }: { width?: number; height?: number }) {
  // One id names two definitions: the gradient takes it bare, the clip path adds "frame", so they
  // stay apart. The clip is used inside the moved and turned group, so its window from 8,8 to
  // 72,78 counts from the card's own corner. The hill runs from 0 to 80 across and down to 84;
  // without the clip it would cover the card's white border.
  const { colors, id } = usePicture();
  return (
    <Svg width={width} height={height} viewBox="0 0 180 150">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Defs>
        <ClipPath id={`${id}frame`}>
          <Rect x={8} y={8} width={64} height={70} rx={8} />
        </ClipPath>
      </Defs>
      <Circle cx={90} cy={75} r={72} fill={colors.mist} />
      <Rect
        x={34}
        y={38}
        width={70}
        height={86}
        rx={12}
        fill={colors.mistShade}
        transform="rotate(-12 69 81)"
      />
      <G transform="translate(66 26) rotate(6)">
        <Rect width={80} height={98} rx={13} fill={colors.paper} />
        <G clipPath={`url(#${id}frame)`}>
          <Rect x={8} y={8} width={64} height={70} fill={colors.paperShade} />
          <Circle cx={52} cy={30} r={10} fill={colors.sun} />
          <Path d="M0 66C18 42 30 42 44 56C56 66 64 58 80 50V84H0z" fill={`url(#${id})`} />
        </G>
        <Path d="M12 88H40" stroke={colors.rule} strokeWidth={5} strokeLinecap="round" />
      </G>
      <Spark colors={colors} transform="translate(32 26)" />
      <Spark colors={colors} transform="translate(160 122) scale(0.800)" />
    </Svg>
  );
}
