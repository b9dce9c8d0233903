import { Circle, G, Path, Rect, Svg } from 'react-native-svg';

const places = [
  [52, 52, '#FFC94D'],
  [190, 60, '#FF9B7A'],
  [40, 160, '#8ADDE4'],
  [196, 168, '#6C8CFF'],
] as const;

/** One wallet in the middle, from which many places of the web can be reached. */
export const OnboardingWebPicture = ({ width = 239, height = 222 }: { width?: number; height?: number }) => (
  <Svg width={width} height={height} viewBox="0 0 239 222">
    <Circle cx={120} cy={111} r={104} fill="#0DC5D1" opacity={0.14} />
    <G stroke="#002029" strokeWidth={3}>
      {places.map(([x, y, color]) => (
        <G key={color}>
          <Path d={`M120 111L${x} ${y}`} strokeDasharray="2 9" strokeLinecap="round" />
          <Circle cx={x} cy={y} r={21} fill={color} />
        </G>
      ))}
      <Circle cx={120} cy={111} r={46} fill="#FFFFFF" />
      <Path d="M74 111h92M120 65c-28 28-28 64 0 92 28-28 28-64 0-92z" fill="none" stroke="#0489A8" />
      <Rect x={94} y={94} width={52} height={36} rx={9} fill="#0DC5D1" />
    </G>
    <Circle cx={134} cy={112} r={4.5} fill="#FFFFFF" />
  </Svg>
);
