import { createSelector } from 'reselect';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';

/** The record with this id. Undefined for another network, because it would be shown with the wrong coin and explorer. */
export const selectTransaction = createSelector(
  [
    (state: RootState) => state.engine.backgroundState.TransactionController.transactions,
    chainIdSelector,
    (_: RootState, id: string) => id,
  ],
  (transactions, chainId, id) =>
    transactions.find(one => one.id === id && (one.chainId ?? chainId) === chainId),
);
