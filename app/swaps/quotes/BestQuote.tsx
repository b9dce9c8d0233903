import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SliderButton } from 'app/components/UI/buttons/SliderButton';
import { SafeScrollScreen } from 'app/components/UI/layout/SafeScrollScreen';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { AppDefaults } from 'app/engine/AppDefaults';
import { strings } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import { space } from 'app/theme/scale';
import { Dimmed } from '../parts/Dimmed';
import { swapsStateSelector } from '../parts/swapsStateSelector';
import { AllowanceEditSheet } from '../sheets/AllowanceEditSheet';
import { ExplanationSheet } from '../sheets/ExplanationSheet';
import { QuoteListSheet } from '../sheets/QuoteListSheet';
import { SwapsGasFeeSheet } from '../sheets/SwapsGasFeeSheet';
import { priceWarning } from '../trade/priceWarning';
import { BalanceAlert } from './BalanceAlert';
import { PriceAlert } from './PriceAlert';
import { QuoteAmounts } from './QuoteAmounts';
import { QuoteSummaryBox } from './QuoteSummaryBox';
import { QuoteTimer } from './QuoteTimer';
import { useCountdown } from './useCountdown';
import { useQuoteReports } from './useQuoteReports';
import { useQuoteSheet } from './useQuoteSheet';
import { useSwap, type SwapPlan } from './useSwap';

/** Shows the best quote, its warnings, and the slider that executes it. */
export function BestQuote(plan: SwapPlan) {
  const { trade, offer, holding } = plan;
  const { quote } = offer;
  const swaps = useSelector(swapsStateSelector);
  const remaining = useCountdown(swaps.quotesLastFetched + 1000 * (swaps.quoteRefreshSeconds ?? 0) + 1000);
  const isFetching = swaps.isInPolling && remaining < 0;
  const { approval, fees, missing, isAffordable, isBalanceUnknown, isSwapping, swap } = useSwap(plan);
  const canSwap = isAffordable && !isFetching;
  const reports = useQuoteReports(trade, offer, holding.balance);
  const { sheet, open, close } = useQuoteSheet(swaps.quotesLastFetched);
  const [isSwiping, setSwiping] = useState(false);

  const warning = priceWarning(quote.priceSlippage);
  const [acknowledged, setAcknowledged] = useState<string>();
  if (acknowledged && acknowledged !== warning?.level) setAcknowledged(undefined);
  const isBlocked = !!warning && !acknowledged && !missing;

  function viewDetails() {
    open('quotes');
    reports.quotesOpened();
  }

  function editLimit() {
    open('allowance');
    reports.limitOpened(approval);
  }

  return (
    <SafeScrollScreen testID="swap-quotes" scrollEnabled={!isSwiping} contentContainerStyle={styles.page}>
      {isBalanceUnknown ? (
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
            subject={`${quote.aggregator} ${quote.destinationAmount} ${offer.values.maxEthFee}`}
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
      <SwapsGasFeeSheet fees={fees} onSave={reports.feeChanged} />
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
