/*
 * Puts the bust on a disc of sky that fills the 96 by 96 box, and clips it to that disc.
 */
import { Circle, ClipPath, Defs, G, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { HeronBust } from './HeronBust';

/** The app's logo. */
export function HeronPicture({ size = 40 }: { size?: number }) {
  const { colors, id } = usePicture();
  // Gradient and clip need different ids, hence the endings. Below a size of 36 the bust drops its
  // fine parts.
  return (
    <Svg width={size} height={size} viewBox="0 0 96 96">
      <Shade id={`${id}sky`} from={colors.sky} to={colors.skyShade} />
      <Defs>
        <ClipPath id={`${id}rim`}>
          <Circle cx={48} cy={48} r={48} />
        </ClipPath>
      </Defs>
      <Circle cx={48} cy={48} r={48} fill={`url(#${id}sky)`} />
      <G clipPath={`url(#${id}rim)`}>
        <HeronBust colors={colors} fine={size >= 36} />
      </G>
    </Svg>
  );
}
