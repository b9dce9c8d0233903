/*
 * Draws the length of the store's tab list inside an outlined box and hands a press to the caller.
 * It keeps no state of its own, so the number and the spoken label both follow the store.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The button that shows how many tabs are open. */
export function OpenTabsBadge({ onPress }: { onPress(): void }) {
  const color = useTheme().colors.icon.default;
  // The selector returns a plain number, so a change inside a tab renders nothing here as long as
  // the length stays the same.
  const count = useSelector(({ browser }: RootState) => browser.tabs.length);
  return (
    <Pressable
      testID="show-tabs-button"
      role="button"
      aria-label={`${strings('browser.tabs')}: ${count}`}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <View style={[styles.outline, { borderColor: color }]}>
        <Text allowFontScaling={false} style={[typography.smallBold, styles.count, { color }]}>
          {count}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * `minWidth` instead of a fixed width lets the outline grow with a longer count.
 */
const styles = StyleSheet.create({
  button: { flex: 1, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  outline: { minWidth: 23, paddingHorizontal: 2, borderWidth: 2, borderRadius: 6, alignItems: 'center' },
  count: { fontSize: 12, lineHeight: 18 },
});
