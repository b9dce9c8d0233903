import type { ReactNode } from 'react';
import { Pressable, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { space, touchTarget, typography } from './scale';
import { useTheme } from './theme';

export interface CheckboxProps {
  value: boolean;
  onChange: (value: boolean) => void;
  /** Beside the box; a press on it counts too. */
  label?: ReactNode;
  accessibilityLabel?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  labelTestID?: string;
}

export function Checkbox({
  value,
  onChange,
  label,
  accessibilityLabel,
  disabled,
  style,
  testID,
  labelTestID,
}: CheckboxProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel ?? (typeof label === 'string' ? label : undefined)}
      accessibilityState={{ checked: value, disabled }}
      aria-checked={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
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
          borderRadius: 6,
          borderWidth: value ? 0 : 2,
          borderColor: colors.border.default,
          backgroundColor: value ? colors.primary.default : 'transparent',
          alignItems: 'center',
          justifyContent: 'center',
        }}
      >
        {value ? <Icon name="checkmark" size={16} color={colors.primary.inverse} /> : null}
      </View>
      {typeof label === 'string' ? (
        <Text testID={labelTestID} style={[typography.small, { flex: 1, color: colors.text.default }]}>
          {label}
        </Text>
      ) : (
        label
      )}
    </Pressable>
  );
}
