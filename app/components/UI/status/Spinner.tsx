import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { strings } from 'app/i18n/strings';
import { useTheme } from 'app/theme/theme';

interface SpinnerProps {
  size?: 'small' | 'large';
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function Spinner({ size = 'small', color, style }: SpinnerProps) {
  const { colors } = useTheme();
  return (
    <ActivityIndicator
      accessibilityRole="progressbar"
      aria-label={strings('media_player.loading')}
      size={size}
      color={color ?? colors.primary.default}
      style={style}
    />
  );
}
