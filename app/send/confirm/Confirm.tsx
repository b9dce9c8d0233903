import type { EventArg } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AccountList } from 'app/accounts/AccountList';
import { track } from 'app/analytics/track';
import { useBusy } from 'app/components/hooks/useBusy';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { isQRHardwareAccount } from 'app/engine/keyrings';
import { FeeSummary } from 'app/fees/FeeSummary';
import { GasEditor } from 'app/fees/GasEditor';
import { CustomNonce } from 'app/fees/summary/CustomNonce';
import { CustomNonceModal } from 'app/fees/summary/CustomNonceModal';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { setNonce } from 'app/store/slices/transaction';
import { space } from 'app/theme/scale';
import { toBigInt } from 'kit/units/toBigInt';
import type { KeyboardScrollView } from 'platform/keyboard';
import { AddressFrom } from '../recipient/AddressFrom';
import { NextButton, StepFrame } from '../StepFrame';
import { renderBalance } from '../transfer/renderAmount';
import { choosePayer } from '../usePayer';
import { useSendHeader } from '../useSendHeader';
import { HexData } from './HexData';
import { PaidAddress } from './PaidAddress';
import { prepareToLeave } from './prepareToLeave';
import { SentAmount } from './SentAmount';
import { ShortfallNotice } from './ShortfallNotice';
import { usePayment } from './usePayment';
import { useSendReports } from './useSendReports';

const DOUBLE_TAP_TIME = 500;

interface ConfirmProps extends Pick<ScreenProps, 'navigation'> {
  /** Set when another screen embeds this one and provides the header. It hears when a sending begins and when it has failed. */
  onSending?: (isSending: boolean) => void;
}

/** The last step of sending. Recipient and amount are read back from the transaction that will be signed. */
export function Confirm({ navigation, onSending }: ConfirmProps) {
  useSendHeader('send.confirm', onSending ? undefined : navigation);
  const dispatch = useDispatch();
  const showHexData = useSelector(({ settings }: RootState) => settings.showHexData);
  const payment = usePayment();
  const { draft, transfer, fees, nonce, problem, isSent } = payment;
  const { from, coin, asset, coinBalance, balance, isBalanceLoading } = payment.payer;
  const { gasParams, reportSent } = useSendReports(payment);

  const [sheet, setSheet] = useState<'accounts' | 'nonce'>();
  const closeSheet = () => setSheet(undefined);
  const scroll = useRef<ComponentRef<typeof KeyboardScrollView>>(null);
  useEffect(() => {
    if (problem?.message) scroll.current?.scrollToEnd();
  }, [problem?.message]);

  const editFee = () => {
    fees.edit();
    if (fees.fee?.legacy) track('SEND_FLOW_ADJUSTS_TRANSACTION_FEE');
  };

  // "Send" appears where "Next" was, so it is disabled briefly to keep a double tap from sending.
  const [isSeen, setSeen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(true), DOUBLE_TAP_TIME);
    return () => clearTimeout(timer);
  }, []);
  const canSend = isSeen && payment.isReady;
  const leave = useRef<() => void>(undefined);
  const [, once] = useBusy();
  const onNext = () =>
    once(async () => {
      if (!canSend) return;
      leave.current = prepareToLeave(navigation, draft);
      onSending?.(true);
      if (!(await payment.send())) return onSending?.(false);
      reportSent();
      leave.current?.();
    });

  // Whoever steps back meanwhile takes the payment back. From one that is signed no way leads to its amount, only out.
  const onLeave = useEffectEvent((event: EventArg<'beforeRemove', true, { action: { type: string } }>) => {
    const { current: goOut } = leave;
    if (!goOut || payment.takeBack() || !/^(POP|GO_BACK)$/.test(event.data.action.type)) return;
    leave.current = undefined;
    event.preventDefault();
    goOut();
  });
  useEffect(() => navigation.addListener('beforeRemove', event => onLeave(event)), [navigation]);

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
            busy={isSent}
            onPress={onNext}
          />
        }
      >
        <View style={[styles.content, isSent && styles.untouchable]}>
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
              {payment.awaitsNode ? null : <FeeSummary fees={fees} noMargin onEdit={editFee} />}
              {nonce.isOn ? <CustomNonce nonce={nonce.shown} onNonceEdit={() => setSheet('nonce')} /> : null}
            </>
          ) : null}
          {problem ? <ShortfallNotice {...problem} navigation={navigation} /> : null}
          {fees.fee?.option === 'low' ? (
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
        nonceValue={nonce.shown}
        save={chosen => dispatch(setNonce(chosen))}
        close={closeSheet}
      />
      <AccountList
        isVisible={sheet === 'accounts'}
        onClose={closeSheet}
        selectedAddress={from}
        onAccountChange={address => {
          choosePayer(address);
          closeSheet();
        }}
        getBalanceError={held =>
          toBigInt(held) < payment.cost ? strings('transaction.insufficient') : undefined
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.l, gap: space.l },
  untouchable: { pointerEvents: 'none' },
});
