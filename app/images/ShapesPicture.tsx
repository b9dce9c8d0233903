/*
 * Places shapes around the origin, which the view box puts in the middle, so the ring can turn
 * about its own centre.
 */
import { Circle, G, Path, Svg } from 'react-native-svg';

const COLORS = ['#5CC8F2', '#5BD1A0', '#F58FB4', '#FFC857'];
/**
 * As a multiple of 3 it lets the three kinds of shape follow in turn across the seam too: the last
 * is a dot, the first a triangle.
 */
const COUNT = 15;

/** A loose ring of triangles, rings and dots, made to turn behind the heron. */
export function ShapesPicture({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="-200 -200 400 400" fill="none" strokeWidth={4}>
      {Array.from({ length: COUNT }, (_, i) => {
        const color = COLORS[i % COLORS.length];
        // Spreads the shapes between 128 and 183 without chance, so each render gives the same
        // ring: 0 gives 128, 1 gives 165, 2 gives 128 + 74 % 56 = 146. Even the farthest triangle
        // stays within the radius of 200 and isn't cut while turning.
        const distance = 128 + ((i * 37) % 56);
        return (
          <G key={i} transform={`rotate(${(i * 360) / COUNT}) translate(${distance} 0)`}>
            {i % 3 === 0 && <Path d="M0 -12L11 8H-11z" stroke={color} strokeLinejoin="round" />}
            {i % 3 === 1 && <Circle r={9} stroke={color} />}
            {i % 3 === 2 && <Circle r={5} fill={color} />}
          </G>
        );
      })}
    </Svg>
  );
}
