import { Pressable, StyleSheet, View } from 'react-native';
import { renderShortAddress } from 'app/engine/addresses';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';
import { ClipboardHelper } from '../ClipboardHelper';
import { Icon } from '../UI/pictures/Icon';
import { showToast } from '../UI/sheets/Toast';
import { ShopText } from './ShopText';

interface FactProps {
  label: string;
  value?: string;
  testID?: string;
}

/** A label at the left and its value at the right. */
export const Fact = ({ label, value, testID }: FactProps) => (
  <View style={styles.row}>
    <ShopText ink="quiet" style={styles.label}>
      {label}
    </ShopText>
    <ShopText testID={testID} style={styles.value}>
      {value}
    </ShopText>
  </View>
);

const copy = (text: string) =>
  ClipboardHelper.setString(text).then(
    () => showToast(strings('borvik.Copy'), { duration: 2000 }),
    AppLogger.error,
  );

/** The same for an address, which is shown short and copied whole. */
export function AddressFact({ label, value }: FactProps) {
  const { accent } = useMarketColors();
  if (!value) return <Fact label={label} value="--" />;
  return (
    <Pressable role="button" hitSlop={space.xs} onPress={() => copy(value)} style={styles.copyable}>
      <View style={styles.fill}>
        <Fact label={label} value={renderShortAddress(value)} />
      </View>
      <Icon name="copy" size={16} color={accent} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  // The value takes what it needs, and the label what is left.
  label: { flex: 1, minWidth: 0 },
  value: { maxWidth: '70%', textAlign: 'right' },
  copyable: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  fill: { flex: 1 },
});
