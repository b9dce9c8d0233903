import { useCallback, useMemo, useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type TextInput } from 'react-native';
import { useDispatch } from 'react-redux';
import { track } from 'app/analytics/track';
import { useBusy } from 'app/components/hooks/useBusy';
import { useEnsName } from 'app/components/hooks/useEnsName';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { isENS } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { addRecent } from 'app/store/slices/recents';
import { setRecipient } from 'app/store/slices/transaction';
import { space, touchTarget } from 'app/theme/scale';
import { NextButton, StepFrame } from '../StepFrame';
import { renderBalance } from '../transfer/renderAmount';
import { usePayer } from '../usePayer';
import { useSendHeader } from '../useSendHeader';
import { AddressFrom } from './AddressFrom';
import { AddressTo } from './AddressTo';
import { ConfusableWarning } from './ConfusableWarning';
import { ContactAddressList } from './ContactAddressList';
import { ContactAddressRow } from './ContactAddressRow';
import { LossNotice, losesMoney } from './LossNotice';
import { NoCoinsNotice } from './NoCoinsNotice';
import { findKnownPeople, isContact } from './resolveRecipient';
import { SaveContactSheet } from './SaveContactSheet';
import { scanRecipient } from './scanRecipient';
import { useConfusables } from './useConfusables';
import { useFreshDraft } from './useFreshDraft';
import { useKnownPeople } from './useKnownPeople';
import { useRecipient } from './useRecipient';

// The draft may still name the payer and the asset of an earlier one.
const NOTHING_CHOSEN = { selectedAsset: {}, transaction: {} };

/** The first step of sending: to whom. */
export function SendTo({ navigation, route }: ScreenProps<'SendTo'>) {
  useSendHeader('send.send_to', navigation);
  const dispatch = useDispatch();
  const { provider, from, coin, coinBalance } = usePayer(NOTHING_CHOSEN);
  const people = useKnownPeople();
  const senderName = useEnsName(from) ?? people.identities?.[from]?.name;

  const [entry, setEntry] = useState(route.params?.txMeta?.target_address ?? '');
  useFreshDraft(navigation, route.params?.txMeta, setEntry);
  const [toInputHighlighted, setToInputHighlighted] = useState(false);
  const [addToAddressBookModalVisible, setAddToAddressBookModalVisible] = useState(false);
  const [isLeaving, run] = useBusy();
  const input = useRef<TextInput>(null);
  const { recipient, isLoading, resolve } = useRecipient(entry, people);
  const suggestions = useMemo(() => findKnownPeople(people, entry), [people, entry]);
  const confusables = useConfusables(isENS(entry.trim()) ? entry.trim() : undefined);
  const toSelectedAddressReady = !!recipient?.address;
  const isFlagged = confusables.collection.length > 0 && !isContact(people, recipient?.address);

  const onTransactionDirectionSet = () =>
    run(async () => {
      const shown = recipient?.address;
      if (!shown) return;
      // The ENS name may resolve to another address by now. If so, the screen shows it and the user must confirm again.
      const latest = recipient.ensName ? await resolve() : recipient;
      if (latest?.address !== shown || !navigation.isFocused()) return;
      if (!latest.isMistyped) dispatch(addRecent(shown));
      dispatch(setRecipient(from, shown, latest.ensName, latest.name, senderName));
      track('SEND_FLOW_ADDS_RECIPIENT', { network: provider.type });
      navigation.navigate('Amount');
    });

  const save = (name: string) => {
    const address = recipient?.address;
    setAddToAddressBookModalVisible(false);
    if (!address) return;
    Engine.context.AddressBookController.set(address, name, people.network);
    setEntry(address);
  };

  const clear = useCallback(() => {
    setEntry('');
    input.current?.focus();
  }, []);
  const isRisky = losesMoney(recipient);

  return (
    <>
      <StepFrame
        testID="send-screen"
        footer={
          isRisky ? null : (
            <View testID="no-eth-message">
              <NextButton
                testID="address-book-next-button"
                text={strings('address_book.next')}
                disabled={!toSelectedAddressReady}
                busy={isLoading || isLeaving}
                onPress={onTransactionDirectionSet}
              />
            </View>
          )
        }
      >
        <View style={styles.ends}>
          <AddressFrom fromAccountAddress={from} fromAccountBalance={renderBalance(coinBalance, coin)} />
          <AddressTo
            inputRef={input}
            highlighted={toInputHighlighted}
            addressToReady={toSelectedAddressReady}
            toSelectedAddress={entry}
            toAddressName={recipient?.name}
            resolvedAddress={recipient?.address}
            onToSelectedAddressChange={setEntry}
            onScan={() => scanRecipient(navigation, provider.chainId, setEntry)}
            onClear={clear}
            onInputFocus={() => setToInputHighlighted(true)}
            onInputBlur={() => setToInputHighlighted(false)}
            onSubmit={isRisky ? undefined : onTransactionDirectionSet}
            confusableCollection={isFlagged ? confusables.collection : undefined}
            isFromAddressBook={recipient?.isFromAddressBook}
            displayExclamation={recipient?.isMistyped}
          />
          {recipient && !toSelectedAddressReady && !suggestions.length ? (
            <WarningNotice
              warningMessage={strings(
                entry.trim().startsWith('0x') ? 'transaction.address_invalid' : 'transaction.ens_not_found',
              )}
            />
          ) : null}
          {isRisky ? <LossNotice recipient={recipient} onContinue={onTransactionDirectionSet} /> : null}
          {toSelectedAddressReady && isFlagged ? <ConfusableWarning {...confusables} /> : null}
          {toSelectedAddressReady && recipient.isNew ? (
            <Pressable
              accessibilityRole="button"
              testID="add-address-button"
              onPress={() => setAddToAddressBookModalVisible(true)}
              style={styles.link}
            >
              <ThemedText link>{strings('address_book.add_this_address')}</ThemedText>
            </Pressable>
          ) : null}
          {toSelectedAddressReady && coinBalance === 0n ? (
            <NoCoinsNotice network={people.network} navigation={navigation} />
          ) : null}
        </View>
        {toSelectedAddressReady ? null : (
          <>
            {suggestions.map(person => (
              <ContactAddressRow key={person.address} {...person} onAccountPress={setEntry} />
            ))}
            <ContactAddressList inputSearch={entry} onAccountPress={setEntry} />
          </>
        )}
      </StepFrame>
      <SaveContactSheet
        isVisible={addToAddressBookModalVisible}
        onSave={save}
        onClose={() => setAddToAddressBookModalVisible(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  ends: { paddingHorizontal: space.l, gap: space.l },
  link: { alignSelf: 'center', minHeight: touchTarget, justifyContent: 'center' },
});
