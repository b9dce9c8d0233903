import { createSelector } from 'reselect';
import type { RootState } from 'app/store/RootState';
import { tokenListToArray } from 'app/store/tokenLists';
import type { ListedToken, TokenList } from 'kit/controllers/TokenListController';

const none: TokenList = {};

/** The tokens that are known on the current chain, by address. */
export const getTokenList = (state: RootState): TokenList =>
  state.engine.backgroundState.TokenListController?.tokenList ?? none;

export const getTokenListArray = createSelector([getTokenList], tokenListToArray<ListedToken>);
