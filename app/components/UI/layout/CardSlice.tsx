import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** One row's share of the card on which a long list lies. */
export function CardSlice({ index, count, children }: { index: number; count: number; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View
      style={[
        styles.slice,
        { backgroundColor: colors.background.alternative },
        index === 0 && styles.first,
        index === count - 1 && styles.last,
      ]}
    >
      <View style={index === count - 1 && styles.withoutLine}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  slice: { marginHorizontal: space.l, overflow: 'hidden' },
  first: { borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  last: { borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
  // The line under the last row goes out of sight.
  withoutLine: { marginBottom: -1 },
});
