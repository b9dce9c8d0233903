/*
 * Centers a title, which screen readers announce as a header, above an optional explanation.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** What a sheet asks, and below it what that means. */
export function Question({ title, children }: { title: string; children?: ReactNode }) {
  const { colors } = useTheme();
  // The children sit inside a `Text`, so strings and nested pieces of text flow as one paragraph.
  // Without children that element is left out, and no gap remains below the title.
  return (
    <View style={styles.question}>
      <Text
        accessibilityRole="header"
        style={[typography.heading, styles.text, { color: colors.text.default }]}
      >
        {title}
      </Text>
      {children ? (
        <Text style={[typography.small, styles.text, { color: colors.text.alternative }]}>{children}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: space.xs },
  text: { textAlign: 'center' },
});
