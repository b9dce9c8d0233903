/*
 * Lays out one label and its value as a row, with room for an extra element at the end.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

export interface FactProps {
  label: string;
  /**
   * Without a value the text is empty but still fills its place, so `children` stay at the right
   * edge.
   */
  value?: string;
  /** Follows the value in its row. */
  children?: ReactNode;
  /**
   * Set on the value's text and not on the row, so a test reads the value alone.
   */
  testID?: string;
}

/** A label with its value, which wraps and is never cut short. */
export function Fact({ label, value, children, testID }: FactProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <Text style={[typography.small, styles.label, { color: colors.text.alternative }]}>{label}</Text>
      <Text testID={testID} style={[typography.smallBold, styles.value, { color: colors.text.default }]}>
        {value}
      </Text>
      {children}
    </View>
  );
}

/**
 * The label wraps once it reaches half the row; the value takes the rest.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  label: { flexShrink: 0, maxWidth: '50%' },
  value: { flex: 1, minWidth: 0, textAlign: 'right' },
});
