/*
 * Draws a bordered box with its rows, cells and dividing lines; the parts hang on the exported
 * component as properties, so one import brings them all. Each part hands its view props on and
 * puts the caller's style last, where it wins over the built-in one.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The box in which the figures of a transaction add up. */
export function SummaryGrid({ style, ...view }: ViewProps) {
  const { colors } = useTheme();
  return <View {...view} style={[styles.box, { borderColor: colors.border.muted }, style]} />;
}

/**
 * Children are spread to both edges unless `end` packs them to the right. `last` drops the bottom
 * margin, which would otherwise add to the box's own padding.
 */
const Row = ({ end, last, style, ...view }: ViewProps & { end?: boolean; last?: boolean }) => (
  <View {...view} style={[styles.row, end && styles.endRow, last && styles.lastRow, style]} />
);

/**
 * A cell is itself a wrapping row, which is why `end` can reuse the row's `justifyContent` style
 * here.
 */
const Col = ({ end, style, ...view }: ViewProps & { end?: boolean }) => (
  <View {...view} style={[styles.column, end && styles.endRow, style]} />
);

function Separator({ style, ...view }: ViewProps) {
  const { colors } = useTheme();
  return <View {...view} style={[styles.separator, { borderColor: colors.border.muted }, style]} />;
}

SummaryGrid.Row = Row;
SummaryGrid.Col = Col;
SummaryGrid.Separator = Separator;

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: radius.m, padding: space.l },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m, marginBottom: space.s },
  endRow: { justifyContent: 'flex-end' },
  lastRow: { marginBottom: 0 },
  column: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  separator: { borderBottomWidth: 1, marginTop: space.xs, marginBottom: space.m },
});
