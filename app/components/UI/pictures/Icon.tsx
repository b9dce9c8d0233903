import { View, type AccessibilityProps, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';
import { strokesOf, type IconName } from './iconNames';

/** Small icons need stronger lines than large ones to look alike. */
const strokeWidth = (size: number) => 1.8 * Math.sqrt(24 / size);

interface IconProps extends AccessibilityProps {
  name: IconName;
  size?: number;
  color?: string;
  /** Solid inside its lines, as a star that is switched on. */
  filled?: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** Decoration for screen readers unless it has a label. */
export function Icon({
  name,
  size = 24,
  color,
  filled,
  style,
  testID,
  accessibilityLabel,
  ...accessibility
}: IconProps) {
  const { colors } = useTheme();
  return (
    <View
      testID={testID}
      accessible={!!accessibilityLabel}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      accessibilityLabel={accessibilityLabel}
      aria-hidden={accessibilityLabel ? undefined : true}
      {...accessibility}
      style={{ minWidth: size, minHeight: size, alignItems: 'center', justifyContent: 'center' }}
    >
      <Svg width={size} height={size} viewBox="0 0 24 24" style={style as StyleProp<ViewStyle>}>
        <Path
          d={strokesOf(name)}
          fill={filled ? (color ?? colors.icon.default) : 'none'}
          stroke={color ?? colors.icon.default}
          strokeWidth={strokeWidth(size)}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}
