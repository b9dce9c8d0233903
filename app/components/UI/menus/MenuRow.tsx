import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The face of every row of a menu: what it holds stands side by side, and a press shows. */
export function MenuRow({ style, ...row }: Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      android_ripple={{ color: colors.border.muted }}
      {...row}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor: colors.background.alternative },
        pressed && styles.pressed,
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 62,
    paddingHorizontal: space.l,
    // The card around a row would cut off a focus ring outside it.
    outlineOffset: -4,
  },
  pressed: { opacity: 0.6 },
});
