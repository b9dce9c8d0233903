import { getAddress } from 'viem/utils';
import { fetchJson } from '../rpc/fetchJson';
import { Controller } from './Controller';
import type { CurrencyRateState } from './CurrencyRateController';
import { isSameRecord } from './isSameRecord';
import type { NetworkState } from './NetworkController';
import { Poller } from './Poller';
import type { Subscribe } from './Subscribe';
import type { Token, TokensState } from './TokensController';
import type { PollGate } from './PollGate';

interface TokenRatesState {
  /** What one token is worth in the native coin, by the token's checksummed address. Unknown ones have no entry. */
  contractExchangeRates: Record<string, number>;
}

interface TokenRatesOptions {
  onTokensStateChange: Subscribe<Pick<TokensState, 'tokens'>>;
  onCurrencyRateStateChange: Subscribe<Pick<CurrencyRateState, 'nativeCurrency'>>;
  onNetworkStateChange: Subscribe<Pick<NetworkState, 'provider'>>;
}

interface TokenRatesConfig {
  /** Address of the token prices, with `<chain_id>` in the chain's place; `?addresses=` is added. */
  tokenPricesUrl?: string;
  /** The polling interval, in milliseconds. */
  interval?: number;
  gate?: PollGate;
}

const ADDRESSES_PER_REQUEST = 100;

/** Polls the prices of the selected account's tokens, as long as it has any. */
export class TokenRatesController extends Controller<TokenRatesState> {
  readonly name = 'TokenRatesController';
  #tokens: readonly Token[] = [];
  #chainId = '';
  #nativeCurrency?: string;
  #poller: Poller;

  constructor(
    options: TokenRatesOptions,
    private readonly config: TokenRatesConfig = {},
    state: Partial<TokenRatesState> = {},
  ) {
    super({ contractExchangeRates: {}, ...state });
    this.#poller = new Poller(() => this.updateExchangeRates(), config.interval ?? 180_000, config.gate);
    options.onTokensStateChange(({ tokens }) => this.#follow(tokens));
    options.onNetworkStateChange(({ provider }) => {
      const chainId = provider.chainId ?? '';
      if (chainId === this.#chainId) return;
      // The first network event after start-up is not a switch: the restored rates belong to this chain and are kept.
      if (this.#chainId) this.update({ contractExchangeRates: {} });
      this.#chainId = chainId;
      void this.poll();
    });
    options.onCurrencyRateStateChange(({ nativeCurrency }) => {
      if (nativeCurrency === this.#nativeCurrency) return;
      this.#nativeCurrency = nativeCurrency;
      void this.poll();
    });
  }

  /** Fetches the rates now and keeps polling. */
  async poll(): Promise<void> {
    if (this.#tokens.length && this.#chainId && this.config.tokenPricesUrl) await this.#poller.start();
    else this.#poller.stop();
  }

  stop(): void {
    this.#poller.stop();
  }

  /** A failure changes nothing. */
  async updateExchangeRates(): Promise<void> {
    const chainId = this.#chainId;
    const url = this.config.tokenPricesUrl?.replace('<chain_id>', chainId);
    const addresses = this.#tokens.map(token => getAddress(token.address));
    if (!url || !chainId || !addresses.length) return;
    const requests: Promise<Record<string, unknown>>[] = [];
    for (let start = 0; start < addresses.length; start += ADDRESSES_PER_REQUEST)
      requests.push(
        fetchJson(`${url}?addresses=${addresses.slice(start, start + ADDRESSES_PER_REQUEST).join()}`),
      );
    const prices: Record<string, unknown> = Object.assign({}, ...(await Promise.all(requests)));
    if (chainId !== this.#chainId) return;
    const listed = new Set<string>(this.#tokens.map(token => getAddress(token.address)));
    const rates = Object.fromEntries(
      Object.entries(this.state.contractExchangeRates).filter(([address]) => listed.has(address)),
    );
    for (const address of addresses.filter(one => listed.has(one))) {
      const price = prices[address.toLowerCase()];
      if (typeof price === 'number' && price >= 0 && Number.isFinite(price)) rates[address] = price;
      else delete rates[address];
    }
    if (!isSameRecord(rates, this.state.contractExchangeRates)) this.update({ contractExchangeRates: rates });
  }

  #follow(tokens: readonly Token[]): void {
    const known = new Set(this.#tokens.map(token => token.address));
    const isNews = tokens.some(token => !known.has(token.address));
    this.#tokens = tokens;
    if (isNews || !tokens.length) void this.poll();
  }
}
