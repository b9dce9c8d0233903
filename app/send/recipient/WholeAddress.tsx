import { StyleSheet, Text, View } from 'react-native';
import { typography } from 'app/theme/scale';

/** Every digit of an address. Where one line is too short, it breaks in its middle and not before its last digit. */
export function WholeAddress({ address, color }: { address: string; color: string }) {
  const middle = Math.ceil(address.length / 2);
  return (
    <View accessible accessibilityLabel={address} style={styles.halves}>
      <Text style={[typography.address, { color }]}>{address.slice(0, middle)}</Text>
      <Text style={[typography.address, { color }]}>{address.slice(middle)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ halves: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1 } });
