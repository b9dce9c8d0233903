import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { trackSwapsEvent } from 'app/analytics/trackSwapsEvent';
import { SafeScrollScreen } from 'app/components/UI/layout/SafeScrollScreen';
import { SliderButton } from 'app/components/UI/SliderButton/SliderButton';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { SheetLink } from 'app/dapp/approvals/parts/SheetLink';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { fromTokenMinimalUnit, fromWei } from 'app/engine/numbers';
import { NATIVE_SWAPS_TOKEN_ADDRESS } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import type { Fee } from 'app/send/fees/fees';
import { space } from 'app/theme/scale';
import { alertSendFailure } from 'app/transactions/alertSendFailure';
import { Dimmed } from '../parts/Dimmed';
import { useMoney } from '../parts/money';
import { swapsStateSelector } from '../parts/swapsStateSelector';
import { useSwapsTokenBalance, type Balance } from '../parts/useSwapsTokenBalance';
import { AllowanceEditSheet } from '../sheets/AllowanceEditSheet';
import { ExplanationSheet, type Topic } from '../sheets/ExplanationSheet';
import { QuoteListSheet } from '../sheets/QuoteListSheet';
import { SwapsGasFeeSheet } from '../sheets/SwapsGasFeeSheet';
import { executeSwap } from '../trade/executeSwap';
import { missingFunds } from '../trade/missingFunds';
import { priceWarning } from '../trade/priceWarning';
import { gasOf, readApproval, type OwnLimit } from '../trade/readApproval';
import { feeParams, quoteParams, responseTime, tradeParams } from '../trade/swapEvents';
import type { Offer, Trade } from '../trade/Trade';
import { maxFeeOf, useSwapFees } from '../trade/useSwapFees';
import { BalanceAlert } from './BalanceAlert';
import { PriceAlert } from './PriceAlert';
import { QuoteAmounts } from './QuoteAmounts';
import { QuoteSummaryBox } from './QuoteSummaryBox';
import { QuoteTimer } from './QuoteTimer';
import { useCountdown } from './useCountdown';

const EVENTS = ANALYTICS_EVENT_OPTS;

export interface BestQuoteProps {
  trade: Trade;
  offer: Offer;
  /** Of the source token. */
  holding: Balance;
  ownLimit: OwnLimit;
  /** Whether the user has closed the swap. */
  hasLeft: () => boolean;
  /** The swap has been handed in, or has failed and the user was told. */
  onDone: () => void;
}

/** Shows the best quote, its warnings, and the slider that executes it. */
export function BestQuote({ trade, offer, holding, ownLimit, hasLeft, onDone }: BestQuoteProps) {
  const { quote } = offer;
  const money = useMoney();
  const swaps = useSelector(swapsStateSelector);
  const remaining = useCountdown(swaps.quotesLastFetched + 1000 * (swaps.quoteRefreshSeconds ?? 0) + 1000);
  const isFetching = swaps.isInPolling && remaining < 0;
  const [isSwiping, setSwiping] = useState(false);
  const [isSwapping, setSwapping] = useState(false);
  const approval = readApproval(swaps, ownLimit);

  const coin = useSwapsTokenBalance({ address: NATIVE_SWAPS_TOKEN_ADDRESS });
  const balances =
    holding.balance === undefined || coin.balance === undefined
      ? undefined
      : { source: holding.balance, coins: coin.balance };
  const missingFor = (fee: Fee) => balances && missingFunds(trade, balances, maxFeeOf(fee, trade, offer));
  const fees = useSwapFees(offer, gasOf(approval), fee => !missingFor(fee), isSwapping);
  // A swap under way lowers the balance, which is no reason for an alert.
  const missing = fees.fee && !isSwapping ? missingFor(fees.fee) : undefined;
  const canSwap = !!fees.fee && !!balances && !missing && !isFetching;

  const warning = priceWarning(quote.priceSlippage);
  const [acknowledged, setAcknowledged] = useState<string>();
  if (acknowledged && acknowledged !== warning?.level) setAcknowledged(undefined);
  const isBlocked = !!warning && !acknowledged && !missing;

  // A sheet about one round of quotes closes when the next round arrives.
  const [opened, setOpened] = useState<{ sheet: Topic | 'quotes' | 'allowance'; round: number }>();
  const isTimeless = opened?.sheet === 'gas' || opened?.sheet === 'updates';
  const sheet = isTimeless || opened?.round === swaps.quotesLastFetched ? opened?.sheet : undefined;
  const open = (name: NonNullable<typeof sheet>) =>
    setOpened({ sheet: name, round: swaps.quotesLastFetched });
  const close = () => setOpened(undefined);
  const closeFeeEditor = useEffectEvent(fees.editor.cancel);
  useEffect(() => closeFeeEditor(), [swaps.quotesLastFetched]);

  const about = { ...tradeParams(trade, holding.balance), ...quoteParams(trade, offer) };
  const details = { ...about, ...feeParams(offer, money), slippage: trade.slippage };
  const received = { ...details, response_time: responseTime(offer) };
  const reportQuotes = useEffectEvent(() => trackSwapsEvent(EVENTS.QUOTES_RECEIVED, received));
  useEffect(() => reportQuotes(), []);

  function viewDetails() {
    open('quotes');
    trackSwapsEvent(EVENTS.ALL_AVAILABLE_QUOTES_OPENED, received);
  }

  function editLimit() {
    open('allowance');
    trackSwapsEvent(EVENTS.EDIT_SPEND_LIMIT_OPENED, {
      ...about,
      slippage: trade.slippage,
      other_quote_selected: false,
      gas_fees: money.fiat(offer.values.ethFee),
      custom_spend_limit_set: approval?.limit !== approval?.proposed,
      custom_spend_limit_amount: fromTokenMinimalUnit(approval?.limit, trade.sourceToken.decimals),
    });
  }

  const reportFee = ({ option, legacy, total }: Fee) =>
    trackSwapsEvent(EVENTS.GAS_FEES_CHANGED, {
      speed_set: option,
      gas_mode: option ? 'Basic' : 'Advanced',
      gas_fees: legacy ? money.fiat(fromWei(total)) : '',
      chain_id: trade.chainId,
    });

  const hasSwapped = useRef(false);
  async function swap() {
    if (!fees.fee || !balances || hasSwapped.current) return;
    hasSwapped.current = true;
    setSwapping(true);
    // A slow node or a hardware wallet can take minutes. Polling stops so that no new quote or expiry appears
    // meanwhile.
    Engine.context.SwapsController.stopPolling();
    trackSwapsEvent(EVENTS.SWAP_STARTED, { ...details, other_quote_selected: false });
    const { slippage: _, ...analytics } = details;
    await executeSwap({
      trade,
      quote,
      approvals: approval?.transactions ?? [],
      hasLeft,
      fee: fees.fee.fields,
      coins: balances.coins,
      sourceAmountInFiat: money.fiat(quote.priceSlippage.sourceAmountInETH),
      analytics: {
        ...analytics,
        network_fees_USD: money.fiat(offer.values.ethFee),
        other_quote_selected: false,
      },
    }).catch(error => alertSendFailure(error, 'Swaps'));
    onDone();
  }

  return (
    <SafeScrollScreen testID="swap-quotes" scrollEnabled={!isSwiping} contentContainerStyle={styles.page}>
      {!balances && !holding.isLoading && !coin.isLoading ? (
        <AlertBanner type={AlertType.Error}>{strings('wallet.unable_to_load')}</AlertBanner>
      ) : missing ? (
        <BalanceAlert missing={missing} sourceToken={trade.sourceToken} />
      ) : warning ? (
        <PriceAlert
          {...{ warning, trade, quote }}
          isAcknowledged={!!acknowledged}
          onAcknowledge={() => setAcknowledged(warning.level)}
          explain={open}
        />
      ) : null}
      <Dimmed when={isBlocked} style={styles.quote}>
        <QuoteTimer
          remaining={swaps.isInPolling ? remaining : undefined}
          isLastRound={!swaps.pollingCyclesLeft}
          onPress={() => open('updates')}
        />
        <QuoteAmounts trade={trade} quote={quote} />
        <QuoteSummaryBox
          offer={offer}
          fees={fees}
          explain={open}
          onViewDetails={isFetching ? undefined : viewDetails}
          // A lower fee may be all that an account short of gas needs.
          onEditFee={(canSwap || missing?.isForGas) && !isSwapping ? fees.edit : undefined}
          approval={
            approval && canSwap && !isSwapping
              ? { symbol: trade.sourceToken.symbol, onEditLimit: editLimit }
              : undefined
          }
        />
        <View>
          <SliderButton
            testID="swap-slider"
            label={strings('swaps.swipe_to_swap')}
            incompleteText={
              <Sentence reset>
                {strings('swaps.swipe_to')}
                <Bold>{strings('swaps.swap')}</Bold>
              </Sentence>
            }
            completeText={strings('swaps.completed_swap')}
            subject={`${quote.aggregator} ${quote.destinationAmount}`}
            disabled={!isSwapping && (!canSwap || isBlocked || fees.fading.isAnimating)}
            onSwipeChange={setSwiping}
            onComplete={() => void swap()}
          />
          <SheetLink
            text={strings('swaps.terms_of_service')}
            onPress={() => openWebPage(AppDefaults.URLS.TERMS_AND_CONDITIONS)}
          />
        </View>
      </Dimmed>
      <ExplanationSheet
        topic={sheet === 'quotes' || sheet === 'allowance' ? undefined : sheet}
        fee={quote.fee}
        dismiss={close}
      />
      <QuoteListSheet isVisible={sheet === 'quotes'} toggleModal={close} trade={trade} offer={offer} />
      <SwapsGasFeeSheet fees={fees} onSave={reportFee} />
      {approval ? (
        <AllowanceEditSheet
          isVisible={sheet === 'allowance'}
          dismiss={close}
          trade={trade}
          approval={approval}
        />
      ) : null}
    </SafeScrollScreen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space.m, paddingHorizontal: space.l, paddingTop: space.s },
  quote: { flexGrow: 1, gap: space.l },
});
