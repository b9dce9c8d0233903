/*
 * Sets the flying heron before a low sun and clouds, on 200 by 170. The gradient is declared here
 * and handed to the heron as a reference for its wing.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { FlyingHeron } from './FlyingHeron';
import { Spark } from './things';

/** It worked: the heron takes off. */
export function DonePicture({ width = 200, height = 170 }: { width?: number; height?: number }) {
  const { colors, id } = usePicture();
  // The heron's 220 by 150 shrinks to 176 by 120 and then moves, so it spans x 16 to 192 and y 18
  // to 138.
  return (
    <Svg width={width} height={height} viewBox="0 0 200 170">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Circle cx={100} cy={85} r={82} fill={colors.mist} />
      <Circle cx={118} cy={72} r={42} fill={colors.sun} />
      <Path
        d="M34 134a10 10 0 0 1 12-12a16 16 0 0 1 29-1a12 12 0 0 1 17 13zM122 148a8 8 0 0 1 9-9a13 13 0 0 1 23-1a9 9 0 0 1 11 10z"
        fill={colors.mistShade}
      />
      <FlyingHeron colors={colors} wing={`url(#${id})`} transform="translate(16 18) scale(0.800)" />
      <Spark colors={colors} transform="translate(26 44)" />
      <Spark colors={colors} transform="translate(182 124) scale(0.800)" />
    </Svg>
  );
}
