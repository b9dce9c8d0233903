import { Animated } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';
import { useRotation } from '../../hooks/useRotation';

const SIZE = 36;
const TURN = 1000;

/** A ring with an arc that runs round it for as long as it is shown. */
export function SpinnerRing() {
  const { colors } = useTheme();
  const rotate = useRotation(TURN);

  return (
    <Animated.View
      accessibilityRole="progressbar"
      style={{ width: SIZE, height: SIZE, transform: [{ rotate }] }}
    >
      <Svg width={SIZE} height={SIZE} viewBox="0 0 36 36" fill="none" strokeWidth={3.5}>
        <Circle cx={18} cy={18} r={16.25} stroke={colors.background.alternative} />
        <Path
          d="M18 1.75a16.25 16.25 0 0 1 16.25 16.25"
          stroke={colors.primary.default}
          strokeLinecap="round"
        />
      </Svg>
    </Animated.View>
  );
}
