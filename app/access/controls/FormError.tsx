import { Text } from 'react-native';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** A form's error message. Renders nothing without a text. */
export function FormError({ text, testID }: { text?: string; testID?: string }) {
  const { colors } = useTheme();
  if (!text) return null;
  return (
    <Text
      testID={testID}
      accessibilityRole="alert"
      style={[typography.small, { color: colors.error.alternative }]}
    >
      {text}
    </Text>
  );
}
