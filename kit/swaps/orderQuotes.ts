import { toDecimal } from '../units/Decimal';
import type { Quote, QuoteValues } from './Quote';

/**
 * What one destination token is worth in native coins; nothing when the service knows no rate. One rate counts for
 * all quotes, so that no source can lift its own by naming a higher one.
 */
export const destinationRateOf = (quotes: Record<string, Quote>, buysCoin: boolean): number | undefined =>
  buysCoin ? 1 : Object.values(quotes)[0]?.destinationTokenRate;

const compare = (one: string, other: string) => toDecimal(one).comparedTo(other) ?? 0;

/** The best first: by what is left after gas, or, where tokens and gas cannot be compared, by amount and then by fee. */
export function orderQuotes(
  quotes: Record<string, Quote>,
  values: Record<string, QuoteValues>,
  byOverallValue: boolean,
): Quote[] {
  return Object.values(quotes)
    .filter(quote => values[quote.aggregator])
    .sort((one, other) => {
      const [ofOne, ofOther] = [values[one.aggregator], values[other.aggregator]];
      if (byOverallValue) return compare(ofOther.overallValueOfQuote, ofOne.overallValueOfQuote);
      return compare(other.destinationAmount, one.destinationAmount) || compare(ofOne.ethFee, ofOther.ethFee);
    });
}
