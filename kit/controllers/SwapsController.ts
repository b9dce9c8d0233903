import type { Provider } from '../rpc/Provider';
import type {
  FetchParams,
  Quote,
  QuoteValues,
  SwapsGasFee,
  SwapsTransaction,
  TradedTokens,
} from '../swaps/Quote';
import type { QuotePolling } from '../swaps/QuotePolling';
import { Controller } from './Controller';
import type { GasFeeState } from './GasFeeController';

export interface SwapsToken {
  /** Lower-case text; the zero address is the native coin. */
  address: string;
  symbol: string;
  name?: string;
  decimals: number;
  iconUrl?: string;
  occurrences?: number;
  aggregators?: string[];
}

export interface SwapsAggregator {
  title: string;
  color?: string;
  iconPng?: string;
}

interface ChainCache {
  tokens?: SwapsToken[] | null;
  tokensLastFetched: number;
  topAssets?: { address: string }[] | null;
  topAssetsLastFetched: number;
  aggregatorMetadata?: Record<string, SwapsAggregator> | null;
  aggregatorMetadataLastFetched: number;
}

/** The lists are the current chain's, absent until first fetched. Times are milliseconds. */
export interface SwapsState extends ChainCache {
  /** By chain id. */
  chainCache: Record<string, ChainCache>;
  isInPolling: boolean;
  pollingCyclesLeft: number;
  quotesLastFetched: number;
  quoteRefreshSeconds: number | null;
  /** Keyed by aggregator id, like `quoteValues`. */
  quotes: Record<string, Quote>;
  quoteValues: Record<string, QuoteValues>;
  topAggId: string | null;
  /** Set when the swaps contract's allowance for the source token is too low. */
  approvalTransaction: SwapsTransaction | null;
  /** Must be sent before that approval: the token refuses to replace the allowance that is left. */
  approvalReset: SwapsTransaction | null;
  error: { key: string | null; description: string | null };
  usedGasEstimate: SwapsGasFee | null;
  usedCustomGas: SwapsGasFee | null;
}

interface SwapsOptions {
  fetchGasFeeEstimates: () => Promise<GasFeeState>;
}

export interface SwapsConfig {
  /** Identifies the app to the swaps service. */
  clientId?: string;
  /** Address of the swaps service. */
  swapsUrl?: string;
  /** Milliseconds for which a fetched list is good. */
  fetchAggregatorMetadataThreshold?: number;
  fetchTokensThreshold?: number;
  fetchTopAssetsThreshold?: number;
  supportedChainIds?: string[];
  /** The swaps contract by chain id: the only one that a quote may pay or approve. */
  contracts?: Record<string, string>;
  provider?: Provider;
  /** Decimal text. */
  chainId?: string;
  /** How many rounds of quotes are fetched before they expire. */
  pollCountLimit?: number;
}

export const EMPTY_CACHE: ChainCache = {
  tokensLastFetched: 0,
  topAssetsLastFetched: 0,
  aggregatorMetadataLastFetched: 0,
};
const NO_QUOTES = {
  isInPolling: false,
  pollingCyclesLeft: 3,
  quotesLastFetched: 0,
  quoteRefreshSeconds: null,
  quotes: {},
  quoteValues: {},
  topAggId: null,
  approvalTransaction: null,
  approvalReset: null,
  error: { key: null, description: null },
  usedGasEstimate: null,
  usedCustomGas: null,
};

/** Most starts of the app never swap, so the work itself is loaded when it is first asked for. */
const load = () => import('../swaps/swapsUtils');

/** Provides the swappable tokens, the aggregators and the quotes for the current chain. */
export class SwapsController extends Controller<SwapsState> {
  readonly name = 'SwapsController';
  #config: SwapsConfig;
  #polling?: QuotePolling;
  #stops = 0;

  constructor(
    readonly options: SwapsOptions,
    config: SwapsConfig = {},
    state: Partial<SwapsState> = {},
  ) {
    super({ ...EMPTY_CACHE, chainCache: {}, ...NO_QUOTES, ...state });
    this.#config = config;
  }

  get config(): Readonly<SwapsConfig> {
    return this.#config;
  }

  /** A chain switch stops quote polling and loads the new chain's cached lists. */
  configure(config: Partial<SwapsConfig>): void {
    const { chainId } = this.#config;
    this.#config = { ...this.#config, ...config };
    if (this.#config.chainId === chainId) return;
    this.stopPollingAndResetState();
    this.update({
      tokens: undefined,
      topAssets: undefined,
      aggregatorMetadata: undefined,
      ...EMPTY_CACHE,
      ...this.state.chainCache[this.#config.chainId ?? ''],
    });
  }

  async fetchSwapsFeatureLiveness(chainId: string): Promise<boolean> {
    return (await load()).fetchSwapsFeatureLiveness(this.#config, chainId);
  }

  /** What the service knows of a token that it does not list; nothing when the address is no token. */
  async fetchTokenMetadata(address: string, signal?: AbortSignal): Promise<SwapsToken | undefined> {
    return (await load()).fetchTokenMetadata(this.#config, address, signal);
  }

  async fetchTokenWithCache(): Promise<void> {
    await (await load()).fetchWithCache(this, 'tokens');
  }

  async fetchTopAssetsWithCache(): Promise<void> {
    await (await load()).fetchWithCache(this, 'topAssets');
  }

  async fetchAggregatorMetadataWithCache(): Promise<void> {
    await (await load()).fetchWithCache(this, 'aggregatorMetadata');
  }

  /** Keeps quotes in the state until they expire. It never rejects: what goes wrong is the state's `error`. */
  async startFetchAndSetQuotes(fetchParams: FetchParams, metaData: TradedTokens): Promise<void> {
    this.stopPollingAndResetState();
    const stops = this.#stops;
    this.update({ isInPolling: true });
    try {
      const { QuotePolling } = await load();
      if (stops !== this.#stops) return;
      this.#polling = new QuotePolling(this, fetchParams, metaData);
      await this.#polling.fetchRound();
    } catch (error) {
      if (stops === this.#stops) this.stopPollingAndResetState('error-fetching-quotes', String(error));
    }
  }

  /** Stops fetching quotes. The current quotes are kept and no longer expire. */
  stopPolling(): void {
    this.#polling?.stop();
    this.update({ isInPolling: false });
  }

  /** If `key` is given, it is stored in the state's `error` as the reason. */
  stopPollingAndResetState(key: string | null = null, description: string | null = null): void {
    this.#stops++;
    this.#polling?.stop();
    this.#polling = undefined;
    this.update({ ...NO_QUOTES, ...(key && { error: { key, description } }) });
  }

  /** Values the quotes with this fee from now on, which may make another one the best. */
  updateQuotesWithGasPrice(customGasFee: SwapsGasFee): void {
    this.#polling?.setFee(customGasFee);
  }

  /** Uses this gas limit (hexadecimal) for the best quote's maximum fee from now on. */
  updateSelectedQuoteWithGasLimit(gasLimit: string): void {
    this.#polling?.setGasLimit(BigInt(gasLimit));
  }
}
