import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View, type TextInput } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { useBusy } from 'app/components/hooks/useBusy';
import { ErrorMessage } from 'app/components/UI/status/ErrorMessage';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { fromTokenMinimalUnit } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import {
  prepareTransaction,
  setSelectedAsset,
  setTransactionObject,
  type AssetRecord,
  type TransactionState,
} from 'app/store/slices/transaction';
import { space, touchTarget } from 'app/theme/scale';
import { CollectibleCard } from '../CollectibleCard';
import { NextButton, StepFrame } from '../StepFrame';
import { decimalsOf } from '../transfer/decimalsOf';
import { useSendHeader } from '../useSendHeader';
import { AmountField } from './AmountField';
import { AssetButton } from './AssetButton';
import { AssetPicker } from './AssetPicker';
import { useAmountToSend } from './useAmountToSend';

interface AmountProps extends Pick<ScreenProps, 'navigation'> {
  /** Set by a screen that embeds this one: its own draft, and a callback that replaces going to the confirmation. */
  transaction?: TransactionState;
  onConfirm?: () => void;
}

/** The second step of sending: what, and how much of it. */
export function Amount({ navigation, transaction, onConfirm }: AmountProps) {
  useSendHeader('send.amount', onConfirm ? undefined : navigation);
  const dispatch = useDispatch();
  const stored = useSelector((state: RootState) => state.transaction);
  const draft = transaction ?? stored;
  const { payer, field, units, transfer, isReady, ...amount } = useAmountToSend(draft);
  const { provider, from, coin, asset, coinBalance, isCutOff } = payer;
  const error = amount.fault ?? (isCutOff ? 'wallet.network_unreachable' : undefined);

  const [assetsModalVisible, setAssetsModalVisible] = useState(false);
  const [isChecking, run] = useBusy();
  const input = useRef<TextInput>(null);
  useEffect(() => afterInteractions(() => input.current?.focus()), []);

  const pick = (picked: AssetRecord) => {
    setAssetsModalVisible(false);
    dispatch(setSelectedAsset(picked));
    dispatch(setTransactionObject({ readableValue: '' }));
    amount.startOver(picked);
    setTimeout(() => input.current?.focus(), 500);
  };

  const onNext = () =>
    run(async () => {
      if (!isReady || !transfer) return;
      const found = await amount.findFault();
      if (!navigation.isFocused()) return;
      amount.setFault(found);
      Keyboard.dismiss();
      if (found) return;
      dispatch(prepareTransaction({ ...draft.transaction, data: undefined, from, ...transfer }));
      dispatch(setSelectedAsset(asset));
      if (draft.readableValue || asset.erc20)
        dispatch(setTransactionObject({ readableValue: fromTokenMinimalUnit(units, decimalsOf(asset)) }));
      track('SEND_FLOW_ADDS_AMOUNT', { network: provider.type });
      if (onConfirm) onConfirm();
      else navigation.navigate('Confirm');
    });

  return (
    <>
      <StepFrame
        testID="amount-screen"
        footer={
          <>
            <NextButton
              testID="txn-amount-next-button"
              text={strings('transaction.next')}
              disabled={!isReady || !transfer}
              busy={isChecking}
              onPress={onNext}
            />
            {isReady || isCutOff ? null : (
              <ThemedText small centered link>
                Loading,waiting...
              </ThemedText>
            )}
          </>
        }
      >
        <View style={styles.content}>
          <View style={styles.row}>
            <View style={styles.side} />
            <AssetButton
              asset={asset}
              isFixed={draft.paymentRequest}
              disabled={isChecking}
              onPress={() => setAssetsModalVisible(true)}
            />
            <View style={styles.side}>
              {asset.tokenId ? null : (
                <Pressable
                  accessibilityRole="button"
                  testID="use-max-button"
                  disabled={!isReady}
                  onPress={amount.takeAll}
                  style={[styles.max, !isReady && styles.dimmed]}
                >
                  <ThemedText link bold upper right>
                    {strings('transaction.use_max')}
                  </ThemedText>
                </Pressable>
              )}
            </View>
          </View>
          {asset.tokenId ? (
            <CollectibleCard collectible={asset} />
          ) : (
            <AmountField {...field} inputRef={input} onSubmit={onNext} />
          )}
          {error ? (
            <View testID="amount-error" accessibilityLiveRegion="polite">
              <ErrorMessage errorMessage={strings(error)} />
            </View>
          ) : null}
        </View>
      </StepFrame>
      <AssetPicker
        isVisible={assetsModalVisible}
        coin={coin}
        coinBalance={coinBalance}
        onPick={pick}
        onClose={() => setAssetsModalVisible(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.l, gap: space.xl },
  row: { flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'flex-end' },
  max: { minHeight: touchTarget, justifyContent: 'center', paddingLeft: space.s },
  dimmed: { opacity: 0.4 },
});
