import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from 'app/i18n/strings';
import { radius, shadow, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** For whoever cannot swipe: screen readers find it at the edge, and it shows only while it has the keyboard's focus. */
export function DrawerOpener({ onPress }: { onPress: () => void }) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const [isFocused, setIsFocused] = useState(false);
  const label = strings('controls.menu');
  return (
    <Pressable
      testID="drawer-opener"
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[
        styles.sliver,
        { top: top + space.s },
        isFocused && [styles.pill, shadow.card, { backgroundColor: colors.primary.default }],
      ]}
    >
      {isFocused ? (
        <Text style={[typography.bodyBold, { color: colors.primary.inverse }]}>{label}</Text>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Empty rather than transparent or off the screen, both of which a screen reader passes over.
  sliver: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    minWidth: 2,
    height: touchTarget,
    justifyContent: 'center',
  },
  pill: { left: space.s, paddingHorizontal: space.xl, borderRadius: radius.pill },
});
