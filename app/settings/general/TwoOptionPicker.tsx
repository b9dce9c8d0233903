import { StyleSheet, View } from 'react-native';
import { Radio } from 'app/components/UI/inputs/Radio';

interface TwoOptionPickerProps {
  textFirst: string;
  valueFirst: string;
  textSecond: string;
  valueSecond: string;
  selectedValue: string;
  pick?: (value: string) => void;
}

/** Two choices side by side. */
export function TwoOptionPicker({ selectedValue, pick, ...given }: TwoOptionPickerProps) {
  const option = (text: string, value: string) => (
    <Radio
      label={text}
      selected={value === selectedValue}
      onPress={() => pick?.(value)}
      style={styles.half}
    />
  );
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {option(given.textFirst, given.valueFirst)}
      {option(given.textSecond, given.valueSecond)}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, half: { flex: 1 } });
