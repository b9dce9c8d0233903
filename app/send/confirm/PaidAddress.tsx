import { useState } from 'react';
import { Pressable } from 'react-native';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { hasWrongChecksum } from 'app/engine/addresses';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import type { TransactionState } from 'app/store/slices/transaction';
import { AddressTo } from '../recipient/AddressTo';
import { isContact } from '../recipient/resolveRecipient';
import { useConfusables } from '../recipient/useConfusables';
import { useKnownPeople } from '../recipient/useKnownPeople';

/** The address that the transaction really pays. The draft's name for it counts only if it means that address. */
export function PaidAddress({ address, draft }: { address: string; draft: TransactionState }) {
  const [isWarning, setWarning] = useState(false);
  const people = useKnownPeople();
  const { ensRecipient, transactionToName, transactionTo } = toLowerCaseEquals(address, draft.transactionTo)
    ? draft
    : ({} as Partial<TransactionState>);
  const isMistyped = hasWrongChecksum(transactionTo);
  const isOwnName = Object.values(people.identities ?? {}).some(({ name }) => name === ensRecipient);
  const { collection } = useConfusables(isOwnName || isContact(people, address) ? undefined : ensRecipient);
  const row = (
    <AddressTo
      isConfirmScreen
      toSelectedAddress={isMistyped ? transactionTo : address}
      toAddressName={transactionToName}
      confusableCollection={collection}
      displayExclamation={isMistyped || collection.length > 0}
    />
  );
  if (!collection.length) return row;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityHint={strings('transaction.confusable_title')}
        testID="confusable-recipient"
        onPress={() => setWarning(true)}
      >
        {row}
      </Pressable>
      <InfoSheet
        isVisible={isWarning}
        toggleModal={() => setWarning(false)}
        title={strings('transaction.confusable_title')}
        body={<ThemedText infoModal>{strings('transaction.confusable_msg')}</ThemedText>}
      />
    </>
  );
}
