import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { isQRHardwareAccount } from 'app/engine/keyrings';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AddressBox } from './AddressBox';
import { WholeAddress } from './WholeAddress';

export interface AddressFromProps {
  highlighted?: boolean;
  /** Offers to choose another account. */
  onPressIcon?: () => void;
  fromAccountAddress: string;
  fromAccountName?: string;
  fromAccountBalance?: string;
}

/** The sending account and its balance. */
export function AddressFrom({
  highlighted,
  onPressIcon,
  fromAccountAddress,
  fromAccountBalance = '',
}: AddressFromProps) {
  const { colors } = useTheme();
  return (
    <AddressBox
      label="From:"
      address={fromAccountAddress}
      highlighted={highlighted}
      button={
        onPressIcon ? (
          <IconButton
            name="caret-down"
            size={20}
            label={strings('controls.accounts')}
            color={highlighted ? colors.primary.default : colors.icon.default}
            onPress={onPressIcon}
            testID="choose-account-button"
          />
        ) : null
      }
    >
      <View style={styles.row}>
        <WholeAddress address={fromAccountAddress} color={colors.text.default} />
        {isQRHardwareAccount(fromAccountAddress) ? (
          <Text
            style={[
              typography.caption,
              styles.badge,
              { color: colors.text.alternative, borderColor: colors.border.default },
            ]}
          >
            {strings('transaction.hardware')}
          </Text>
        ) : null}
      </View>
      <Text style={[typography.small, { color: colors.text.alternative }]}>
        {`${strings('transactions.address_from_balance')} ${fromAccountBalance}`.trim()}
      </Text>
    </AddressBox>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  badge: { flexShrink: 0, borderWidth: 1, borderRadius: radius.s, paddingHorizontal: space.xs },
});
