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

export const quoteParams = ({ destinationToken }: Trade, { quote, quotes }: Offer) => ({
  token_to_amount: fromTokenMinimalUnit(quote.destinationAmount, destinationToken.decimals),
  best_quote_source: quote.aggregator,
  available_quotes: quotes.length,
});

export const feeParams = ({ values }: Offer, { conversionRate }: Pick<Money, 'conversionRate'>) => ({
  network_fees_ETH: renderFromWei(coinsToWei(values.ethFee)),
  network_fees_USD: weiToFiat(coinsToWei(values.ethFee), conversionRate, 'usd'),
});

export const responseTime = ({ quotes }: Offer) => Math.max(...quotes.map(quote => quote.fetchTime ?? 0));
