import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { radius, space } from 'app/theme/scale';

interface WordColumnsProps {
  count: number;
  renderWord: (index: number) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The words of a phrase in two columns, each read from top to bottom as on paper. */
export function WordColumns({ count, renderWord, style }: WordColumnsProps) {
  const half = Math.ceil(count / 2);
  const column = (from: number, to: number) => (
    <View style={styles.column}>{Array.from({ length: to - from }, (_, row) => renderWord(from + row))}</View>
  );
  return (
    <View style={[styles.box, style]}>
      {column(0, half)}
      {column(half, count)}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: space.l,
    minHeight: 275,
    padding: space.l,
    borderWidth: 1,
    borderRadius: radius.m,
  },
  column: { flex: 1, gap: space.s, justifyContent: 'space-evenly' },
});
