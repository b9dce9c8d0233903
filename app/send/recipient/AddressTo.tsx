import type { Ref } from 'react';
import { StyleSheet, Text, TextInput, View, type StyleProp, type TextStyle } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import {
  hasWrongChecksum,
  isENS,
  renderShortAddress,
  renderSlightlyLongAddress,
  toChecksumAddress,
} from 'app/engine/addresses';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import { AddressBox } from './AddressBox';
import { AddressNameText } from './AddressNameText';
import { WholeAddress } from './WholeAddress';

export interface AddressToProps {
  addressToReady?: boolean;
  highlighted?: boolean;
  inputRef?: Ref<TextInput>;
  /** The entry, or on the confirmation the address that is paid. */
  toSelectedAddress?: string;
  onToSelectedAddressChange?: (text: string) => void;
  onScan?: () => void;
  onClear?: () => void;
  toAddressName?: string;
  /** The address that an ENS name resolves to. */
  resolvedAddress?: string;
  onInputFocus?: () => void;
  onInputBlur?: () => void;
  onSubmit?: () => void;
  inputWidth?: StyleProp<TextStyle>;
  confusableCollection?: readonly string[];
  /** Warns in the place of the check mark. */
  displayExclamation?: boolean;
  /** Shows only; nothing can be changed. */
  isConfirmScreen?: boolean;
  isFromAddressBook?: boolean;
}

/** The recipient: an input field until one is resolved, and then the resolved recipient. */
export function AddressTo({
  addressToReady = false,
  highlighted,
  toSelectedAddress = '',
  toAddressName,
  resolvedAddress = toSelectedAddress,
  onScan,
  onClear,
  confusableCollection,
  displayExclamation,
  isConfirmScreen = false,
  isFromAddressBook = false,
  ...field
}: AddressToProps) {
  const { colors } = useTheme();
  const isName = isENS(toAddressName);
  const clear = onClear ? (
    <IconButton
      name="close"
      size={20}
      label={strings('controls.clear')}
      color={colors.icon.alternative}
      onPress={onClear}
      style={styles.button}
      testID="clear-address-button"
    />
  ) : null;

  if (isConfirmScreen || (addressToReady && isFromAddressBook))
    return (
      <AddressBox label="To:" address={resolvedAddress} button={isConfirmScreen ? null : clear}>
        <KnownRecipient
          address={resolvedAddress}
          name={isName || !toAddressName?.startsWith('0x') ? toAddressName : undefined}
          confusableCollection={confusableCollection}
          displayExclamation={displayExclamation}
        />
      </AddressBox>
    );

  // The field stays the same one while a name is typed on, so that the keyboard stays open.
  const isField = !addressToReady || isName;
  const scan = (
    <IconButton
      name="scan-line"
      size={22}
      label={strings('controls.scan')}
      color={highlighted ? colors.primary.default : colors.icon.default}
      onPress={onScan}
      style={styles.button}
      testID="scan-address-button"
    />
  );
  return (
    <AddressBox
      label="To:"
      address={addressToReady ? resolvedAddress : undefined}
      highlighted={isField && highlighted}
      button={toSelectedAddress ? clear : scan}
    >
      <View style={styles.row}>
        <View style={styles.fill}>
          {isField ? (
            <EntryField {...field} value={addressToReady ? toAddressName! : toSelectedAddress} />
          ) : displayExclamation ? (
            <WholeAddress address={toSelectedAddress.trim()} color={colors.text.default} />
          ) : (
            <Text numberOfLines={1} style={[typography.body, { color: colors.text.default }]}>
              {renderSlightlyLongAddress(toSelectedAddress, 4, 9)}
            </Text>
          )}
          {addressToReady && isName ? (
            <WholeAddress address={toChecksumAddress(resolvedAddress)} color={colors.text.alternative} />
          ) : null}
        </View>
        {addressToReady && onClear ? <Verdict isDoubtful={displayExclamation} /> : null}
      </View>
    </AddressBox>
  );
}

function Verdict({ isDoubtful }: { isDoubtful?: boolean }) {
  const { colors } = useTheme();
  return isDoubtful ? (
    <Icon name="alert-circle" size={20} color={colors.error.default} />
  ) : (
    <Icon name="check-circle" size={20} color={colors.success.default} />
  );
}

/** Every digit of the address is there to compare: its ends alone are easy to imitate. */
function KnownRecipient({
  address,
  name,
  confusableCollection,
  displayExclamation,
}: Pick<AddressToProps, 'confusableCollection' | 'displayExclamation'> & { address: string; name?: string }) {
  const { colors } = useTheme();
  const short = renderShortAddress(address);
  return (
    <>
      <View style={styles.row}>
        <View style={[styles.fill, styles.names]}>
          {name ? (
            <AddressNameText
              toAddressName={name}
              confusableCollection={confusableCollection}
              style={[typography.bodyBold, styles.name]}
            />
          ) : null}
          <Text
            style={
              name
                ? [typography.small, { color: colors.text.alternative }]
                : [typography.bodyBold, { color: colors.text.default }]
            }
          >
            {short}
          </Text>
        </View>
        <Verdict isDoubtful={displayExclamation} />
      </View>
      <WholeAddress
        address={hasWrongChecksum(address) ? address : toChecksumAddress(address)}
        color={colors.text.alternative}
      />
    </>
  );
}

function EntryField({
  inputRef,
  value,
  inputWidth,
  onToSelectedAddressChange,
  onInputFocus,
  onInputBlur,
  onSubmit,
}: AddressToProps & { value: string }) {
  const { colors, themeAppearance } = useTheme();
  return (
    <TextInput
      ref={inputRef}
      testID="txn-to-address-input"
      accessibilityLabel={strings('transaction.recipient_address')}
      autoCapitalize="none"
      autoCorrect={false}
      spellCheck={false}
      autoFocus
      numberOfLines={1}
      placeholder={strings('transactions.address_to_placeholder')}
      placeholderTextColor={colors.text.muted}
      selectionColor={colors.primary.default}
      keyboardAppearance={themeAppearance}
      value={value}
      onChangeText={onToSelectedAddressChange}
      onFocus={onInputFocus}
      onBlur={onInputBlur}
      onSubmitEditing={onSubmit}
      style={[styles.input, { color: colors.text.default }, inputWidth]}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  fill: { flex: 1, minWidth: 0 },
  names: { flexDirection: 'row', alignItems: 'baseline', gap: space.s },
  name: { flexShrink: 1 },
  button: { marginRight: -space.s },
  input: { ...fontStyles.normal, fontSize: 15, paddingVertical: space.s, outlineWidth: 0 },
});
