import { getAddress, isAddress } from 'viem/utils';
import type { Provider } from '../rpc/Provider';
import type { MessageParams } from './AbstractMessageManager';
import { AssetsContractController, ERC20, ERC721 } from './AssetsContractController';
import { Controller } from './Controller';
import { EventHub } from './EventHub';
import type { NetworkState } from './NetworkController';
import type { PreferencesState } from './PreferencesController';
import type { Subscribe } from './Subscribe';
import { isPictureSource } from '../links/isPictureSource';
import { clipLabel, LONGEST_SYMBOL } from '../rpc/clipLabel';

export interface Token {
  /** Checksummed. */
  address: string;
  symbol: string;
  decimals: number;
  image?: string;
  /** The contract is an NFT contract. Undefined until the contract has been checked. */
  isERC721?: boolean;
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
}

/** What a form or a token list knows of a token. */
export interface TokenInput {
  address: string;
  symbol: string;
  decimals: number | string;
  image?: string;
}

const NONE: never[] = [];
const LONGEST_SUGGESTED_SYMBOL = 11;
export const MOST_DECIMALS = 36;

interface Suggestion {
  owner: Owner;
  resolve(address: string): void;
  reject(error: Error): void;
}

interface Owner {
  chainId: string;
  account: string;
}

/** The tokens that each account has added on each chain. */
export class TokensController extends Controller<TokensState> {
  readonly name = 'TokensController';
  /** Emits `pendingSuggestedAsset` with the suggestion. */
  readonly hub = new EventHub();
  #owner: Owner;
  #suggestions = new Map<string, Suggestion>();
  #lastId = 0;
  #contracts = new AssetsContractController();

  constructor({ onPreferencesStateChange, onNetworkStateChange, config = {}, state }: TokensOptions) {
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
    onPreferencesStateChange(({ selectedAddress }) => this.#follow({ account: selectedAddress }));
    onNetworkStateChange(({ provider }) => this.#follow({ chainId: provider.chainId ?? '' }));
  }

  /** When the lists of all accounts change, this also recomputes the lists of the selected account and chain. */
  override update(change: Partial<TokensState>): void {
    const all = { ...this.state, ...change };
    super.update(
      change.allTokens || change.allIgnoredTokens ? { ...this.#ofCurrentOwner(all), ...change } : change,
    );
  }

  /** Adds a token, or updates it if it is already listed. Resolves with the account's tokens. */
  async addToken(
    address: string,
    symbol: string,
    decimals: number | string,
    image?: string,
  ): Promise<Token[]> {
    return this.addTokens([{ address, symbol, decimals, image }]);
  }

  /** Adds many in one change. */
  async addTokens(tokens: readonly TokenInput[]): Promise<Token[]> {
    const added = tokens.map(readToken);
    const owner = this.#owner;
    this.#add(owner, added);
    void this.#learnStandards(owner, added);
    return this.state.tokens;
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
   * accepted it, and rejects when they have not.
   */
  async watchAsset(
    asset: TokenInput,
    type: string,
    suggester?: Suggester & { id: string },
  ): Promise<{ result: Promise<string>; suggestedAssetMeta: SuggestedAsset }> {
    if (type !== ERC20) throw new Error(`Assets of the type "${type}" are not supported`);
    const token = readToken(asset);
    if (token.symbol.length > LONGEST_SUGGESTED_SYMBOL)
      throw new Error(`The symbol "${token.symbol}" is longer than ${LONGEST_SUGGESTED_SYMBOL} characters`);
    const suggestion: SuggestedAsset = {
      id: `${Date.now()}-${++this.#lastId}`,
      status: 'pending',
      time: Date.now(),
      type: ERC20,
      asset: token,
      ...suggester,
    };
    const result = new Promise<string>((resolve, reject) =>
      this.#suggestions.set(suggestion.id, { owner: this.#owner, resolve, reject }),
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

  /** Does nothing while no account or chain is selected. */
  #add(owner: Owner, added: readonly Token[]): void {
    if (!owner.account || !owner.chainId) return;
    const known = this.state.allTokens[owner.chainId]?.[owner.account] ?? NONE;
    const ignoredTokens = this.state.allIgnoredTokens[owner.chainId]?.[owner.account] ?? NONE;
    const tokens = new Map(known.map(token => [token.address.toLowerCase(), token]));
    for (const token of added) {
      const key = token.address.toLowerCase();
      const old = tokens.get(key);
      tokens.set(key, old ? merge(old, token) : token);
    }
    const isIgnored = (address: string) => !added.some(token => token.address === address);
    const list = [...tokens.values()];
    const isSame = list.length === known.length && list.every((token, index) => token === known[index]);
    this.#save(owner, {
      tokens: isSame ? known : list,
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

  async #learnStandards(owner: Owner, added: readonly Token[]): Promise<void> {
    const listed = () => this.state.allTokens[owner.chainId]?.[owner.account] ?? NONE;
    const isNew = (token: Token) =>
      token.isERC721 === undefined && added.some(one => one.address === token.address);
    const answers = await Promise.all(
      listed()
        .filter(isNew)
        .map(async ({ address }) => {
          const isERC721 = await this.#contracts.supportsStandard(address, ERC721).catch(() => undefined);
          return { address, isERC721 };
        }),
    );
    if (this.#owner.chainId !== owner.chainId) return;
    const learnt = answers.filter(answer => answer.isERC721 !== undefined);
    const news = listed().flatMap(token => {
      const answer = learnt.find(one => one.address === token.address);
      return answer ? { ...token, ...answer } : [];
    });
    if (news.length) this.#add(owner, news);
  }
}

function readToken({ address, symbol, decimals, image }: TokenInput): Token {
  if (!isAddress(String(address), { strict: false }))
    throw new Error(`"${address}" is no address of a token`);
  if (typeof symbol !== 'string' || !symbol) throw new Error('A token needs a symbol');
  const places = /^\d+$/.test(String(decimals)) ? Number(decimals) : NaN;
  if (!(places <= MOST_DECIMALS))
    throw new Error(`The decimals of a token are a number from 0 to ${MOST_DECIMALS}`);
  return {
    address: getAddress(address),
    symbol: clipLabel(symbol, LONGEST_SYMBOL),
    decimals: places,
    ...(typeof image === 'string' && isPictureSource(image) && { image }),
  };
}

/** Returns the old object if nothing changed, so that it keeps its identity. */
function merge(old: Token, token: Token): Token {
  const keys = Object.keys(token) as (keyof Token)[];
  return keys.every(key => old[key] === token[key]) ? old : { ...old, ...token };
}

function put<Value>(all: ByChainAndAccount<Value>, { chainId, account }: Owner, value: Value) {
  if ((all[chainId]?.[account] ?? NONE) === value) return all;
  return { ...all, [chainId]: { ...all[chainId], [account]: value } };
}
