import { Circle, Path, Rect, Svg, type NumberProp } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';
import { Shade, usePicture } from './drawing';
import { FlyingHeron } from './FlyingHeron';

interface UpdatePictureProps {
  width?: NumberProp;
  height?: NumberProp;
}

/** Ground of the box that offers a new version: the heron brings it. The left of the sky is free for a title, all below the clouds for text. */
export function UpdatePicture({ width = '100%', height = '100%' }: UpdatePictureProps) {
  const theme = useTheme();
  const { colors, id } = usePicture();
  const paper = theme.colors.background.alternative;
  return (
    <Svg width={width} height={height} viewBox="0 0 312 422" preserveAspectRatio="xMidYMin slice">
      <Shade id={`${id}sky`} from={colors.mistShade} to={colors.mist} down />
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Rect x={-200} y={-10} width={712} height={900} fill={paper} />
      <Rect x={-200} y={-10} width={712} height={170} fill={`url(#${id}sky)`} />
      <Circle cx={246} cy={62} r={34} fill={colors.sun} />
      <FlyingHeron colors={colors} wing={`url(#${id})`} transform="translate(150 38) scale(0.660)" />
      <Path
        d="M-200 170V140H0C20 122 50 124 64 138C82 116 122 118 136 142C152 130 176 132 186 146C206 126 246 128 262 146C276 136 298 136 312 146H512V170z"
        fill={paper}
      />
    </Svg>
  );
}
