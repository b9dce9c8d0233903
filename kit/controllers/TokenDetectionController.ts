import { Controller } from './Controller';
import type { NetworkState } from './NetworkController';
import { Poller } from './Poller';
import type { PollGate } from './PollGate';
import type { PreferencesState } from './PreferencesController';
import type { Subscribe } from './Subscribe';
import type { TokenListState } from './TokenListController';
import type { TokenInput, TokensState } from './TokensController';

interface TokenDetectionOptions {
  onTokensStateChange?: Subscribe<TokensState>;
  onPreferencesStateChange: Subscribe<Pick<PreferencesState, 'selectedAddress'>>;
  onNetworkStateChange: Subscribe<Pick<NetworkState, 'provider'>>;
  addTokens: (tokens: TokenInput[]) => Promise<unknown>;
  getTokensState: () => Pick<TokensState, 'tokens' | 'ignoredTokens'>;
  getTokenListState: () => Pick<TokenListState, 'tokenList'>;
  /** Leaves out the tokens that the account does not hold. */
  getBalancesInSingleCall: (account: string, tokens: string[]) => Promise<Record<string, bigint>>;
  gate?: PollGate;
}

interface TokenDetectionConfig {
  interval?: number;
  selectedAddress?: string;
}

/** Finds tokens from the token list that the selected account holds but has not added yet. */
export class TokenDetectionController extends Controller<object> {
  readonly name = 'TokenDetectionController';
  #account: string;
  #chainId = '';
  #poller: Poller;

  constructor(
    private readonly options: TokenDetectionOptions,
    { interval = 180_000, selectedAddress = '' }: TokenDetectionConfig = {},
  ) {
    super({});
    this.#account = selectedAddress;
    this.#poller = new Poller(() => this.#detect(), interval, options.gate);
    options.onPreferencesStateChange(({ selectedAddress }) => {
      if (selectedAddress === this.#account) return;
      this.#account = selectedAddress;
      if (this.#poller.isRunning) void this.#poller.start();
    });
    options.onNetworkStateChange(({ provider }) => (this.#chainId = provider.chainId ?? ''));
  }

  /** Runs the detection now and keeps polling. */
  async start(): Promise<void> {
    await this.#poller.start();
  }

  stop(): void {
    this.#poller.stop();
  }

  /** Runs the detection once. Errors are ignored, since the next poll tries again. */
  async detectTokens(): Promise<void> {
    await this.#detect().catch(() => undefined);
  }

  async #detect(): Promise<void> {
    const account = this.#account;
    const chainId = this.#chainId;
    const { tokens, ignoredTokens } = this.options.getTokensState();
    const { tokenList } = this.options.getTokenListState();
    const settled = new Set([...tokens.map(token => token.address), ...ignoredTokens]);
    const candidates = Object.keys(tokenList).filter(address => !settled.has(address));
    if (!account || !candidates.length) return;
    const balances = await this.options.getBalancesInSingleCall(account, candidates);
    if (account !== this.#account || chainId !== this.#chainId) return;
    const ignoredNow = new Set(this.options.getTokensState().ignoredTokens);
    const found = Object.keys(balances).filter(address => !ignoredNow.has(address));
    if (found.length) await this.options.addTokens(found.map(address => toToken(tokenList[address])));
  }
}

const toToken = ({ address, symbol, iconUrl }: TokenListState['tokenList'][string]): TokenInput => ({
  address,
  symbol,
  image: iconUrl,
});
