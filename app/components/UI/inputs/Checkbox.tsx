import { View } from 'react-native';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';
import { ChoiceRow, type ChoiceProps } from './ChoiceRow';

interface CheckboxProps extends ChoiceProps {
  value: boolean;
  onChange: (value: boolean) => void;
}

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
