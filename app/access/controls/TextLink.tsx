import { Pressable, StyleSheet, Text } from 'react-native';
import { touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** A link on a line of its own. */
export function TextLink({ text, onPress }: { text: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Pressable accessibilityRole="link" onPress={onPress} style={styles.link}>
      <Text style={[typography.bodyBold, styles.text, { color: colors.primary.alternative }]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: touchTarget, alignSelf: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
