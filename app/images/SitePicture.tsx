import { Circle, G, Path, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

/** Stands in for a web site or dapp that has no picture of its own. */
export function SitePicture({ size = 48 }: { size?: number }) {
  const { colors, id } = usePicture();
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Circle cx={24} cy={24} r={24} fill={colors.mist} />
      <Circle cx={24} cy={24} r={13} fill={`url(#${id})`} />
      <G fill="none" stroke={colors.mist} strokeWidth={1.8}>
        <Path d="M11 24H37M24 11C16.500 19 16.500 29 24 37C31.500 29 31.500 19 24 11z" />
      </G>
    </Svg>
  );
}
