/*
 * Draws a head and shoulders in the shared gradient on a pale disc, at any square size.
 */
import { Circle, ClipPath, Defs, Path, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

/** Stands in for a person who has chosen no picture. */
export function PersonPicture({ size = 60 }: { size?: number }) {
  // The shoulders end in square corners at 9,60 and 51,60, outside the circle of radius 30. The
  // clip path named with "rim" cuts them to the disc's edge.
  const { colors, id } = usePicture();
  return (
    <Svg width={size} height={size} viewBox="0 0 60 60">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Defs>
        <ClipPath id={`${id}rim`}>
          <Circle cx={30} cy={30} r={30} />
        </ClipPath>
      </Defs>
      <Circle cx={30} cy={30} r={30} fill={colors.mist} />
      <Circle cx={30} cy={23.5} r={10} fill={`url(#${id})`} />
      <Path
        d="M9 60C9 46 18 38.500 30 38.500S51 46 51 60z"
        fill={`url(#${id})`}
        clipPath={`url(#${id}rim)`}
      />
    </Svg>
  );
}
