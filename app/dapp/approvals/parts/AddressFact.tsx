import { Text, View } from 'react-native';
import { renderShortAddress, toChecksumAddress } from 'app/engine/addresses';
import { getTransactionToName } from 'app/engine/transactionData';
import { useKnownPeople } from 'app/send/recipient/useKnownPeople';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Fact, type FactProps } from './Fact';

/** An address under the name that the user gave it, and with every digit: its ends alone are easy to imitate. */
export function AddressFact({ address, testID, ...fact }: Omit<FactProps, 'value'> & { address: string }) {
  const { colors } = useTheme();
  const name = getTransactionToName({ ...useKnownPeople(), toAddress: address });
  return (
    <View testID={testID}>
      <Fact {...fact} value={name ?? renderShortAddress(address)} />
      <Text selectable style={[typography.address, { color: colors.text.alternative, textAlign: 'right' }]}>
        {toChecksumAddress(address)}
      </Text>
    </View>
  );
}
