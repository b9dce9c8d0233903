/*
 * Draws one radio button with an optional label. It keeps no state and knows nothing of its
 * siblings, so the parent must see to it that one option at a time is selected.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { space, touchTarget, typography } from './scale';
import { useTheme } from './theme';

export interface RadioProps {
  /**
   * The dot is what a thick border leaves free: 22 wide less 7 on both sides is 8.
   */
  selected: boolean;
  onPress: () => void;
  /**
   * A string is drawn as text and also serves as the accessibility label; other nodes are drawn as
   * they are and need `accessibilityLabel`.
   */
  label?: ReactNode;
  accessibilityLabel?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function Radio({ selected, onPress, label, accessibilityLabel, disabled, style, testID }: RadioProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel ?? (typeof label === 'string' ? label : undefined)}
      accessibilityState={{ checked: selected, disabled }}
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touchTarget },
        { opacity: disabled ? 0.5 : pressed ? 0.7 : 1 },
        style,
      ]}
    >
      <View
        style={{
          width: 22,
          height: 22,
          borderRadius: 11,
          borderWidth: selected ? 7 : 2,
          borderColor: selected ? colors.primary.default : colors.border.default,
          backgroundColor: selected ? colors.primary.inverse : 'transparent',
        }}
      />
      {typeof label === 'string' ? (
        <Text style={[typography.body, { flex: 1, color: colors.text.default }]}>{label}</Text>
      ) : (
        label
      )}
    </Pressable>
  );
}
