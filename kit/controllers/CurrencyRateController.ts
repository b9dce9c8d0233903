import { fetchJson, HttpError } from '../rpc/fetchJson';
import { Controller } from './Controller';
import type { Messenger } from './ControllerMessenger';
import { elapsedSince } from './elapsedSince';
import { Poller } from './Poller';
import type { PollGate } from './PollGate';

export interface CurrencyRateState {
  /** The price of one native coin in `currentCurrency`, or null while it is unknown. */
  conversionRate: number | null;
  /** When the rate was last heard, to the hour, in Unix seconds. */
  conversionDate: number;
  /** Lower-case code such as "usd". */
  currentCurrency: string;
  /** Ticker of the network's coin. */
  nativeCurrency: string;
}

const HOUR = 3_600_000;

interface CurrencyRateOptions {
  messenger?: Messenger;
  state?: Partial<CurrencyRateState>;
  /** Address of the coin prices, such as "https://prices.example/coins". */
  coinPricesUrl?: string;
  /** The polling interval, in milliseconds. */
  interval?: number;
  gate?: PollGate;
}

/** Follows the price of the network's coin in the user's currency. */
export class CurrencyRateController extends Controller<CurrencyRateState> {
  readonly name = 'CurrencyRateController';
  #poller: Poller;

  constructor(private readonly options: CurrencyRateOptions = {}) {
    super(
      {
        conversionRate: null,
        conversionDate: 0,
        currentCurrency: 'usd',
        nativeCurrency: 'ETH',
        ...options.state,
      },
      options.messenger,
    );
    this.#poller = new Poller(() => this.updateExchangeRate(), options.interval ?? 180_000, options.gate);
  }

  /** Fetches the rate now and keeps polling. */
  async start(): Promise<void> {
    await this.#poller.start();
  }

  stop(): void {
    this.#poller.stop();
  }

  async setCurrentCurrency(currentCurrency: string): Promise<void> {
    await this.#setPair({ currentCurrency: currentCurrency.toLowerCase() });
  }

  async setNativeCurrency(nativeCurrency: string): Promise<void> {
    await this.#setPair({ nativeCurrency });
  }

  /**
   * A failed request leaves the rate as it is, but one that is over a day old is not used even until the answer: by that, a
   * sum in the user's currency would be another amount of coins than they mean. A coin for which the service has no price
   * gets the rate null.
   */
  async updateExchangeRate(): Promise<void> {
    const { currentCurrency, nativeCurrency, conversionDate } = this.state;
    const age = elapsedSince(conversionDate * 1000);
    if (age > 24 * HOUR) this.update({ conversionRate: null });
    const conversionRate = nativeCurrency ? await this.#fetchRate(nativeCurrency, currentCurrency) : null;
    const now = this.state;
    if (now.currentCurrency !== currentCurrency || now.nativeCurrency !== nativeCurrency) return;
    if (conversionRate !== now.conversionRate || (conversionRate && age > HOUR))
      this.update({ conversionRate, conversionDate: Date.now() / 1000 });
  }

  /** Clears the old rate immediately, because it would give wrong values for the new coin or currency. */
  async #setPair(
    pair: Partial<Pick<CurrencyRateState, 'currentCurrency' | 'nativeCurrency'>>,
  ): Promise<void> {
    const before = this.state;
    const next = { ...before, ...pair };
    if (next.currentCurrency === before.currentCurrency && next.nativeCurrency === before.nativeCurrency)
      return;
    this.update({ ...pair, conversionRate: null });
    if (this.#poller.isRunning) await this.#poller.start();
    else await this.updateExchangeRate().catch(() => undefined);
  }

  async #fetchRate(coin: string, currency: string): Promise<number | null> {
    const { coinPricesUrl } = this.options;
    if (!coinPricesUrl) return null;
    const url = `${coinPricesUrl}/${encodeURIComponent(coin)}?currency=${encodeURIComponent(currency)}`;
    const answer = await fetchJson(url).catch(error => {
      if (error instanceof HttpError && error.status === 404) return { price: null };
      throw error;
    });
    const price = answer?.price;
    const isPrice = price === null || (typeof price === 'number' && Number.isFinite(price) && price >= 0);
    if (!isPrice) throw new Error('The price service gave an answer that makes no sense');
    return price;
  }
}
