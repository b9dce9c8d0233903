import { getAddress, isAddress } from 'viem/utils';
import { fetchJson, HttpError } from '../rpc/fetchJson';
import { clipLabel, LONGEST_SYMBOL } from '../rpc/clipLabel';
import { list, number, record, text } from '../shape/shapes';
import { Controller } from './Controller';
import type { Messenger } from './ControllerMessenger';
import { elapsedSince } from './elapsedSince';
import type { NetworkState } from './NetworkController';
import { Poller } from './Poller';
import type { PreferencesState } from './PreferencesController';
import type { Subscribe } from './Subscribe';

export interface ListedToken {
  /** Checksummed. */
  address: string;
  symbol: string;
  name: string;
  decimals: number;
  iconUrl?: string;
  /** How many lists name it. */
  occurrences?: number;
  aggregators?: string[];
}

export type TokenList = Record<string, ListedToken>;

export interface TokenListState {
  /** The current chain's tokens, by checksummed address. */
  tokenList: TokenList;
  /** What the service gave, by chain id. */
  tokensChainCache: Record<string, { timestamp: number; data: TokenList }>;
}

interface TokenListOptions {
  /** Decimal text. */
  chainId?: string;
  onNetworkStateChange: Subscribe<Pick<NetworkState, 'provider'>>;
  /** Uses only the list bundled with the app, and makes no requests. */
  useStaticTokenList: boolean;
  onPreferencesStateChange: Subscribe<Pick<PreferencesState, 'useStaticTokenList'>>;
  messenger?: Messenger;
  /** Address of the token list, with `<chain_id>` in the chain's place. */
  tokenListUrl?: string;
  /** The lists shipped with the app, by chain id. Loaded when first needed. */
  loadStaticTokenList?: (chainId: string) => Promise<readonly ListedToken[]>;
  /** The polling interval, in milliseconds. */
  interval?: number;
}

const DAY = 24 * 60 * 60 * 1000;
const NONE: TokenList = {};

/** The tokens that are known on the current chain, whether anybody holds them or not. */
export class TokenListController extends Controller<TokenListState> {
  readonly name = 'TokenListController';
  #chainId: string;
  #isStatic: boolean;
  #poller: Poller;
  #interval: number;
  #isStarted = false;

  constructor(private readonly options: TokenListOptions) {
    super({ tokenList: NONE, tokensChainCache: {} }, options.messenger);
    this.#chainId = options.chainId ?? '';
    this.#isStatic = options.useStaticTokenList;
    this.#interval = options.interval ?? DAY;
    this.#poller = new Poller(() => this.fetchTokenList(), this.#interval);
    options.onNetworkStateChange(({ provider }) => this.#follow(provider.chainId ?? '', this.#isStatic));
    options.onPreferencesStateChange(({ useStaticTokenList }) =>
      this.#follow(this.#chainId, useStaticTokenList),
    );
  }

  /** Brings the list up to date and keeps it so. */
  async start(): Promise<void> {
    this.#isStarted = true;
    if (this.#isStatic || !this.options.tokenListUrl) {
      this.#poller.stop();
      await this.#useStaticList().catch(() => undefined);
    } else await this.#poller.start();
  }

  stop(): void {
    this.#isStarted = false;
    this.#poller.stop();
  }

  /** Asks the service unless its last answer for this chain is fresh. A failure changes nothing. */
  async fetchTokenList(): Promise<void> {
    const chainId = this.#chainId;
    const { tokenListUrl } = this.options;
    const cached = this.state.tokensChainCache[chainId];
    if (!tokenListUrl || (cached && elapsedSince(cached.timestamp) < this.#interval)) return;
    const answer = await fetchJson(tokenListUrl.replace('<chain_id>', chainId)).catch(error => {
      // The service knows some chains only.
      if (error instanceof HttpError && error.status === 404) return [];
      throw error;
    });
    if (!Array.isArray(answer)) throw new Error('The token list cannot be read');
    const data = toTokenList(answer);
    this.update({
      tokensChainCache: { ...this.state.tokensChainCache, [chainId]: { timestamp: Date.now(), data } },
      ...(chainId === this.#chainId && !this.#isStatic && { tokenList: data }),
    });
  }

  #follow(chainId: string, isStatic: boolean): void {
    if (chainId === this.#chainId && isStatic === this.#isStatic) return;
    this.#chainId = chainId;
    this.#isStatic = isStatic;
    this.update({ tokenList: (!isStatic && this.state.tokensChainCache[chainId]?.data) || NONE });
    if (this.#isStarted) void this.start();
  }

  async #useStaticList(): Promise<void> {
    const chainId = this.#chainId;
    const tokens = (await this.options.loadStaticTokenList?.(chainId)) ?? [];
    if (chainId === this.#chainId) this.update({ tokenList: toTokenList(tokens) });
  }
}

const particulars = record({ iconUrl: text(2048), occurrences: number, aggregators: list(text(40), 20) });

/** Entries that make no sense are left out. */
function toTokenList(tokens: readonly unknown[]): TokenList {
  const byAddress: TokenList = {};
  for (const entry of tokens) {
    const token = (entry ?? {}) as TokenList[string];
    const { address, symbol, decimals } = token;
    if (!isAddress(String(address), { strict: false }) || typeof symbol !== 'string') continue;
    if (!Number.isInteger(Number(decimals)) || Number(decimals) < 0) continue;
    const key = getAddress(address);
    const { iconUrl, occurrences, aggregators } = particulars(entry) ?? {};
    byAddress[key] = {
      address: key,
      symbol: clipLabel(symbol, LONGEST_SYMBOL),
      name: clipLabel(String(token.name ?? symbol)),
      decimals: Number(decimals),
      ...(iconUrl && { iconUrl }),
      ...(occurrences !== undefined && { occurrences }),
      ...(aggregators && { aggregators }),
    };
  }
  return byAddress;
}
