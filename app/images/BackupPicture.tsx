import { Circle, Path, Rect, Svg } from 'react-native-svg';

/** Words on paper, kept safe. */
export const BackupPicture = ({ width = 130, height = 130 }: { width?: number; height?: number }) => (
  <Svg width={width} height={height} viewBox="0 0 130 130">
    <Circle cx={65} cy={65} r={62} fill="#0DC5D1" opacity={0.16} />
    <Path
      d="M34 24h46l16 16v62a6 6 0 0 1-6 6H34a6 6 0 0 1-6-6V30a6 6 0 0 1 6-6z"
      fill="#FFFFFF"
      stroke="#002029"
      strokeWidth={3}
    />
    <Path d="M80 24v16h16" fill="#D9F4F6" stroke="#002029" strokeWidth={3} strokeLinejoin="round" />
    {[50, 64, 78].map(y => (
      <Path key={y} d={`M40 ${y}h16M64 ${y}h16`} stroke="#0489A8" strokeWidth={5} strokeLinecap="round" />
    ))}
    <Path
      d="M94 70l20 7v14c0 12-8 20-20 25-12-5-20-13-20-25V77z"
      fill="#0DC5D1"
      stroke="#002029"
      strokeWidth={3}
      strokeLinejoin="round"
    />
    <Path
      d="M86 92l6 6 11-12"
      fill="none"
      stroke="#FFFFFF"
      strokeWidth={4.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Rect x={40} y={92} width={16} height={5} rx={2.5} fill="#0489A8" opacity={0.4} />
  </Svg>
);
