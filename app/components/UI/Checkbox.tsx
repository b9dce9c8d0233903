/*
 * Draws a checkbox that keeps no state: a press reports the opposite of `value`, and the tick
 * changes once the parent passes the new value back. ChoiceRow supplies the row around the box.
 */
import { View } from 'react-native';
import { ChoiceRow, type ChoiceProps } from './ChoiceRow';
import { Icon } from './Icon';
import { typography } from './scale';
import { useTheme } from './theme';

export interface CheckboxProps extends ChoiceProps {
  value: boolean;
  onChange: (value: boolean) => void;
}

/**
 * `row` is spread first, so the role, checked state, press handler and label style set here win
 * over its own.
 */
export function Checkbox({ value, onChange, ...row }: CheckboxProps) {
  const { colors } = useTheme();
  return (
    <ChoiceRow
      {...row}
      role="checkbox"
      checked={value}
      onPress={() => onChange(!value)}
      labelStyle={typography.small}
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
    </ChoiceRow>
  );
}
