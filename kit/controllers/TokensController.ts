import { getAddress, isAddress } from 'viem/utils';
import type { Provider } from '../rpc/Provider';
import type { MessageParams } from './AbstractMessageManager';
import { AssetsContractController, ERC20 } from './AssetsContractController';
import { Controller } from './Controller';
import { EventHub } from './EventHub';
import type { NetworkState } from './NetworkController';
import { Poller } from './Poller';
import type { PollGate } from './PollGate';
import type { PreferencesState } from './PreferencesController';
import type { Subscribe } from './Subscribe';
import { isPictureSource } from '../links/isPictureSource';
import { clipLabel, LONGEST_SYMBOL } from '../rpc/clipLabel';
import { nothingIfRefused } from '../rpc/ContractReader';

export interface Token {
  /** Checksummed. */
  address: string;
  symbol: string;
  decimals: number;
  image?: string;
  /** The contract has been asked for symbol and decimals. Entries of older lists have not been checked. */
  isChecked?: true;
}

/** By chain id, then by account. */
type ByChainAndAccount<Value> = Record<string, Record<string, Value>>;

/** Who suggests a token, as for a message that is to be signed. */
type Suggester = Pick<MessageParams, 'origin' | 'meta'>;

export interface SuggestedAsset extends Suggester {
  id: string;
  status: 'pending';
  /** In milliseconds. */
  time: number;
  type: typeof ERC20;
  asset: Token;
}

export interface TokensState {
  /** The tokens of the selected account on the current chain. */
  tokens: Token[];
  /** Addresses that the same account removed: detection does not bring them back. */
  ignoredTokens: string[];
  allTokens: ByChainAndAccount<Token[]>;
  allIgnoredTokens: ByChainAndAccount<string[]>;
  /** Token suggestions that wait for the user's approval. */
  suggestedAssets: SuggestedAsset[];
  /** The chain and account that `tokens` and `ignoredTokens` belong to, as `<chainId>/<account>`. */
  tokensOwner: string;
}

interface TokensOptions {
  onPreferencesStateChange: Subscribe<Pick<PreferencesState, 'selectedAddress'>>;
  onNetworkStateChange: Subscribe<Pick<NetworkState, 'provider'>>;
  config?: { provider?: Provider; selectedAddress?: string };
  state?: Partial<TokensState>;
  gate?: PollGate;
}

/** What somebody says of a token. Symbol and decimals stand in for those that its contract does not tell. */
export interface TokenInput {
  address: string;
  symbol?: string;
  decimals?: number | string;
  image?: string;
}

const NONE: never[] = [];
export const MOST_DECIMALS = 36;
const RETRY = 10_000;

interface Suggestion {
  owner: Owner;
  resolve(address: string): void;
  reject(error: Error): void;
}

interface Owner {
  chainId: string;
  account: string;
}

/**
 * The tokens that each account has added on each chain. Whoever names a token, its contract tells symbol and decimals,
 * since these decide how much is sent.
 */
export class TokensController extends Controller<TokensState> {
  readonly name = 'TokensController';
  /** Emits `pendingSuggestedAsset` with the suggestion. */
  readonly hub = new EventHub();
  #owner: Owner;
  #suggestions = new Map<string, Suggestion>();
  #lastId = 0;
  #contracts = new AssetsContractController();
  #checks: Poller;

  constructor({ onPreferencesStateChange, onNetworkStateChange, config = {}, state, gate }: TokensOptions) {
    super({
      tokens: [],
      ignoredTokens: [],
      allTokens: {},
      allIgnoredTokens: {},
      suggestedAssets: [],
      tokensOwner: '',
      ...state,
    });
    this.#owner = { chainId: config.provider?.chainId ?? '', account: config.selectedAddress ?? '' };
    this.#contracts.configure(config);
    this.#checks = new Poller(() => this.#checkList(), RETRY, gate);
    onPreferencesStateChange(({ selectedAddress }) => this.#follow({ account: selectedAddress }));
    onNetworkStateChange(({ provider }) => this.#follow({ chainId: provider.chainId ?? '' }));
  }

  /** When the lists of all accounts change, this also recomputes the lists of the selected account and chain. */
  override update(change: Partial<TokensState>): void {
    const all = { ...this.state, ...change };
    const { allTokens } = this.state;
    super.update(
      change.allTokens || change.allIgnoredTokens ? { ...this.#ofCurrentOwner(all), ...change } : change,
    );
    if (this.state.allTokens !== allTokens) this.#startChecks();
  }

  /** Adds a token unless it is listed. Rejects when its contract does not answer. Resolves with the account's tokens. */
  async addToken(
    address: string,
    symbol?: string,
    decimals?: number | string,
    image?: string,
  ): Promise<Token[]> {
    const owner = this.#owner;
    this.#add(owner, [await this.lookUp({ address, symbol, decimals, image })]);
    return this.state.tokens;
  }

  /** Adds many in one change. Leaves out those whose contracts do not answer. */
  async addTokens(tokens: readonly TokenInput[]): Promise<Token[]> {
    const owner = this.#owner;
    const answers = await Promise.allSettled(tokens.map(token => this.lookUp(token)));
    this.#add(
      owner,
      answers.flatMap(answer => (answer.status === 'fulfilled' ? [answer.value] : [])),
    );
    return this.state.tokens;
  }

  /** The token as it is listed, or else as its contract tells it. Rejects when that does not answer. */
  async lookUp(token: TokenInput): Promise<Token> {
    const listed = this.state.tokens.find(one => isSameText(one.address, token.address));
    return listed?.isChecked ? listed : this.#ask(token);
  }

  /** Removes a token from the account's list, and detection leaves it out from then on. */
  removeAndIgnoreToken(address: string): void {
    const removed = getAddress(address);
    const { tokens, ignoredTokens } = this.state;
    this.#save(this.#owner, {
      tokens: tokens.filter(token => token.address.toLowerCase() !== removed.toLowerCase()),
      ignoredTokens: ignoredTokens.includes(removed) ? ignoredTokens : [...ignoredTokens, removed],
    });
  }

  /**
   * Asks the user whether to add a token that somebody suggests. `result` resolves with its address once they have
   * accepted it, and rejects when they have not. What does not tell its own decimals is no token.
   */
  async watchAsset(
    asset: TokenInput,
    type: string,
    suggester?: Suggester & { id: string },
  ): Promise<{ result: Promise<string>; suggestedAssetMeta: SuggestedAsset }> {
    if (type !== ERC20) throw new Error(`Assets of the type "${type}" are not supported`);
    const owner = this.#owner;
    const token = await this.#ask({ ...asset, decimals: undefined });
    const suggestion: SuggestedAsset = {
      id: `${Date.now()}-${++this.#lastId}`,
      status: 'pending',
      time: Date.now(),
      type: ERC20,
      asset: token,
      ...suggester,
    };
    const result = new Promise<string>((resolve, reject) =>
      this.#suggestions.set(suggestion.id, { owner, resolve, reject }),
    );
    this.update({ suggestedAssets: [...this.state.suggestedAssets, suggestion] });
    this.hub.emit('pendingSuggestedAsset', suggestion);
    return { result, suggestedAssetMeta: suggestion };
  }

  /** Adds the token to the account and chain that it was suggested for. */
  async acceptWatchAsset(id: string): Promise<void> {
    const { asset } = this.state.suggestedAssets.find(one => one.id === id) ?? {};
    if (!asset) throw new Error(`No suggested asset "${id}" is pending`);
    const suggestion = this.#takeSuggestion(id);
    this.#add(suggestion?.owner ?? this.#owner, [asset]);
    suggestion?.resolve(asset.address);
  }

  /** Does nothing for a suggestion that has its answer already. */
  rejectWatchAsset(id: string): void {
    this.#takeSuggestion(id)?.reject(new Error('User rejected to watch the asset.'));
  }

  #takeSuggestion(id: string): Suggestion | undefined {
    const suggestion = this.#suggestions.get(id);
    this.#suggestions.delete(id);
    const { suggestedAssets } = this.state;
    if (suggestedAssets.some(one => one.id === id))
      this.update({ suggestedAssets: suggestedAssets.filter(one => one.id !== id) });
    return suggestion;
  }

  #follow(change: Partial<Owner>): void {
    this.#owner = { ...this.#owner, ...change };
    super.update(this.#ofCurrentOwner(this.state));
    this.#startChecks();
  }

  /** The lists of the selected account and chain. Empty while either is unknown, so that the restored state is kept. */
  #ofCurrentOwner({ allTokens, allIgnoredTokens }: TokensState): Partial<TokensState> {
    const { chainId, account } = this.#owner;
    if (!chainId || !account) return {};
    return {
      tokens: allTokens[chainId]?.[account] ?? NONE,
      ignoredTokens: allIgnoredTokens[chainId]?.[account] ?? NONE,
      tokensOwner: `${chainId}/${account}`,
    };
  }

  #listOf({ chainId, account }: Owner): Token[] {
    return this.state.allTokens[chainId]?.[account] ?? NONE;
  }

  async #ask({ address, symbol, decimals, image }: TokenInput): Promise<Token> {
    if (!isAddress(String(address), { strict: false }))
      throw new Error(`"${address}" is no address of a token`);
    const { chainId } = this.#owner;
    const [toldDecimals, toldSymbol] = await Promise.all([
      this.#contracts.getERC20TokenDecimals(address).catch(nothingIfRefused),
      this.#contracts.getERC721AssetSymbol(address).catch(nothingIfRefused),
    ]);
    if (this.#owner.chainId !== chainId) throw new Error('The network has changed');
    return readToken({
      address,
      symbol: toldSymbol?.trim() || symbol,
      decimals: toldDecimals ?? decimals,
      image,
    });
  }

  /** Does nothing while no account or chain is selected. A listed token stays as it is. */
  #add(owner: Owner, added: readonly Token[]): void {
    if (!owner.account || !owner.chainId) return;
    const known = this.#listOf(owner);
    const ignoredTokens = this.state.allIgnoredTokens[owner.chainId]?.[owner.account] ?? NONE;
    const listed = new Set(known.map(token => token.address.toLowerCase()));
    const news = added.filter(({ address }) => {
      const isNew = !listed.has(address.toLowerCase());
      listed.add(address.toLowerCase());
      return isNew;
    });
    const isIgnored = (address: string) => !added.some(token => token.address === address);
    this.#save(owner, {
      tokens: news.length ? [...known, ...news] : known,
      ignoredTokens: ignoredTokens.every(isIgnored) ? ignoredTokens : ignoredTokens.filter(isIgnored),
    });
  }

  #save(owner: Owner, { tokens, ignoredTokens }: Pick<TokensState, 'tokens' | 'ignoredTokens'>): void {
    const { allTokens, allIgnoredTokens } = this.state;
    this.update({
      allTokens: put(allTokens, owner, tokens),
      allIgnoredTokens: put(allIgnoredTokens, owner, ignoredTokens),
    });
  }

  #startChecks(): void {
    const { chainId, account } = this.#owner;
    if (chainId && account && !this.state.tokens.every(isChecked)) void this.#checks.start();
    else this.#checks.stop();
  }

  /** Corrects the present list where its entries have not been checked. Rejects when a contract has not answered. */
  async #checkList(): Promise<void> {
    const owner = this.#owner;
    const answers = await Promise.allSettled(
      this.#listOf(owner)
        .filter(token => !isChecked(token))
        .map(token => this.#ask(token)),
    );
    const told = answers.flatMap(answer => (answer.status === 'fulfilled' ? [answer.value] : []));
    const tokens = this.#listOf(owner).map(
      token => told.find(({ address }) => isSameText(token.address, address)) ?? token,
    );
    if (told.length) this.update({ allTokens: put(this.state.allTokens, owner, tokens) });
    if (told.length < answers.length) throw new Error('Not all contracts have answered');
  }
}

const isChecked = (token: Token) => token.isChecked === true;

const isSameText = (one: unknown, other: string) => String(one).toLowerCase() === other.toLowerCase();

function readToken({ address, symbol, decimals, image }: TokenInput): Token {
  if (typeof symbol !== 'string' || !symbol) throw new Error('A token needs a symbol');
  const places = /^\d+$/.test(String(decimals)) ? Number(decimals) : NaN;
  if (!(places <= MOST_DECIMALS))
    throw new Error(`The decimals of a token are a number from 0 to ${MOST_DECIMALS}`);
  return {
    address: getAddress(address),
    symbol: clipLabel(symbol, LONGEST_SYMBOL),
    decimals: places,
    ...(typeof image === 'string' && isPictureSource(image) && { image }),
    isChecked: true,
  };
}

function put<Value>(all: ByChainAndAccount<Value>, { chainId, account }: Owner, value: Value) {
  if ((all[chainId]?.[account] ?? NONE) === value) return all;
  return { ...all, [chainId]: { ...all[chainId], [account]: value } };
}
