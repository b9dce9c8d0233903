import { fetchJson } from '../rpc/fetchJson';
import type { Provider } from '../rpc/Provider';
import { Controller } from './Controller';
import type { GasFeeState } from './GasFeeController';

export interface SwapsToken {
  /** Lower-case text; the zero address is the native coin. */
  address: string;
  symbol: string;
  name: string;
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
  /** By aggregator id, as the values. */
  quotes: Record<string, unknown>;
  quoteValues: Record<string, unknown>;
  topAggId: string | null;
  approvalTransaction: Record<string, unknown> | null;
  error: { key: string | null; description: string | null };
  usedGasEstimate: Record<string, unknown> | null;
  usedCustomGas: Record<string, unknown> | null;
}

export interface SwapsOptions {
  fetchGasFeeEstimates: () => Promise<GasFeeState>;
}

export interface SwapsConfig {
  /** Names the app to the service. */
  clientId?: string;
  /** Address of the swaps service. */
  swapsUrl?: string;
  /** Milliseconds for which a fetched list is good. */
  fetchAggregatorMetadataThreshold?: number;
  fetchTokensThreshold?: number;
  fetchTopAssetsThreshold?: number;
  supportedChainIds?: string[];
  provider?: Provider;
  /** Decimal text. */
  chainId?: string;
  /** How often quotes are renewed before they expire. */
  pollCountLimit?: number;
}

const EMPTY_CACHE: ChainCache = {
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
  error: { key: null, description: null },
  usedGasEstimate: null,
  usedCustomGas: null,
};
const FIVE_MINUTES = 300_000;

/** What can be swapped on the current chain, and through whom. */
export class SwapsController extends Controller<SwapsState> {
  readonly name = 'SwapsController';
  #config: SwapsConfig;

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

  /** Another chain brings its own lists, and ends what was asked for on the old one. */
  configure(config: Partial<SwapsConfig>): void {
    const { chainId } = this.#config;
    this.#config = { ...this.#config, ...config };
    if (this.#config.chainId === chainId) return;
    const cache = this.state.chainCache[this.#config.chainId ?? ''];
    this.update({
      tokens: undefined,
      topAssets: undefined,
      aggregatorMetadata: undefined,
      ...(cache ?? EMPTY_CACHE),
      ...NO_QUOTES,
    });
  }

  async fetchTokenWithCache(): Promise<void> {
    await this.#fetchWithCache('tokens', 'tokens', this.#config.fetchTokensThreshold, readTokens);
  }

  async fetchTopAssetsWithCache(): Promise<void> {
    await this.#fetchWithCache('topAssets', 'top', this.#config.fetchTopAssetsThreshold, answer => {
      if (!Array.isArray(answer)) throw new Error('The list of top assets cannot be read');
      return answer.filter(asset => typeof asset?.address === 'string');
    });
  }

  async fetchAggregatorMetadataWithCache(): Promise<void> {
    const threshold = this.#config.fetchAggregatorMetadataThreshold;
    await this.#fetchWithCache('aggregatorMetadata', 'sources', threshold, answer => {
      if (typeof answer !== 'object' || answer === null)
        throw new Error('The list of sources cannot be read');
      return answer as Record<string, SwapsAggregator>;
    });
  }

  /** Asks the service only when the last answer is too old. A failure rejects and keeps the old list. */
  async #fetchWithCache<Key extends 'tokens' | 'topAssets' | 'aggregatorMetadata'>(
    key: Key,
    path: string,
    threshold = FIVE_MINUTES,
    read: (answer: unknown) => ChainCache[Key],
  ): Promise<void> {
    const { swapsUrl, chainId = '', supportedChainIds = [] } = this.#config;
    const lastFetched = `${key}LastFetched` as const;
    if (!swapsUrl || !supportedChainIds.includes(chainId)) return;
    if (this.state[key] && Date.now() - this.state[lastFetched] < threshold) return;
    const list = read(await fetchJson(`${swapsUrl}/networks/${chainId}/${path}`));
    const fetched = { [key]: list, [lastFetched]: Date.now() };
    const { chainCache } = this.state;
    this.update({
      chainCache: { ...chainCache, [chainId]: { ...EMPTY_CACHE, ...chainCache[chainId], ...fetched } },
      ...(chainId === this.#config.chainId && fetched),
    });
  }
}

function readTokens(answer: unknown): SwapsToken[] {
  if (!Array.isArray(answer)) throw new Error('The list of swaps tokens cannot be read');
  return answer
    .filter(token => typeof token?.address === 'string' && Number.isInteger(Number(token.decimals)))
    .map(token => ({ ...token, address: token.address.toLowerCase(), decimals: Number(token.decimals) }));
}
