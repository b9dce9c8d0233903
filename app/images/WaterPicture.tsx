/*
 * Lays a fading tint, two circles of light and two low waves over whatever is behind, all in the
 * theme's primary colour at low opacity.
 */
import { Circle, Defs, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';
import { usePicture } from './drawing';

/** Morning light over still water, faint enough to write on. It fills its place. */
export function WaterPicture() {
  // Just the id is needed from here. The gradient is written out because Shade has no stop
  // opacity: this one falls from 0.2 at the top to 0 at three quarters, so at y 90 it is 0.1 and
  // from 180 down nothing is left of it.
  const { id } = usePicture();
  const color = useTheme().colors.primary.default;
  return (
    <Svg width="100%" height="100%" viewBox="0 0 360 240" preserveAspectRatio="xMidYMid slice">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={0.2} />
          <Stop offset="0.75" stopColor={color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={360} height={240} fill={`url(#${id})`} />
      <Circle cx={338} cy={6} r={84} fill={color} opacity={0.07} />
      <Circle cx={338} cy={6} r={52} fill={color} opacity={0.09} />
      <Path d="M0 186C40 176 70 196 104 240H0z" fill={color} opacity={0.07} />
      <Path d="M0 212C26 206 46 218 64 240H0z" fill={color} opacity={0.09} />
    </Svg>
  );
}
