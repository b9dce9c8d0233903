/*
 * Draws one account of the device as a checkbox with its index, short address and balance, and
 * adds a button to the block explorer if the selector yields one. The row keeps no state of its
 * own: the tick comes from the picker and a press goes back through `onToggle`. Ticker and
 * explorer are read from the store and follow its changes.
 */
import { StyleSheet, Text, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { UNKNOWN_FIGURE } from 'app/accounts/holdingOf';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { Checkbox } from 'app/components/UI/inputs/Checkbox';
import { FormattedAddressText } from 'app/components/UI/text/FormattedAddressText';
import { renderFromWei } from 'app/engine/numbers';
import { getTicker } from 'app/engine/transactionData';
import { openWebPage } from 'app/navigation/navigation';
import { tickerSelector } from 'app/store/slices/engine';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { blockExplorerSelector } from 'app/transactions/blockExplorerSelector';
import type { QRAccount } from 'kit/keyrings/VexelKeyring';
import { toBigInt } from 'kit/units/toBigInt';

interface QRAccountRowProps extends QRAccount {
  /** In hexadecimal wei; absent until the node has told it. */
  balance?: string;
  /** The wallet has it already. */
  exist: boolean;
  /**
   * Ticked by the user in the picker. With `exist` set the box shows a tick whatever this says.
   */
  checked: boolean;
  onToggle: () => void;
}

/**
 * An account that the wallet has is shown ticked and disabled, so it cannot be toggled into the
 * indexes to unlock. A balance of '0x0' is a non-empty string and is rendered as a figure; only a
 * missing or empty one falls back to `UNKNOWN_FIGURE`.
 */
export function QRAccountRow({ index, address, balance, exist, checked, onToggle }: QRAccountRowProps) {
  const { colors } = useTheme();
  const ticker = getTicker(useSelector(tickerSelector));
  // `shallowEqual` spares the row a render when the selector returns a new object with the same
  // fields.
  const explorer = useSelector(blockExplorerSelector, shallowEqual);
  const quiet = [typography.small, { color: colors.text.alternative }];
  return (
    <View style={[styles.row, { borderColor: colors.border.muted }]}>
      <Checkbox
        testID="skip-backup-check"
        value={exist || checked}
        disabled={exist}
        onChange={onToggle}
        style={styles.fill}
        label={
          <>
            <Text style={[quiet, styles.index]}>{index}</Text>
            <View style={styles.fill}>
              <FormattedAddressText address={address} type="short" style={typography.bodyBold} />
              <Text numberOfLines={1} style={quiet}>
                {`${balance ? renderFromWei(toBigInt(balance)) : UNKNOWN_FIGURE} ${ticker}`}
              </Text>
            </View>
          </>
        }
      />
      {explorer ? (
        <IconButton
          name="open"
          size={20}
          label={explorer.host}
          onPress={() => openWebPage(`${explorer.url}/address/${address}`, explorer.host)}
        />
      ) : null}
    </View>
  );
}

/**
 * `minWidth` keeps the addresses in line as long as the index is no wider than 18.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: space.s, borderBottomWidth: 1 },
  fill: { flex: 1 },
  index: { minWidth: 18, textAlign: 'center' },
});
