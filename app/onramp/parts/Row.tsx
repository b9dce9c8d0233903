/*
 * Lays out the inside of cards: a horizontal row whose style the caller can override, and a thin
 * dividing line.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** Things side by side, pushed to both ends. */
export const Row = ({ style, ...view }: ViewProps) => <View {...view} style={[styles.row, style]} />;

/**
 * The appended 66 is a hex alpha of 40 percent, so the theme colour must have the form #rrggbb.
 */
export function Rule() {
  const { colors } = useTheme();
  return <View style={{ height: 1, backgroundColor: `${colors.border.muted}66` }} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
});
