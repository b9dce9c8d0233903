import { Circle, Path, Rect, Svg, type NumberProp } from 'react-native-svg';
import { Shade, usePicture } from './drawing';

interface CollectiblePictureProps {
  width?: NumberProp;
  height?: NumberProp;
}

/** Stands in for a collectible that has no picture of its own. It fills its place; who needs round corners clips it. */
export function CollectiblePicture({ width = 50, height = 50 }: CollectiblePictureProps) {
  const { colors, id } = usePicture();
  return (
    <Svg width={width} height={height} viewBox="0 0 50 50" preserveAspectRatio="xMidYMid slice">
      <Shade id={id} from={colors.sky} to={colors.skyShade} />
      <Rect x={-50} y={-50} width={150} height={150} fill={colors.mist} />
      <Circle cx={32} cy={19} r={6.5} fill={colors.sun} />
      <Path
        d="M-50 41C-20 41-4 41 6 32C14 25 19 25 26 32C32 38 38 36 44 32C54 26 70 38 100 36V100H-50z"
        fill={`url(#${id})`}
      />
    </Svg>
  );
}
