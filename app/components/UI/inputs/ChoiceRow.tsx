import type { ReactNode } from 'react';
import { Pressable, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { space, touchTarget } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

export interface ChoiceProps {
  /** Beside the mark; a press on it counts too. */
  label?: ReactNode;
  accessibilityLabel?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  labelTestID?: string;
}

interface Props extends ChoiceProps {
  role: 'checkbox' | 'radio';
  checked: boolean;
  onPress: () => void;
  labelStyle: TextStyle;
  /** The mark. */
  children: ReactNode;
}

/** What a check box and a radio button have in common. */
export function ChoiceRow({ role, checked, label, labelStyle, disabled, style, children, ...given }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      testID={given.testID}
      accessibilityRole={role}
      accessibilityLabel={given.accessibilityLabel ?? (typeof label === 'string' ? label : undefined)}
      accessibilityState={{ checked, disabled }}
      aria-checked={checked}
      disabled={disabled}
      onPress={given.onPress}
      style={({ pressed }) => [
        { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touchTarget },
        { opacity: disabled ? 0.5 : pressed ? 0.7 : 1 },
        style,
      ]}
    >
      {children}
      {typeof label === 'string' ? (
        <Text testID={given.labelTestID} style={[labelStyle, { flex: 1, color: colors.text.default }]}>
          {label}
        </Text>
      ) : (
        label
      )}
    </Pressable>
  );
}
