import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AccountList } from 'app/accounts/AccountList';
import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { EventTracking } from 'app/analytics/EventTracking';
import { useBusy } from 'app/components/hooks/useBusy';
import { CustomNonce } from 'app/components/UI/feeSummary/CustomNonce';
import { CustomNonceModal } from 'app/components/UI/feeSummary/CustomNonceModal';
import { trackLater } from 'app/components/UI/headers/headerControls';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { isValidAddress, toChecksumAddress } from 'app/engine/addresses';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { getAddressAccountType, isQRHardwareAccount } from 'app/engine/keyrings';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { setNonce, setTransactionObject, type TransactionState } from 'app/store/slices/transaction';
import { space } from 'app/theme/scale';
import { toBigInt } from 'kit/units/toBigInt';
import type { KeyboardScrollView } from 'platform/keyboard';
import { FeeSummary } from '../fees/FeeSummary';
import { GasEditor } from '../fees/GasEditor';
import { useFees } from '../fees/useFees';
import { AddressFrom } from '../recipient/AddressFrom';
import { NextButton, StepFrame } from '../StepFrame';
import { readTransfer } from '../transfer/readTransfer';
import { renderBalance } from '../transfer/renderAmount';
import { nodeUnreachable, validateAmount } from '../transfer/validateAmount';
import { usePayer } from '../usePayer';
import { useSendHeader } from '../useSendHeader';
import { HexData } from './HexData';
import { PaidAddress } from './PaidAddress';
import { prepareToLeave } from './prepareToLeave';
import { sendDraft } from './sendDraft';
import { SentAmount } from './SentAmount';
import { ShortfallNotice } from './ShortfallNotice';
import { useCustomNonce } from './useCustomNonce';

const { SEND_TRANSACTION_STARTED, SEND_TRANSACTION_COMPLETED } = EventTracking.ANALYTICS_EVENTS;

const DOUBLE_TAP_TIME = 500;

interface ConfirmProps extends Pick<ScreenProps, 'navigation'> {
  /** Set when another screen embeds this one and provides the header. */
  isEmbedded?: boolean;
}

/** The last step of sending. Recipient and amount are read back from the transaction that will be signed. */
export function Confirm({ navigation, isEmbedded }: ConfirmProps) {
  useSendHeader('send.confirm', isEmbedded ? undefined : navigation);
  const dispatch = useDispatch();
  const showHexData = useSelector(({ settings }: RootState) => settings.showHexData);
  const stored = useSelector((state: RootState) => state.transaction);
  // A snapshot of the draft from the press on "Send", since the store is reset while the screen is still sliding away.
  const [sent, setSent] = useState<TransactionState>();
  const transactionConfirmed = !!sent;
  const draft = sent ?? stored;
  const { provider, accounts, from, coin, asset, coinBalance, balance, isBalanceLoading, isCutOff } =
    usePayer(draft);
  // The last balance may be old, and asking for it again also shows whether the node answers.
  useEffect(() => void Engine.context.AccountTrackerController.refresh().catch(AppLogger.log), []);
  const awaitsNode = isCutOff && !sent;
  const transfer = readTransfer(asset, draft.transaction);
  const transaction = transfer && draft.transaction;

  const fees = useFees({
    // Without the node the gas would be a guess. It is estimated anew when the node is back.
    transaction: awaitsNode ? undefined : transaction,
    asset,
    stopUpdateGas: transactionConfirmed,
    check: ({ total }) =>
      sent || isBalanceLoading
        ? undefined
        : validateAmount({
            asset,
            transaction: { ...transaction, from },
            total,
            accounts,
            tokenBalance: balance,
            ticker: provider.ticker,
          }),
  });
  const { fee } = fees;
  const gasSelected = fee ? fees.option : 'medium';
  const invalid = isValidAddress(draft.transactionTo)
    ? 'transaction.invalid_amount'
    : 'transaction.invalid_address';
  const obstacle = awaitsNode ? nodeUnreachable() : fees.problem;
  const problem = transfer ? obstacle : { message: strings(invalid), over: false };
  const hasCustomNonce = useCustomNonce(from);
  const nonce = hasCustomNonce && draft.nonce !== undefined ? Number(draft.nonce) : undefined;
  // Unless the user has changed it, the wallet finds the next nonce when it signs.
  const ownNonce = nonce === draft.proposedNonce ? undefined : nonce;

  const [sheet, setSheet] = useState<'accounts' | 'nonce'>();
  const closeSheet = () => setSheet(undefined);
  const scroll = useRef<ComponentRef<typeof KeyboardScrollView>>(null);
  useEffect(() => {
    if (problem?.message) scroll.current?.scrollToEnd();
  }, [problem?.message]);

  const gasParams = {
    active_currency: { value: asset.symbol, anonymous: true },
    gas_estimate_type: fees.market.gasEstimateType,
    network_name: provider.type,
  };
  const sendParams = () => {
    try {
      return {
        ...gasParams,
        account_type: getAddressAccountType(from),
        chain_id: provider.chainId,
        gas_mode: gasSelected ? 'Basic' : 'Advanced',
        speed_set: gasSelected,
      };
    } catch {
      return {};
    }
  };
  const [startParams] = useState(sendParams);
  useEffect(() => EventTracking.trackEvent(SEND_TRANSACTION_STARTED, startParams), [startParams]);

  const choosePayer = (address: string) => {
    Engine.context.PreferencesController.setSelectedAddress(address);
    const payer = toChecksumAddress(address);
    const transactionFromName = Engine.context.PreferencesController.state.identities[payer]?.name;
    dispatch(setTransactionObject({ from: payer, transactionFromName }));
    closeSheet();
  };

  const editFee = () => {
    fees.edit();
    if (fee?.legacy) trackLater(ANALYTICS_EVENT_OPTS.SEND_FLOW_ADJUSTS_TRANSACTION_FEE);
  };

  // "Send" appears where "Next" was, so it is disabled briefly to keep a double tap from sending.
  const [isSeen, setSeen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(true), DOUBLE_TAP_TIME);
    return () => clearTimeout(timer);
  }, []);
  const canSend = isSeen && !!fee && !problem && !isBalanceLoading && !fees.fading.isAnimating;
  const [, once] = useBusy();
  const onNext = () =>
    once(async () => {
      if (!canSend || transactionConfirmed) return;
      setSent(draft);
      const leave = prepareToLeave(navigation, draft);
      if (!(await sendDraft(draft, { ...fee.fields, from, nonce: ownNonce }))) return setSent(undefined);
      EventTracking.trackEvent(SEND_TRANSACTION_COMPLETED, sendParams());
      leave();
    });

  return (
    <>
      <StepFrame
        testID="txn-confirm-screen"
        scrollRef={scroll}
        footer={
          <NextButton
            testID="txn-confirm-send-button"
            text={strings(
              isQRHardwareAccount(from) ? 'transaction.confirm_with_qr_hardware' : 'transaction.send',
            )}
            disabled={!canSend}
            busy={transactionConfirmed}
            onPress={onNext}
          />
        }
      >
        <View style={[styles.content, sent && styles.untouchable]}>
          <AddressFrom
            fromAccountAddress={from}
            fromAccountBalance={
              asset.tokenId
                ? renderBalance(coinBalance, coin)
                : isBalanceLoading
                  ? undefined
                  : renderBalance(balance, asset)
            }
            onPressIcon={draft.paymentRequest ? () => setSheet('accounts') : undefined}
          />
          {transfer ? (
            <>
              <PaidAddress address={transfer.recipient} draft={draft} />
              <SentAmount asset={asset} amount={transfer.amount} />
              {awaitsNode ? null : <FeeSummary fees={fees} noMargin onEdit={editFee} />}
              {hasCustomNonce ? <CustomNonce nonce={nonce} onNonceEdit={() => setSheet('nonce')} /> : null}
            </>
          ) : null}
          {problem ? <ShortfallNotice {...problem} navigation={navigation} /> : null}
          {gasSelected === 'low' ? (
            <WarningNotice warningMessage={strings('edit_gas_fee_eip1559.low_fee_warning')} />
          ) : null}
          {showHexData ? <HexData data={draft.transaction.data} /> : null}
        </View>
      </StepFrame>
      <BottomSheet isVisible={fees.isEditing} onClose={fees.editor.cancel}>
        <GasEditor fees={fees} view="SendTo (Confirm)" analyticsParams={gasParams} />
      </BottomSheet>
      <CustomNonceModal
        isVisible={sheet === 'nonce'}
        proposedNonce={draft.proposedNonce}
        nonceValue={nonce}
        save={chosen => dispatch(setNonce(chosen))}
        close={closeSheet}
      />
      <AccountList
        isVisible={sheet === 'accounts'}
        onClose={closeSheet}
        selectedAddress={from}
        onAccountChange={choosePayer}
        getBalanceError={held =>
          toBigInt(held) < (fee?.total ?? toBigInt(transaction?.value))
            ? strings('transaction.insufficient')
            : undefined
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.l, gap: space.l },
  untouchable: { pointerEvents: 'none' },
});
