import { AlertType } from 'app/components/UI/status/AlertBanner';
import { Sentence } from 'app/components/UI/text/Sentence';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import type { Quote } from 'kit/swaps/Quote';
import { AcknowledgeAlert } from '../parts/AcknowledgeAlert';
import { inBrackets, renderTokens, useMoney } from '../parts/money';
import type { Topic } from '../sheets/ExplanationSheet';
import type { PriceWarning } from '../trade/priceWarning';
import type { Trade } from '../trade/Trade';

interface PriceAlertProps {
  warning: PriceWarning;
  trade: Trade;
  quote: Quote;
  isAcknowledged: boolean;
  onAcknowledge: () => void;
  explain: (topic: Topic) => void;
}

/** Says that a quote is far from the market price, or that nobody knows how far. */
export function PriceAlert({
  warning,
  trade,
  quote,
  isAcknowledged,
  onAcknowledge,
  explain,
}: PriceAlertProps) {
  const { fiat } = useMoney();
  const isUnknown = warning.difference === undefined;
  return (
    <AcknowledgeAlert
      testID="price-alert"
      type={warning.isSevere ? AlertType.Error : AlertType.Warning}
      title={
        isUnknown
          ? strings('swaps.market_price_unavailable_title')
          : strings('swaps.price_difference', { amount: `~${warning.difference}%` })
      }
      action={isAcknowledged ? undefined : strings('swaps.i_understand')}
      onPress={onAcknowledge}
      onInfoPress={() => explain(isUnknown ? 'priceImpact' : 'priceDifference')}
    >
      {isUnknown ? (
        <ThemedText small>{strings('swaps.market_price_unavailable')}</ThemedText>
      ) : (
        <Sentence small end={strings('unit.point')}>
          {strings('swaps.about_to_swap')}
          {renderTokens(quote.sourceAmount, trade.sourceToken)}
          {inBrackets(fiat(quote.priceSlippage.sourceAmountInETH))}
          {strings('swaps.for')}
          {renderTokens(quote.destinationAmount, trade.destinationToken)}
          {inBrackets(fiat(quote.priceSlippage.destinationAmountInETH))}
        </Sentence>
      )}
    </AcknowledgeAlert>
  );
}
