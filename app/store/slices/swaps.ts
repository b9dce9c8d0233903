/*
 * Tracks per chain whether swaps are live and whether the user has onboarded, and derives the
 * token lists for swaps. The reducer owns just those flags; tokens, balances and listed names are
 * read from the engine's controllers. The service's and the account's tokens are first merged by
 * lower-case address, and the selectors for tokens, holdings and top assets build on that list.
 * Listed names are put on last, over the merged ones. Selectors made with `createSelector` return
 * their earlier result while their inputs are unchanged.
 */
import { createSelector } from 'reselect';
import type { RootState } from '../RootState';
import { chainIdSelector } from './engine';

export interface SwapsState {
  isLive: boolean;
  hasOnboarded: boolean;
  /** Whether the swaps service is live, by chain id. */
  [chainId: string]: { isLive: boolean } | boolean;
}

interface SwapToken {
  /** Lower case. */
  address: string;
  symbol: string;
  decimals: number;
  occurrences: number;
  name?: string;
  iconUrl?: string;
  [field: string]: unknown;
}

export const SWAPS_SET_LIVENESS = 'SWAPS_SET_LIVENESS';
export const SWAPS_SET_HAS_ONBOARDED = 'SWAPS_SET_HAS_ONBOARDED';

/**
 * Chain '1' counts as live before any action arrives. A chain without an entry reads as not live
 * in `swapsLivenessSelector`.
 */
export const initialState: SwapsState = { isLive: true, hasOnboarded: false, '1': { isLive: true } };

export const setSwapsLiveness = (live: boolean, chainId: string) =>
  ({ type: SWAPS_SET_LIVENESS, payload: { live, chainId } }) as const;
export const setSwapsHasOnboarded = (payload: boolean) =>
  ({ type: SWAPS_SET_HAS_ONBOARDED, payload }) as const;

type SwapsAction = ReturnType<typeof setSwapsLiveness | typeof setSwapsHasOnboarded>;

export function swapsReducer(state = initialState, action: SwapsAction): SwapsState {
  switch (action.type) {
    case SWAPS_SET_LIVENESS: {
      const { live, chainId } = action.payload;
      // Undefined for a chain that has no entry yet. Even `live: false` then adds one, because
      // undefined differs from false.
      const known = state[chainId] as { isLive: boolean } | undefined;
      // Keeps the same state object when nothing changed, so that no save is triggered.
      return known?.isLive === live ? state : { ...state, [chainId]: { ...known, isLive: live } };
    }
    case SWAPS_SET_HAS_ONBOARDED:
      return { ...state, hasOnboarded: Boolean(action.payload) };
    default:
      return state;
  }
}

const controllers = (state: RootState) => state.engine.backgroundState;
export const swapsLivenessSelector = createSelector(
  [(state: RootState) => state.swaps, chainIdSelector],
  (swaps, chainId) => Boolean((swaps[chainId] as { isLive: boolean } | undefined)?.isLive),
);

export const swapsHasOnboardedSelector = (state: RootState) => state.swaps.hasOnboarded;

/** Absent until they have been fetched. */
export const swapsControllerTokens = (state: RootState) => controllers(state).SwapsController?.tokens;

const topAssetsSelector = (state: RootState) => controllers(state).SwapsController?.topAssets;
const contractBalancesSelector = (state: RootState) =>
  controllers(state).TokenBalancesController?.contractBalances;

/**
 * The conversion lets both '1' and '0x1' pass as the main network.
 */
const isMainnet = (chainId: string) => Number(chainId) === 1;

/** The token list has the better names, but only for the main network. */
const listedNamesSelector = createSelector(
  [(state: RootState) => controllers(state).TokenListController?.tokenList, chainIdSelector],
  (tokenList: Record<string, { name: string }> | undefined, chainId) =>
    new Map(
      isMainnet(chainId)
        ? Object.entries(tokenList ?? {}).map(([address, { name }]) => [address.toLowerCase(), name])
        : [],
    ),
);

/**
 * An empty map hands back the same array, so nothing is copied on chains other than the main
 * network.
 */
const withListedNames = (tokens: SwapToken[], names: Map<string, string>): SwapToken[] =>
  names.size
    ? tokens.map(token => {
        // Works because both sides are lower case: the map's keys and the merged tokens'
        // addresses. A token that is not listed keeps the name it had.
        const name = names.get(token.address);
        return name === undefined ? token : { ...token, name };
      })
    : tokens;

/** The service's tokens and the account's own, whose symbols and decimals come from their contracts. */
const mergedTokensSelector = createSelector(
  [swapsControllerTokens, (state: RootState) => controllers(state).TokensController?.tokens],
  (swapsTokens, trackedTokens) => {
    const merged = new Map<string, SwapToken>();
    // The service's tokens go first. A Map keeps the place of the first insertion, so an account
    // token that is already known does not move.
    for (const token of [...(swapsTokens ?? []), ...(trackedTokens ?? [])]) {
      const address = token?.address?.toLowerCase();
      if (!address) continue;
      const { balanceError, image, ...fields } = token as Partial<SwapToken> & Pick<SwapToken, 'symbol'>;
      const { symbol, decimals } = token;
      // The first entry for an address supplies the other fields; a later one replaces just symbol
      // and decimals. If the service gives 0xAB with symbol X, decimals 18 and occurrences 7, and
      // the account has 0xab with symbol Y and decimals '6', the result is one token 0xab with Y,
      // 6 and occurrences 7.
      const known = merged.get(address) ?? { occurrences: 0, ...fields };
      merged.set(address, { ...known, symbol, decimals: Number(decimals), address });
    }
    return [...merged.values()];
  },
);

export const swapsTokensSelector = createSelector(
  [mergedTokensSelector, listedNamesSelector],
  withListedNames,
);

/** A set of addresses: only the keys count. */
export const swapsTokensObjectSelector = createSelector(
  [mergedTokensSelector],
  (tokens): Record<string, undefined> =>
    Object.fromEntries(tokens.map(({ address }) => [address, undefined])),
);

const SHORT_LIST = 5;

/** Tokens that the account holds, filled up to five with others. */
export const swapsTokensWithBalanceSelector = createSelector(
  [mergedTokensSelector, contractBalancesSelector, listedNamesSelector],
  (tokens, balances: Record<string, unknown> | undefined, names) => {
    const held = new Set<string>();
    for (const [address, balance] of Object.entries(balances ?? {}))
      if (Number(balance)) held.add(address.toLowerCase());

    const withBalance: SwapToken[] = [];
    const others: SwapToken[] = [];
    for (const token of tokens) {
      (held.has(token.address) ? withBalance : others).push(token);
      // Stops early once all held tokens are found and the list is long enough. If a held address
      // is missing from the merged list, the sizes do not meet and the loop runs to the end.
      if (withBalance.length === held.size && withBalance.length + others.length >= SHORT_LIST) break;
    }
    // Held tokens are not cut off: 2 held and 9 others give 2 + 3, while 7 held give all 7 and no
    // others.
    const shown = [...withBalance, ...others].slice(0, Math.max(withBalance.length, SHORT_LIST));
    return withListedNames(shown, names);
  },
);

export const swapsTopAssetsSelector = createSelector(
  [topAssetsSelector, mergedTokensSelector, listedNamesSelector],
  (topAssets: { address: string }[] | null | undefined, tokens, names) => {
    // Keeps the order of the top assets and drops those that the merged list does not contain.
    const assets = (topAssets ?? [])
      .map(asset => tokens.find(token => token.address === asset.address.toLowerCase()))
      .filter(token => token !== undefined);
    return withListedNames(assets, names);
  },
);
