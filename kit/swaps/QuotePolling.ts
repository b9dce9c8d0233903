import type { GasFeeState } from '../controllers/GasFeeController';
import { later } from '../controllers/later';
import type { SwapsController, SwapsState } from '../controllers/SwapsController';
import { toBigInt } from '../units/toBigInt';
import { fetchQuotes } from './fetchQuotes';
import { NATIVE_SWAPS_TOKEN_ADDRESS } from './nativeSwapsToken';
import { destinationRateOf, orderQuotes } from './orderQuotes';
import type { FetchParams, SwapsGasFee, TradedTokens } from './Quote';
import { valueQuote, type Valuation } from './valueQuote';

const USUAL_ROUNDS = 3;

/** A delayed swap may miss its price, so on EIP-1559 chains the default is the high estimate. */
function usualFee({ gasEstimateType, gasFeeEstimates }: GasFeeState): SwapsGasFee {
  if (gasEstimateType === 'none') throw new Error('The gas fee is not known');
  if (gasEstimateType === 'eth_gasPrice') return gasFeeEstimates;
  if (gasEstimateType === 'legacy') return { gasPrice: gasFeeEstimates.medium };
  const { high, estimatedBaseFee } = gasFeeEstimates;
  return {
    maxFeePerGas: high.suggestedMaxFeePerGas,
    maxPriorityFeePerGas: high.suggestedMaxPriorityFeePerGas,
    estimatedBaseFee,
  };
}

/** The quotes for one trade: fetched for a few rounds into the controller's state, and then expired. */
export class QuotePolling {
  #roundsLeft: number;
  #isStopped = false;
  #cancelNext?: () => void;
  #gasLimit?: bigint;

  constructor(
    private readonly controller: SwapsController,
    private readonly params: FetchParams,
    private readonly tokens: TradedTokens,
  ) {
    this.#roundsLeft = controller.config.pollCountLimit ?? USUAL_ROUNDS;
  }

  /** Fetches the quotes once, and schedules the next round or their expiry. */
  async fetchRound(): Promise<void> {
    const { controller } = this;
    if (!this.#roundsLeft) return this.#end('quotes-expired');
    try {
      const [{ quotes, approval, approvalReset, refreshSeconds }, market] = await Promise.all([
        fetchQuotes(controller.config, this.params),
        controller.options.fetchGasFeeEstimates(),
      ]);
      if (this.#isStopped) return;
      if (!quotes.length) return this.#end('quotes-not-available');
      this.#cancelNext = later(() => void this.fetchRound(), refreshSeconds * 1000);
      this.#publish({
        quotes: Object.fromEntries(quotes.map(quote => [quote.aggregator, quote])),
        approvalTransaction: approval,
        approvalReset,
        usedGasEstimate: usualFee(market),
        quotesLastFetched: Date.now(),
        quoteRefreshSeconds: refreshSeconds,
        pollingCyclesLeft: --this.#roundsLeft,
      });
    } catch (error) {
      this.#end('error-fetching-quotes', (error as Error).message);
    }
  }

  stop(): void {
    this.#isStopped = true;
    this.#cancelNext?.();
  }

  setFee(usedCustomGas: SwapsGasFee): void {
    this.#publish({ usedCustomGas });
  }

  setGasLimit(gasLimit: bigint): void {
    this.#gasLimit = gasLimit;
    this.#publish({});
  }

  #end(key: string, description?: string): void {
    if (!this.#isStopped) this.controller.stopPollingAndResetState(key, description);
  }

  /** Makes a change together with the values that follow from it, so that the two never disagree. */
  #publish(change: Partial<SwapsState>): void {
    const { sourceToken, destinationToken, sourceAmount } = this.params;
    const { quotes, approvalTransaction, approvalReset, usedCustomGas, usedGasEstimate } = {
      ...this.controller.state,
      ...change,
    };
    if (!usedGasEstimate) return this.controller.update(change);
    const rate = destinationRateOf(quotes, destinationToken === NATIVE_SWAPS_TOKEN_ADDRESS);
    const valuation: Valuation = {
      fee: usedCustomGas ?? usedGasEstimate,
      approvalGas: toBigInt(approvalTransaction?.gas) + toBigInt(approvalReset?.gas),
      soldWei: sourceToken === NATIVE_SWAPS_TOKEN_ADDRESS ? BigInt(sourceAmount) : 0n,
      destinationDecimals: this.tokens.destinationTokenInfo.decimals,
      destinationRate: rate ?? 0,
    };
    const quoteValues = Object.fromEntries(
      Object.values(quotes).map(quote => [quote.aggregator, valueQuote(quote, valuation)]),
    );
    const [best] = orderQuotes(quotes, quoteValues, rate !== undefined);
    quoteValues[best.aggregator] = valueQuote(best, valuation, this.#gasLimit);
    this.controller.update({ ...change, quoteValues, topAggId: best.aggregator });
  }
}
