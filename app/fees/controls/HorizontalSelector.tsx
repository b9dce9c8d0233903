/*
 * Draws a row of radio buttons joined by a line, with labels below and optional ones above. It
 * holds no selection of its own: `selected` comes from the parent, and a press only reports the
 * option's name through `onPress`. The options share the width equally, so the rings sit at even
 * distances.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type TextStyle, type ViewProps } from 'react-native';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/**
 * A function is called on each render with the option's state, so that a label can change its look
 * when it is selected or disabled.
 */
type Label = ReactNode | ((selected: boolean, disabled: boolean) => ReactNode);

export interface SelectorOption<Name extends string = string> {
  /**
   * Serves as the React key, as the value compared with `selected` and as the argument of
   * `onPress`, so it must be unique within the row.
   */
  name: Name;
  label?: Label;
  topLabel?: Label;
  disabled?: boolean;
  /** Red while it is selected. */
  error?: boolean;
}

interface HorizontalSelectorProps<Name extends string> extends ViewProps {
  options?: readonly SelectorOption<Name>[];
  selected?: Name | null;
  onPress?: (name: Name) => void;
  disabled?: boolean;
  circleSize?: number;
}

/** A few choices that lie on one scale. */
export function HorizontalSelector<Name extends string>({
  options = [],
  selected,
  onPress,
  disabled,
  circleSize = 22,
  style,
  ...view
}: HorizontalSelectorProps<Name>) {
  const { colors } = useTheme();
  // One top label is enough to reserve the strip above all the options. Without it, the rings of
  // options lacking one would sit higher and the line would break.
  const hasTopLabels = options.some(option => !!option.topLabel);
  // Half the size as the radius makes a circle. The default ring of 22 holds a dot of 22 × 0.445 =
  // 9.79.
  const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
  // An undrawn line still takes its share of the width, which keeps the first and the last ring
  // centred over their labels.
  const line = (isDrawn: boolean) => (
    <View style={[styles.line, isDrawn && { backgroundColor: colors.border.muted }]} />
  );
  return (
    <View accessibilityRole="radiogroup" {...view} style={[styles.row, style]}>
      {options.map((option, index) => {
        const isSelected = option.name === selected;
        const tone = option.error ? colors.error.default : colors.primary.default;
        // Plain strings take the given look; functions and ready nodes bring their own.
        const draw = (label: Label, look: TextStyle) =>
          typeof label === 'function' ? (
            label(isSelected, !!(option.disabled ?? disabled))
          ) : typeof label === 'string' ? (
            <Text style={[typography.smallBold, styles.label, look]}>{label}</Text>
          ) : (
            label
          );
        return (
          <Pressable
            key={option.name}
            accessibilityRole="radio"
            aria-checked={isSelected}
            disabled={disabled ?? option.disabled}
            onPress={() => onPress?.(option.name)}
            style={[styles.slot, (disabled || option.disabled) && styles.dimmed]}
          >
            {hasTopLabels ? (
              <View style={styles.top}>
                {draw(option.topLabel, { ...typography.caption, color: colors.primary.default })}
              </View>
            ) : null}
            <View style={styles.track}>
              {line(index > 0)}
              <View
                style={[
                  styles.ring,
                  round(circleSize),
                  { borderColor: isSelected ? tone : colors.border.muted },
                ]}
              >
                {isSelected ? <View style={[round(circleSize * 0.445), { backgroundColor: tone }]} /> : null}
              </View>
              {line(index < options.length - 1)}
            </View>
            {draw(option.label, { color: isSelected ? colors.text.default : colors.text.alternative })}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  slot: { flex: 1, alignItems: 'center', gap: space.s, paddingVertical: space.xs },
  dimmed: { opacity: 0.4 },
  top: { height: 32, justifyContent: 'flex-end' },
  track: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  line: { flex: 1, height: 1 },
  ring: { borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  label: { textAlign: 'center' },
});
