import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View, type TextInput } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { useBusy } from 'app/components/hooks/useBusy';
import { trackLater } from 'app/components/UI/headers/headerControls';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ErrorMessage } from 'app/components/UI/status/ErrorMessage';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { Engine } from 'app/engine/Engine';
import { isMainnetByChainId } from 'app/engine/networks';
import { fromTokenMinimalUnit, getCurrencySymbol } from 'app/engine/numbers';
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
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { CollectibleCard } from '../CollectibleCard';
import { useFees } from '../fees/useFees';
import { usePrimaryCurrency } from '../fees/usePrimaryCurrency';
import { NextButton, StepFrame } from '../StepFrame';
import { buildTransfer } from '../transfer/buildTransfer';
import { decimalsOf } from '../transfer/decimalsOf';
import { renderAmount, renderBalance, symbolOf } from '../transfer/renderAmount';
import { usePayer } from '../usePayer';
import { usePrices } from '../usePrices';
import { useSendHeader } from '../useSendHeader';
import { maxEntry, renderWorth, switchUnit, unitsOf, type AmountEntry } from './amountEntry';
import { AmountField } from './AmountField';
import { AssetPicker } from './AssetPicker';

interface AmountProps extends Pick<ScreenProps, 'navigation'> {
  /** Set by a screen that embeds this one: its own draft, and a callback that replaces going to the confirmation. */
  transaction?: TransactionState;
  onConfirm?: () => void;
}

/** The second step of sending: what, and how much of it. */
export function Amount({ navigation, transaction, onConfirm }: AmountProps) {
  useSendHeader('send.amount', onConfirm ? undefined : navigation);
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const stored = useSelector((state: RootState) => state.transaction);
  const draft = transaction ?? stored;
  const to = draft.transactionTo;
  const { provider, from, coin, asset, coinBalance, balance, isBalanceLoading, isCutOff } = usePayer(draft);
  const priceOf = usePrices();
  const priceFor = (one: AssetRecord) => (isMainnetByChainId(provider.chainId) ? priceOf(one) : undefined);
  const price = priceFor(asset);

  // When the native coin is sent, the fee of a plain transfer is subtracted from the available amount.
  const estimatedTotalGas = useFees({ transaction: { from, to }, onlyGas: true }).fee?.total;
  const isReady = estimatedTotalGas !== undefined && !isBalanceLoading;
  const available = (balance ?? 0n) - (asset.isETH ? (estimatedTotalGas ?? 0n) : 0n);

  // The unit is fixed before anything is typed, so that a price that loads later cannot reinterpret the input as fiat.
  const prefersFiat = usePrimaryCurrency() !== 'ETH';
  const emptyEntry = (one: AssetRecord): AmountEntry => ({
    text: '',
    inFiat: prefersFiat && !!priceFor(one),
  });
  const [entry, setEntry] = useState(() =>
    draft.readableValue ? { text: draft.readableValue, inFiat: false } : emptyEntry(asset),
  );
  if (entry.inFiat && !price) setEntry({ text: '', inFiat: false });
  const units = unitsOf(entry, asset, price);

  const [amountError, setAmountError] = useState<string>();
  const [assetsModalVisible, setAssetsModalVisible] = useState(false);
  const [isChecking, run] = useBusy();
  const input = useRef<TextInput>(null);
  useEffect(() => afterInteractions(() => input.current?.focus()), []);

  const onInputChange = (next: AmountEntry) => {
    setEntry(next);
    setAmountError(undefined);
  };
  const pick = (picked: AssetRecord) => {
    setAssetsModalVisible(false);
    dispatch(setSelectedAsset(picked));
    dispatch(setTransactionObject({ readableValue: '' }));
    onInputChange(emptyEntry(picked));
    setTimeout(() => input.current?.focus(), 500);
  };

  const validateAmount = async (): Promise<string | undefined> => {
    if (!asset.tokenId) {
      if (units === undefined) return 'transaction.invalid_amount';
      if (balance === undefined) return 'wallet.unable_to_load';
      return units > available ? 'transaction.insufficient' : undefined;
    }
    const { CollectiblesController } = Engine.context;
    const isOwner = await CollectiblesController.isCollectibleOwner(
      from,
      asset.address!,
      asset.tokenId,
    ).catch(() => false);
    return isOwner ? undefined : 'transaction.invalid_collectible_ownership';
  };

  const error = amountError ?? (isCutOff ? 'wallet.network_unreachable' : undefined);
  const transfer = buildTransfer({ asset, from, to, amount: units });
  const onNext = () =>
    run(async () => {
      if (!isReady || !transfer) return;
      const found = await validateAmount();
      if (!navigation.isFocused()) return;
      setAmountError(found);
      Keyboard.dismiss();
      if (found) return;
      dispatch(prepareTransaction({ ...draft.transaction, data: undefined, from, ...transfer }));
      dispatch(setSelectedAsset(asset));
      if (draft.readableValue || asset.erc20)
        dispatch(setTransactionObject({ readableValue: fromTokenMinimalUnit(units, decimalsOf(asset)) }));
      trackLater(ANALYTICS_EVENT_OPTS.SEND_FLOW_ADDS_AMOUNT, () => ({ network: provider.type }));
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
            <Pressable
              accessibilityRole="button"
              testID="asset-button"
              disabled={draft.paymentRequest || isChecking}
              onPress={() => setAssetsModalVisible(true)}
              style={[styles.pill, { backgroundColor: colors.primary.default }]}
            >
              <Text
                numberOfLines={1}
                style={[typography.smallBold, styles.shrink, { color: colors.primary.inverse }]}
              >
                {asset.tokenId ? asset.symbol || strings('wallet.collectible') : symbolOf(asset)}
              </Text>
              {draft.paymentRequest ? null : (
                <Icon name="caret-down" size={16} color={colors.primary.inverse} />
              )}
            </Pressable>
            <View style={styles.side}>
              {asset.tokenId ? null : (
                <Pressable
                  accessibilityRole="button"
                  testID="use-max-button"
                  disabled={!isReady}
                  onPress={() => onInputChange(maxEntry(available, asset, entry.inFiat ? price : undefined))}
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
            <AmountField
              inputRef={input}
              text={entry.text}
              currencySymbol={price && entry.inFiat ? getCurrencySymbol(price.currency) : undefined}
              conversion={
                price &&
                (entry.inFiat ? renderAmount(units ?? 0n, asset) : renderWorth(units ?? 0n, asset, price))
              }
              balance={isBalanceLoading ? '' : renderBalance(balance, asset)}
              onChange={text => onInputChange({ text: text.replace(/\s/g, ''), inFiat: entry.inFiat })}
              onSwitch={() => price && onInputChange(switchUnit(entry, asset, price))}
              onSubmit={onNext}
            />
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
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    maxWidth: '45%',
    minHeight: touchTarget,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
  },
  shrink: { flexShrink: 1 },
  max: { minHeight: touchTarget, justifyContent: 'center', paddingLeft: space.s },
  dimmed: { opacity: 0.4 },
});
