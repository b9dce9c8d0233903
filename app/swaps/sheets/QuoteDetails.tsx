import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { InnerPage } from 'app/dapp/approvals/parts/InnerPage';
import { fromTokenMinimalUnit, renderFromWei } from 'app/engine/numbers';
import { getQuotesSourceMessage } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import type { Quote, QuoteValues } from 'kit/swaps/Quote';
import { toDecimal } from 'kit/units/Decimal';
import { coinsToWei, inBrackets, useMoney } from '../parts/money';
import { RateLine } from '../quotes/RateLine';
import type { Trade } from '../trade/Trade';

interface QuoteDetailsProps {
  trade: Trade;
  quote: Quote;
  values: QuoteValues;
  onBack: () => void;
}

const Detail = ({ label, children }: { label: string; children: ReactNode }) => (
  <View>
    <ThemedText small grey>
      {label}
    </ThemedText>
    {children}
  </View>
);

export function QuoteDetails({ trade, quote, values, onBack }: QuoteDetailsProps) {
  const { fiat, ticker } = useMoney();
  const { calculationError, destinationAmountInETH } = quote.priceSlippage;
  const slippage = quote.slippage ?? trade.slippage;
  const guaranteed = (amount: string) =>
    toDecimal(amount)
      .times(100 - slippage)
      .div(100);
  const [before, kind, after] = getQuotesSourceMessage(quote.aggType ?? '');
  return (
    <InnerPage title={strings('swaps.quote_details')} action={onBack}>
      <Detail label={strings('swaps.rate')}>
        <RateLine boldSymbol trade={trade} quote={quote} />
      </Detail>
      <Detail label={strings('swaps.quote_details_max_slippage')}>
        <ThemedText>{`${slippage}%`}</ThemedText>
      </Detail>
      <Detail label={strings('swaps.guaranteed_amount')}>
        <Sentence>
          {fromTokenMinimalUnit(
            guaranteed(quote.destinationAmount).toFixed(0, 1),
            trade.destinationToken.decimals,
          )}
          <Bold>{trade.destinationToken.symbol}</Bold>
          {!calculationError &&
            destinationAmountInETH &&
            inBrackets(fiat(guaranteed(destinationAmountInETH).toFixed()))}
        </Sentence>
      </Detail>
      <Detail label={strings('swaps.estimated_network_fees')}>
        <Sentence>
          {renderFromWei(coinsToWei(values.ethFee))}
          <Bold>{ticker}</Bold>
          {inBrackets(fiat(values.ethFee))}
        </Sentence>
      </Detail>
      <Detail label={strings('swaps.source')}>
        <Sentence>
          {before}
          <Bold>{kind}</Bold>
          {after}
        </Sentence>
      </Detail>
    </InnerPage>
  );
}
