/*
 * Wraps the platform's activity indicator, adding a progressbar role and the theme's colour.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from './theme';

export interface SpinnerProps {
  size?: 'small' | 'large';
  /**
   * Set it on a ground of the primary colour, where the default would not show.
   */
  color?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function Spinner({ size = 'small', color, style, testID }: SpinnerProps) {
  const { colors } = useTheme();
  return (
    <ActivityIndicator
      accessibilityRole="progressbar"
      size={size}
      color={color ?? colors.primary.default}
      style={style}
      testID={testID}
    />
  );
}
