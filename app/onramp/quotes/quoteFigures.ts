import type { QuoteRecord } from '../client/records';

/** The quotes that can be bought, the one that gives most first. Those without an amount come last. */
export const usableQuotes = (reply: QuoteRecord[] = []): QuoteRecord[] =>
  reply.filter(quote => !quote.error).sort((a, b) => (b.amountOut ?? 0) - (a.amountOut ?? 0));

const totalFee = ({ networkFee = 0, providerFee = 0, extraFee = 0 }: QuoteRecord) =>
  networkFee + providerFee + extraFee;

/** What analytics is told of a round's usable quotes. Without any there are no averages. */
export function receivedFigures(quotes: QuoteRecord[]) {
  const average = (of: (quote: QuoteRecord) => number | undefined) =>
    quotes.length ? quotes.reduce((sum, quote) => sum + (of(quote) ?? 0), 0) / quotes.length : undefined;
  const names = quotes.map(({ provider }) => provider.name);
  return {
    results_count: quotes.length,
    average_crypto_out: average(quote => quote.amountOut),
    average_total_fee: average(totalFee),
    average_gas_fee: average(quote => quote.networkFee),
    average_processing_fee: average(quote => quote.providerFee),
    // A fiat fee divided by a crypto amount: analytics has always received it so.
    average_total_fee_of_amount: average(quote => quote.amountOut && totalFee(quote) / quote.amountOut),
    provider_onramp_list: names,
    provider_onramp_first: names.at(0),
    provider_onramp_last: names.slice(1).at(-1),
  };
}

/** What analytics is told of the quote that the user goes on with. */
export const selectedFigures = (quote: QuoteRecord, quotes: QuoteRecord[]) => ({
  provider_onramp: quote.provider.name,
  quote_position: quotes.indexOf(quote) + 1,
  results_count: quotes.length,
  crypto_out: quote.amountOut ?? 0,
  total_fee: totalFee(quote),
  gas_fee: quote.networkFee ?? 0,
  processing_fee: quote.providerFee ?? 0,
  exchange_rate: quote.amountOut ? ((quote.amountIn ?? 0) - totalFee(quote)) / quote.amountOut : undefined,
});
