import { Pressable, StyleSheet, Text } from 'react-native';
import { space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** A centred line of text that can be pressed. */
export function SheetLink({ text, onPress, testID }: { text: string; onPress: () => void; testID?: string }) {
  const { colors } = useTheme();
  return (
    <Pressable accessibilityRole="button" testID={testID} onPress={onPress} style={styles.link}>
      <Text style={[typography.smallBold, styles.text, { color: colors.primary.default }]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: touchTarget, paddingHorizontal: space.l },
  text: { textAlign: 'center' },
});
