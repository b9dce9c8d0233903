/*
 * Draws a round mark inside a `ChoiceRow`; the caller holds the selected state and changes it in
 * `onPress`.
 */
import { View } from 'react-native';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { ChoiceRow, type ChoiceProps } from './ChoiceRow';

interface RadioProps extends ChoiceProps {
  selected: boolean;
  onPress: () => void;
}

/**
 * The dot is no element of its own: a border of 7 on a circle of 22 leaves 22 - 14 = 8 in the
 * middle for the inverse colour.
 */
export function Radio({ selected, onPress, ...row }: RadioProps) {
  const { colors } = useTheme();
  return (
    <ChoiceRow {...row} role="radio" checked={selected} onPress={onPress} labelStyle={typography.body}>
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
    </ChoiceRow>
  );
}
