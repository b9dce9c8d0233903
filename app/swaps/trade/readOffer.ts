import { isSwapsNativeAsset } from 'app/engine/swaps';
import type { SwapsState } from 'kit/controllers/SwapsController';
import { destinationRateOf, orderQuotes } from 'kit/swaps/orderQuotes';
import type { Offer, Trade } from './Trade';

/** Nothing until the controller has quotes. */
export function readOffer({ quotes, quoteValues, topAggId }: SwapsState, trade: Trade): Offer | undefined {
  if (!topAggId) return undefined;
  const showOverallValue =
    destinationRateOf(quotes, isSwapsNativeAsset(trade.destinationToken)) !== undefined;
  return {
    quote: quotes[topAggId],
    values: quoteValues[topAggId],
    quotes: orderQuotes(quotes, quoteValues, showOverallValue),
    showOverallValue,
  };
}
