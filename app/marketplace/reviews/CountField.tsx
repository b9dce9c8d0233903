import { StyleSheet } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { TextField } from 'app/components/UI/inputs/TextField';
import { space } from 'app/theme/scale';

interface CountFieldProps {
  label: string;
  /** NaN while the field holds no number. */
  count: number;
  onChange(count: number): void;
}

export const CountField = ({ label, count, onChange }: CountFieldProps) => (
  <TextField
    accessibilityLabel={label}
    inputMode="numeric"
    maxLength={7}
    value={Number.isNaN(count) ? '' : String(count)}
    onChangeText={text => onChange(parseInt(text, 10))}
    left={<IconButton name="minus" label="-" onPress={() => onChange((count || 0) - 1)} style={styles.end} />}
    right={<IconButton name="plus" label="+" onPress={() => onChange((count || 0) + 1)} style={styles.end} />}
    containerStyle={styles.box}
    style={styles.input}
  />
);

const styles = StyleSheet.create({
  box: { width: 176 },
  input: { textAlign: 'center' },
  end: { marginHorizontal: -space.m },
});
