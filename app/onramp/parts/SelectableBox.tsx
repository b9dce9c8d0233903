/*
 * Draws a bordered card around its children, with an optional caption above. The presence of
 * `onPress` decides between a pressable with the button role and a plain view. Both get the same
 * computed look, so a card does not change its appearance when it stops being pressable.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface SelectableBoxProps {
  /** A caption above the box. */
  label?: string;
  /**
   * Changes the colour of the border but not its width, so selecting a card does not shift its
   * content.
   */
  highlighted?: boolean;
  thin?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/** A card that shows a choice. It can be pressed only when it has `onPress`. */
export function SelectableBox({
  label,
  highlighted,
  thin,
  onPress,
  style,
  testID,
  children,
}: SelectableBoxProps) {
  const { colors } = useTheme();
  // Later entries win: `thin` replaces only the vertical padding of the box, and the caller's
  // style comes last, so it can override the colours too.
  const look = [
    styles.box,
    thin && styles.thin,
    {
      backgroundColor: colors.background.alternative,
      borderColor: highlighted ? colors.primary.default : `${colors.border.muted}66`,
    },
    style,
  ];
  return (
    <View style={styles.labelled}>
      {label ? <ThemedText>{label}</ThemedText> : null}
      {onPress ? (
        <Pressable
          testID={testID}
          accessibilityRole="button"
          onPress={onPress}
          style={({ pressed }) => [look, pressed && styles.pressed]}
        >
          {children}
        </Pressable>
      ) : (
        <View testID={testID} aria-selected={highlighted} style={look}>
          {children}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  labelled: { gap: space.xs },
  box: { gap: space.s, padding: space.l, borderWidth: 1.5, borderRadius: radius.l },
  thin: { paddingVertical: space.m },
  pressed: { opacity: 0.7 },
});
