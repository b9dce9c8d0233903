import { View } from 'react-native';
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { HeronPicture } from './HeronPicture';

/** The heron at home on a phone. */
export const OnboardingWelcomePicture = ({
  width = 203,
  height = 285,
}: {
  width?: number;
  height?: number;
}) => (
  <View style={{ width, height, alignItems: 'center', justifyContent: 'center' }}>
    <Svg width={width} height={height} viewBox="0 0 203 285" style={{ position: 'absolute' }}>
      <Circle cx={101} cy={150} r={100} fill="#0DC5D1" opacity={0.14} />
      <Rect x={38} y={10} width={127} height={262} rx={22} fill="#002029" />
      <Rect x={44} y={16} width={115} height={250} rx={17} fill="#F3FBFC" />
      <Rect x={84} y={23} width={35} height={6} rx={3} fill="#002029" />
      <G fill="#0DC5D1">
        <Rect x={60} y={206} width={83} height={16} rx={8} />
        <Rect x={72} y={190} width={59} height={6} rx={3} opacity={0.35} />
        <Rect x={60} y={230} width={83} height={16} rx={8} opacity={0.25} />
      </G>
      <Path
        d="M18 92l5 11 11 5-11 5-5 11-5-11-11-5 11-5zM184 44l4 9 9 4-9 4-4 9-4-9-9-4 9-4z"
        fill="#FFC94D"
      />
    </Svg>
    <View style={{ marginTop: -height * 0.16 }}>
      <HeronPicture size={width * 0.38} />
    </View>
  </View>
);
