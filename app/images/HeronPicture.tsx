import { Circle, Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';

/** The app's mascot: a heron that stands still and sees everything. */
export const HeronPicture = ({ size = 40 }: { size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 96 96">
    <Defs>
      <LinearGradient id="heron-ground" x1="0" y1="0" x2="1" y2="1">
        <Stop offset="0" stopColor="#12D3DE" />
        <Stop offset="1" stopColor="#0489A8" />
      </LinearGradient>
    </Defs>
    <Circle cx={48} cy={48} r={48} fill="url(#heron-ground)" />
    <Path
      d="M40 22c-8 0-13 6-12 13 1 8 13 11 14 20 1 7-7 11-7 20 0 4 2 8 5 11 20-1 36-9 44-22-9 3-18 1-24-5-8-8-5-17-9-26-2-6-5-11-11-11z"
      fill="#FFFFFF"
    />
    <Path d="M42 23c9-3 17-3 25 2-7 0-13 1-18 5z" fill="#002029" />
    <Path d="M29 30L6 37l24 2z" fill="#FFC94D" />
    <Circle cx={38} cy={31} r={2.4} fill="#002029" />
  </Svg>
);
