/*
 * Keeps the favorite collectibles of each account, apart by chain, and picks out of the state what
 * belongs to the selected account on the current chain. The reducer here changes only `favorites`;
 * the contracts and the collectibles themselves are read from the mirrored CollectiblesController.
 * All three lists go through one lookup, by account and then by chain id. A favorite is told apart
 * by its token id and address together.
 */
import { createSelector } from 'reselect';
import type { Collectible, CollectibleContract } from 'kit/controllers/CollectiblesController';
import type { RootState } from '../RootState';
import { compareTokenIds } from '../tokenLists';
import { chainIdSelector, selectedAddressSelector } from './engine';

interface FavoriteCollectible {
  tokenId: string | number;
  address: string;
}

export interface CollectiblesState {
  /** By account, then by chain id. */
  favorites: Record<string, Record<string, FavoriteCollectible[]>>;
}

export const ADD_FAVORITE_COLLECTIBLE = 'ADD_FAVORITE_COLLECTIBLE';
export const REMOVE_FAVORITE_COLLECTIBLE = 'REMOVE_FAVORITE_COLLECTIBLE';

const initialState: CollectiblesState = { favorites: {} };

export const addFavoriteCollectible = (
  selectedAddress: string,
  chainId: string,
  collectible: FavoriteCollectible,
) => ({ type: ADD_FAVORITE_COLLECTIBLE, selectedAddress, chainId, collectible }) as const;
export const removeFavoriteCollectible = (
  selectedAddress: string,
  chainId: string,
  collectible: FavoriteCollectible,
) => ({ type: REMOVE_FAVORITE_COLLECTIBLE, selectedAddress, chainId, collectible }) as const;

/**
 * One shared empty list, so that an account without entries gets the same array each time and
 * whatever is computed from it need not run again.
 */
const none: never[] = [];
const ofAccountAndChain = <Entry>(
  lists: Record<string, Record<string, Entry[]>> | undefined,
  address: string,
  chain: string,
): Entry[] => lists?.[address]?.[chain] ?? none;

export const collectibleContractsSelector = createSelector(
  [
    (state: RootState) => state.engine.backgroundState.CollectiblesController?.allCollectibleContracts,
    selectedAddressSelector,
    chainIdSelector,
  ],
  ofAccountAndChain<CollectibleContract>,
);

export const collectiblesSelector = createSelector(
  [
    (state: RootState) => state.engine.backgroundState.CollectiblesController?.allCollectibles,
    selectedAddressSelector,
    chainIdSelector,
  ],
  ofAccountAndChain<Collectible>,
);

export const favoritesCollectiblesSelector = createSelector(
  [(state: RootState) => state.collectibles.favorites, selectedAddressSelector, chainIdSelector],
  ofAccountAndChain<FavoriteCollectible>,
);

/**
 * Token ids may come as text or number, hence compareTokenIds. Addresses must be equal to the
 * letter, case included.
 */
const isSame = (collectible: FavoriteCollectible) => (favorite: FavoriteCollectible) =>
  compareTokenIds(favorite.tokenId, collectible.tokenId) && favorite.address === collectible.address;

export const isCollectibleInFavoritesSelector = createSelector(
  [favoritesCollectiblesSelector, (_: RootState, collectible: FavoriteCollectible) => collectible],
  (favorites, collectible) => favorites.some(isSame(collectible)),
);

type CollectiblesAction = ReturnType<typeof addFavoriteCollectible | typeof removeFavoriteCollectible>;

export function collectiblesReducer(state = initialState, action: CollectiblesAction): CollectiblesState {
  // Copies the path down to one list and leaves the other accounts and chains untouched. An
  // account or chain met for the first time starts from an empty list.
  const change = (edit: (list: FavoriteCollectible[]) => FavoriteCollectible[]): CollectiblesState => {
    const ofAccount = state.favorites[action.selectedAddress];
    return {
      ...state,
      favorites: {
        ...state.favorites,
        [action.selectedAddress]: { ...ofAccount, [action.chainId]: edit(ofAccount?.[action.chainId] ?? []) },
      },
    };
  };
  switch (action.type) {
    case ADD_FAVORITE_COLLECTIBLE: {
      const { tokenId, address } = action.collectible;
      // Stores just the two identifying fields, whatever else the given object carries.
      return change(list => [...list, { tokenId, address }]);
    }
    case REMOVE_FAVORITE_COLLECTIBLE:
      return change(list => {
        // Takes out one entry at most. Without a match `first` is -1, which equals no index, so
        // the list keeps all its entries.
        const first = list.findIndex(isSame(action.collectible));
        return list.filter((_, index) => index !== first);
      });
    default:
      return state;
  }
}
