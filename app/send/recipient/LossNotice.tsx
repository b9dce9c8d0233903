import { Text, View } from 'react-native';
import { ErrorMessage } from 'app/components/UI/status/ErrorMessage';
import { strings } from 'app/i18n/strings';
import { fontStyles } from 'app/theme/theme';
import type { Recipient } from './resolveRecipient';

/** Whether money sent there would most likely be lost, so that the user has to insist. */
export const losesMoney = (recipient?: Recipient): boolean =>
  !!(recipient?.isTokenContract || recipient?.isZeroAddress || recipient?.isMistyped);

/** Says why a recipient would lose the money, and lets the user go on all the same. */
export const LossNotice = ({ recipient, onContinue }: { recipient?: Recipient; onContinue: () => void }) => (
  <View testID="address-error">
    <ErrorMessage
      errorMessage={
        recipient?.isMistyped ? (
          strings('transaction.mistyped_address')
        ) : recipient?.isZeroAddress ? (
          strings('transaction.zero_address_warning')
        ) : (
          <>
            {strings('transaction.tokenContractAddressWarning_1')}
            <Text style={fontStyles.bold}>{strings('transaction.tokenContractAddressWarning_2')}</Text>
            {strings('transaction.tokenContractAddressWarning_3')}
          </>
        )
      }
      errorContinue
      onContinue={onContinue}
    />
  </View>
);
