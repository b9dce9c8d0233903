/*
 * Scatters pale cells over a gradient and marks the middle one with a plus. The view box is scaled
 * until it covers the parent, so a parent of another shape cuts off the edges.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

/**
 * Centre x, centre y and outer radius; the core has 0.56 of it, so 25 gives 14. The x is also the
 * React key and must differ in each row. The plus is drawn at fixed coordinates around 60,46, so
 * the first cell has to stay there.
 */
const CELLS = [
  [60, 46, 25],
  [21, 24, 11],
  [101, 72, 13],
  [98, 17, 7],
  [23, 76, 6],
];

/** Living cells: stands for a package that has no picture of its own. It fills its parent. */
export function StagePicture() {
  const { colors, id } = usePicture();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 120 92" preserveAspectRatio="xMidYMid slice">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Rect width={120} height={92} fill={`url(#${id})`} />
      {CELLS.map(([x, y, size]) => (
        <G key={x} fill={colors.paper}>
          <Circle cx={x} cy={y} r={size} opacity={0.22} />
          <Circle cx={x} cy={y} r={size * 0.56} opacity={0.9} />
        </G>
      ))}
      <Path d="M60 39v14M53 46h14" stroke={colors.reed} strokeWidth={4.5} strokeLinecap="round" />
    </Svg>
  );
}
