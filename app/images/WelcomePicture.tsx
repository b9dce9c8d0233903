import { Circle, Defs, LinearGradient, Path, Rect, Stop, Svg, type NumberProp } from 'react-native-svg';
import { useTheme } from 'app/components/UI/theme';

const scenes = {
  dawn: { sun: [195, 470, 150], shore: 'M0 560q98-60 195-20t195-30v334H0z' },
  reeds: { sun: [90, 170, 70], shore: 'M0 640q130-40 260 0t130-10v214H0z' },
  water: { sun: [300, 240, 90], shore: 'M0 500q65 24 130 0t130 0 130 0v344H0z' },
  night: { sun: [310, 120, 44], shore: 'M0 700q195-120 390-40v184H0z' },
} as const;

export type WelcomePictureName = keyof typeof scenes;

/** A quiet shore behind a screen's own content: no more than a tint, so that text stays readable on it. */
export function WelcomePicture({
  name,
  width,
  height,
}: {
  name: WelcomePictureName;
  width: NumberProp;
  height: NumberProp;
}) {
  const { colors } = useTheme();
  const { sun, shore } = scenes[name];
  const ink = colors.primary.default;
  return (
    <Svg width={width} height={height} viewBox="0 0 390 844" preserveAspectRatio="xMidYMid slice">
      <Defs>
        <LinearGradient id={`welcome-${name}`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={ink} stopOpacity="0" />
          <Stop offset="1" stopColor={ink} stopOpacity="0.18" />
        </LinearGradient>
      </Defs>
      <Rect width="390" height="844" fill={`url(#welcome-${name})`} />
      <Circle cx={sun[0]} cy={sun[1]} r={sun[2]} fill={ink} opacity={0.1} />
      <Path d={shore} fill={ink} opacity={0.1} />
      <Path d={shore} fill={ink} opacity={0.08} transform="translate(0 60)" />
    </Svg>
  );
}
