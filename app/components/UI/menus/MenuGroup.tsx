/*
 * Puts an optional heading over a rounded card that holds the rows. The heading lies outside the
 * card, so the card's background covers the rows alone.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface MenuGroupProps {
  /**
   * An empty string counts as no label, so no blank heading takes up room.
   */
  label?: string;
  testID?: string;
  children?: ReactNode;
}

/** Rows that belong together, on one card. */
export function MenuGroup({ label, testID, children }: MenuGroupProps) {
  const { colors } = useTheme();
  return (
    <View testID={testID}>
      {label ? (
        <Text
          accessibilityRole="header"
          style={[typography.smallBold, styles.label, { color: colors.text.alternative }]}
        >
          {label.trim()}
        </Text>
      ) : null}
      <View style={[styles.card, { backgroundColor: colors.background.alternative }]}>{children}</View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the rows to the card's rounded corners, which their own square
 * backgrounds would otherwise cover.
 */
const styles = StyleSheet.create({
  label: { paddingHorizontal: space.l, paddingVertical: space.s },
  card: { borderRadius: radius.l, overflow: 'hidden' },
});
