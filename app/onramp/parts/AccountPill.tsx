/*
 * Shows the selected account as a pill, either as a button that opens the list of accounts or as a
 * plain label. Both forms wrap SelectedAccount, which reads the address from the store itself, so
 * they follow a change of account without being given any props.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useAccountLabel } from 'app/accounts/useAccountLabel';
import { CaretPillButton } from 'app/components/UI/buttons/CaretPillButton';
import { AccountIdenticon } from 'app/components/UI/pictures/AccountIdenticon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { formatAddress } from 'app/engine/addresses';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { toggleAccountsModal } from 'app/store/slices/modals';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** A long name is cut; the address never is. */
function SelectedAccount() {
  const address = useSelector(selectedAddressSelector);
  // Views in React Native do not shrink by default, so when the row is too narrow only the name,
  // which has flexShrink 1, gives way.
  return (
    <View style={styles.account}>
      <AccountIdenticon address={address} diameter={15} />
      <ThemedText numberOfLines={1} style={styles.shrink}>
        {useAccountLabel(address)}
      </ThemedText>
      <ThemedText grey>({formatAddress(address, 'short')})</ThemedText>
    </View>
  );
}

/** The account that will receive a purchase. A press opens the list of accounts. */
export function AccountSelectorPill() {
  const dispatch = useDispatch();
  return (
    <CaretPillButton
      testID="onramp-account"
      style={styles.shrink}
      onPress={() => dispatch(toggleAccountsModal())}
    >
      <SelectedAccount />
    </CaretPillButton>
  );
}

/** The same, only to be read. */
export function AccountLabelPill() {
  const { colors } = useTheme();
  return (
    <View style={[styles.label, { backgroundColor: colors.background.alternative }]}>
      <SelectedAccount />
    </View>
  );
}

/**
 * Shrinking has to be allowed at every level: if the row or the button kept its full width, the
 * name inside would never be cut. In the label, alignSelf keeps the pill as wide as its content,
 * and maxWidth stops it at the width of its parent.
 */
const styles = StyleSheet.create({
  account: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  shrink: { flexShrink: 1 },
  label: {
    alignSelf: 'center',
    maxWidth: '100%',
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.pill,
  },
});
