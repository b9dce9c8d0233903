import { AppDefaults } from 'app/engine/AppDefaults';
import { fromTokenMinimalUnit, renderFromWei, weiToFiat } from 'app/engine/numbers';
import { coinsToWei, type Money } from '../parts/money';
import type { Offer, Trade } from './Trade';

// What analytics hear of a swap. None of it names the account.

/** `balance` is that of the source token. */
export const tradeParams = (trade: Trade, balance = 0n) => ({
  token_from: trade.sourceToken.symbol,
  token_from_amount: fromTokenMinimalUnit(trade.sourceAmount, trade.sourceToken.decimals),
  token_to: trade.destinationToken.symbol,
  request_type: balance >= BigInt(trade.sourceAmount) ? 'Order' : 'Quote',
  custom_slippage: trade.slippage !== AppDefaults.SWAPS.DEFAULT_SLIPPAGE,
  chain_id: trade.chainId,
});

export const offerParams = (trade: Trade, { quote, quotes }: Offer, balance?: bigint) => ({
  ...tradeParams(trade, balance),
  token_to_amount: fromTokenMinimalUnit(quote.destinationAmount, trade.destinationToken.decimals),
  best_quote_source: quote.aggregator,
  available_quotes: quotes.length,
  slippage: trade.slippage,
});

/** As `offerParams`, with the fees. */
export const swapParams = (
  trade: Trade,
  offer: Offer,
  balance: bigint | undefined,
  { conversionRate }: Pick<Money, 'conversionRate'>,
) => ({
  ...offerParams(trade, offer, balance),
  network_fees_ETH: renderFromWei(coinsToWei(offer.values.ethFee)),
  network_fees_USD: weiToFiat(coinsToWei(offer.values.ethFee), conversionRate, 'usd'),
});

export const responseTime = ({ quotes }: Offer) => Math.max(...quotes.map(quote => quote.fetchTime ?? 0));
