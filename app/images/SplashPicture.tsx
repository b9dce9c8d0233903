import { useWindowDimensions } from 'react-native';
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { HeronFigure } from './HeronFigure';
import { Wordmark } from './Wordmark';

/** Waves from far left to far right, so that no screen is too wide. */
const wave = (y: number, length: number, height: number) =>
  `M-2000 ${y}q${length / 2} ${-height} ${length} 0${`t${length} 0`.repeat(Math.ceil(4400 / length))}V900H-2000z`;

/** Fills the screen while the app finds out who is there: the heron at sunrise. */
export function SplashPicture() {
  const { colors, id } = usePicture();
  const { width, height } = useWindowDimensions();
  // The scene is as high as the screen; what a wide one shows at its sides is more of the same shore.
  const across = (844 * width) / height;
  return (
    <Svg width={width} height={height} viewBox={`${195 - across / 2} 0 ${across} 844`}>
      <Shade id={`${id}sky`} from={colors.skyShade} to="#5FDDE0" down />
      <Shade id={`${id}sun`} from="#FFDFA8" to={colors.sun} down />
      <Shade id={`${id}wing`} from={colors.sky} to={colors.skyShade} />
      <Shade id={`${id}water`} from="#0C8DB8" to={colors.water} down />
      <Rect x={-2000} y={0} width={4400} height={660} fill={`url(#${id}sky)`} />
      <Circle cx={195} cy={470} r={188} fill="#FFFFFF" opacity={0.1} />
      <Circle cx={195} cy={470} r={136} fill={`url(#${id}sun)`} />
      <Path d={wave(612, 130, 14)} fill="#1FA9C6" />
      <HeronFigure colors={colors} wing={`url(#${id}wing)`} transform="translate(92 372) scale(1.150)" />
      <Path d={wave(646, 170, 18)} fill={`url(#${id}water)`} />
      <Path
        d="M120 690h150M150 712h90M176 734h38"
        stroke="#FFE8CB"
        strokeWidth={5}
        strokeLinecap="round"
        opacity={0.4}
      />
      <G transform="translate(100 150) scale(0.374)">
        <Wordmark color="#FFFFFF" />
      </G>
    </Svg>
  );
}
