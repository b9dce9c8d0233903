import { G, Path, Svg } from 'react-native-svg';

/** Closed shapes, and the lines on and around them, on 24 by 24. */
export type Duotone = readonly [shapes: string, lines: string];

interface DuotonePictureProps {
  drawing: Duotone;
  size?: number;
  ink: string;
  /** What the closed shapes hold. */
  fill?: string;
  fillOpacity?: number;
}

/** A small sign of lines, whose shapes may be filled with a tint. */
export const DuotonePicture = ({
  drawing,
  size = 24,
  ink,
  fill,
  fillOpacity = 0.18,
}: DuotonePictureProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    {fill && <Path d={drawing[0]} fill={fill} opacity={fillOpacity} />}
    <G fill="none" stroke={ink} strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round">
      <Path d={drawing[0] + drawing[1]} />
    </G>
  </Svg>
);
