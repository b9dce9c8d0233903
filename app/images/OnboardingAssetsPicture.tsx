import { Circle, Path, Rect, Svg } from 'react-native-svg';

/** Coins and collectibles that share one wallet. */
export const OnboardingAssetsPicture = ({
  width = 239,
  height = 222,
}: {
  width?: number;
  height?: number;
}) => (
  <Svg width={width} height={height} viewBox="0 0 239 222">
    <Circle cx={120} cy={116} r={104} fill="#0DC5D1" opacity={0.14} />
    <Rect x={84} y={16} width={66} height={82} rx={12} fill="#FFFFFF" stroke="#002029" strokeWidth={3} />
    <Rect x={92} y={24} width={50} height={46} rx={7} fill="#8ADDE4" />
    <Path d="M92 70l16-20 12 13 8-8 14 15z" fill="#0489A8" />
    <Rect x={96} y={80} width={30} height={6} rx={3} fill="#002029" opacity={0.3} />
    <Circle cx={58} cy={74} r={25} fill="#FFC94D" stroke="#002029" strokeWidth={3} />
    <Path d="M58 60l11 14-11 14-11-14z" fill="#FFFFFF" />
    <Circle cx={180} cy={66} r={21} fill="#FF9B7A" stroke="#002029" strokeWidth={3} />
    <Path d="M171 66h18M180 57v18" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" />
    <Rect x={30} y={92} width={179} height={108} rx={20} fill="#0DC5D1" stroke="#002029" strokeWidth={3} />
    <Path d="M30 118h179" stroke="#002029" strokeWidth={3} opacity={0.25} />
    <Rect x={156} y={136} width={60} height={34} rx={17} fill="#FFFFFF" stroke="#002029" strokeWidth={3} />
    <Circle cx={175} cy={153} r={6} fill="#002029" />
  </Svg>
);
