import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The line between what is given and what is got, with an arrow in its middle. */
export function ArrowDivider({ children }: { children: ReactNode }) {
  const line = <View style={[styles.line, { backgroundColor: useTheme().colors.border.muted }]} />;
  return (
    <View style={styles.row}>
      {line}
      {children}
      {line}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: space.s },
  line: { flex: 1, height: StyleSheet.hairlineWidth },
});
