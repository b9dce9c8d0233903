import { Text } from 'react-native';
import { fontStyles, useTheme } from 'app/theme/theme';

/** A link within a sentence. */
export function TextLink({ onPress, children }: { onPress: () => void; children: string }) {
  const { colors } = useTheme();
  return (
    <Text
      accessibilityRole="link"
      onPress={onPress}
      style={[fontStyles.bold, { color: colors.primary.alternative }]}
    >
      {children}
    </Text>
  );
}
