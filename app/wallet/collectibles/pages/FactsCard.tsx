/*
 * Frames the given rows or text as one menu group under a title that screen readers announce as a
 * header. Title and children sit inside the same padding, so callers need not add their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** Facts under a title. */
export function FactsCard({ title, children }: { title: string; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <MenuGroup>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={[styles.title, { color: colors.text.default }]}>
          {title}
        </Text>
        {children}
      </View>
    </MenuGroup>
  );
}

const styles = StyleSheet.create({
  card: { padding: space.l },
  title: { ...typography.bodyBold, marginBottom: space.xs },
});
