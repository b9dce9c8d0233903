import { StackActions } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View, type TextInput } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { createSelector } from 'reselect';
import { openScannedLink } from 'app/access/scanner/openScannedLink';
import { UNKNOWN_FIGURE } from 'app/accounts/holdingOf';
import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { EventTracking } from 'app/analytics/EventTracking';
import { useBusy } from 'app/components/hooks/useBusy';
import { useEnsName } from 'app/components/hooks/useEnsName';
import { trackLater } from 'app/components/UI/headers/headerControls';
import { ErrorMessage } from 'app/components/UI/status/ErrorMessage';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { isENS } from 'app/engine/addresses';
import { allowedToBuy } from 'app/engine/allowedToBuy';
import { Engine } from 'app/engine/Engine';
import { renderFromWei, toBN } from 'app/engine/numbers';
import { getEther, getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { RouteConstants } from 'app/navigation/RouteConstants';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { addRecent } from 'app/store/slices/recents';
import { newAssetTransaction, setRecipient } from 'app/store/slices/transaction';
import { space, touchTarget } from 'app/theme/scale';
import { fontStyles } from 'app/theme/theme';
import { alert } from 'platform/alert';
import { NextButton, StepFrame } from '../StepFrame';
import { useSendHeader } from '../useSendHeader';
import { AddressFrom } from './AddressFrom';
import { AddressTo } from './AddressTo';
import { ConfusableWarning } from './ConfusableWarning';
import { ContactAddressList } from './ContactAddressList';
import { ContactAddressRow } from './ContactAddressRow';
import { findKnownPeople, getScannedRecipient, isContact, isPaymentRequest } from './resolveRecipient';
import { SaveContactSheet } from './SaveContactSheet';
import { useConfusables } from './useConfusables';
import { useKnownPeople } from './useKnownPeople';
import { useRecipient } from './useRecipient';

const newCoinTransaction = () =>
  newAssetTransaction(getEther(Engine.context.NetworkController.state.provider.ticker));

/** The first step of sending: to whom. */
export function SendTo({ navigation, route }: ScreenProps<'SendTo'>) {
  useSendHeader('send.send_to', navigation);
  const dispatch = useDispatch();
  const { accounts, selectedAddress, provider } = useSelector(selectSender);
  const people = useKnownPeople();
  const senderName = useEnsName(selectedAddress) ?? people.identities?.[selectedAddress]?.name;
  const { network } = people;
  const ticker = getTicker(provider.ticker);
  const balance = accounts[selectedAddress]?.balance;
  const balanceIsZero = balance !== undefined && toBN(balance) === 0n;

  const txMeta = route.params?.txMeta;
  const [entry, setEntry] = useState(txMeta?.target_address ?? '');
  const [toInputHighlighted, setToInputHighlighted] = useState(false);
  const [addToAddressBookModalVisible, setAddToAddressBookModalVisible] = useState(false);
  const [isLeaving, run] = useBusy();
  const input = useRef<TextInput>(null);
  const { recipient, isLoading, resolve } = useRecipient(entry, people);
  const suggestions = useMemo(() => findKnownPeople(people, entry), [people, entry]);
  const confusables = useConfusables(isENS(entry.trim()) ? entry.trim() : undefined);
  const toSelectedAddressReady = !!recipient?.address;
  const isFlagged = confusables.collection.length > 0 && !isContact(people, recipient?.address);

  // A payment link asks for the coin, whatever was to be sent before.
  useEffect(() => {
    if (!txMeta?.target_address) return;
    dispatch(newCoinTransaction());
    setEntry(txMeta.target_address);
  }, [txMeta, dispatch]);

  // An asset, its amount and the address behind a name mean something else on another network.
  const draftChainId = useRef(provider.chainId);
  useEffect(() => {
    if (draftChainId.current === provider.chainId) return;
    draftChainId.current = provider.chainId;
    dispatch(newCoinTransaction());
    const { key: target, index } = navigation.getState();
    if (index > 0) navigation.dispatch({ ...StackActions.popToTop(), target });
  }, [provider.chainId, dispatch, navigation]);

  const onTransactionDirectionSet = () =>
    run(async () => {
      const shown = recipient?.address;
      if (!shown) return;
      // The ENS name may resolve to another address by now. If so, the screen shows it and the user must confirm again.
      const latest = recipient.ensName ? await resolve() : recipient;
      if (latest?.address !== shown || !navigation.isFocused()) return;
      if (!latest.isMistyped) dispatch(addRecent(shown));
      dispatch(setRecipient(selectedAddress, shown, latest.ensName, latest.name, senderName));
      trackLater(ANALYTICS_EVENT_OPTS.SEND_FLOW_ADDS_RECIPIENT, () => ({ network: provider.type }));
      navigation.navigate('Amount');
    });

  const scan = () =>
    navigation.navigate('QRScanner', {
      onScanSuccess: (result, text = '') => {
        const scanned = getScannedRecipient(result);
        if (isPaymentRequest(result, provider.chainId)) openScannedLink(text);
        else if (scanned) setEntry(scanned);
        else
          alert(strings('qr_scanner.invalid_qr_code_title'), strings('qr_scanner.invalid_qr_code_message'));
      },
    });

  const save = (name: string) => {
    const address = recipient?.address;
    setAddToAddressBookModalVisible(false);
    if (!address) return;
    Engine.context.AddressBookController.set(address, name, network);
    setEntry(address);
  };

  const buy = () => {
    navigation.navigate(RouteConstants.FIAT_ON_RAMP_AGGREGATOR.ID);
    EventTracking.trackEvent(EventTracking.ANALYTICS_EVENTS.BUY_BUTTON_CLICKED, {
      button_location: 'Send Flow warning',
      button_copy: 'Buy Native Token',
      chain_id_destination: provider.chainId,
    });
  };

  const clear = useCallback(() => {
    setEntry('');
    input.current?.focus();
  }, []);
  const isDeadEnd = !!(recipient?.isTokenContract || recipient?.isZeroAddress || recipient?.isMistyped);

  return (
    <>
      <StepFrame
        testID="send-screen"
        footer={
          isDeadEnd ? null : (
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
          <AddressFrom
            fromAccountAddress={selectedAddress}
            fromAccountBalance={`${balance ? renderFromWei(balance) : UNKNOWN_FIGURE} ${ticker}`}
          />
          <AddressTo
            inputRef={input}
            highlighted={toInputHighlighted}
            addressToReady={toSelectedAddressReady}
            toSelectedAddress={entry}
            toAddressName={recipient?.name}
            resolvedAddress={recipient?.address}
            onToSelectedAddressChange={setEntry}
            onScan={scan}
            onClear={clear}
            onInputFocus={() => setToInputHighlighted(true)}
            onInputBlur={() => setToInputHighlighted(false)}
            onSubmit={isDeadEnd ? undefined : onTransactionDirectionSet}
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
          {isDeadEnd ? (
            <View testID="address-error">
              <ErrorMessage
                errorMessage={
                  recipient?.isMistyped ? (
                    strings('transaction.mistyped_address')
                  ) : recipient?.isZeroAddress ? (
                    strings('transaction.zero_address_warning')
                  ) : (
                    <TokenContractWarning />
                  )
                }
                errorContinue
                onContinue={onTransactionDirectionSet}
              />
            </View>
          ) : null}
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
          {toSelectedAddressReady && balanceIsZero ? (
            <WarningNotice
              warningMessage={
                <>
                  {strings('transaction.not_enough_for_gas', { ticker })}
                  {allowedToBuy(network) ? (
                    <ThemedText bold underline onPress={buy}>
                      {` ${strings('fiat_on_ramp.buy', { ticker })}`}
                    </ThemedText>
                  ) : null}
                </>
              }
            />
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

const selectSender = createSelector(
  (state: RootState) => state.engine.backgroundState.AccountTrackerController.accounts,
  selectedAddressSelector,
  (state: RootState) => state.engine.backgroundState.NetworkController.provider,
  (accounts, selectedAddress, provider) => ({ accounts, selectedAddress, provider }),
);

const TokenContractWarning = () => (
  <>
    {strings('transaction.tokenContractAddressWarning_1')}
    <Text style={fontStyles.bold}>{strings('transaction.tokenContractAddressWarning_2')}</Text>
    {strings('transaction.tokenContractAddressWarning_3')}
  </>
);

const styles = StyleSheet.create({
  ends: { paddingHorizontal: space.l, gap: space.l },
  link: { alignSelf: 'center', minHeight: touchTarget, justifyContent: 'center' },
});
