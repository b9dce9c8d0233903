import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';

type CaretPillButtonProps = Omit<PressableProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Shows what is chosen, and opens the list from which it is chosen. */
export function CaretPillButton({ style, children, ...pressable }: CaretPillButtonProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={space.xs}
      {...pressable}
      style={({ pressed }) => [
        styles.pill,
        { backgroundColor: colors.background.alternative, opacity: pressed ? 0.6 : 1 },
        style,
      ]}
    >
      {children}
      <Icon name="caret-down" size={18} color={colors.text.alternative} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 40,
    paddingHorizontal: space.m,
    borderRadius: radius.pill,
  },
});
