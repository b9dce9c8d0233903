import { createSelector } from 'reselect';
import { TX_SUBMITTED } from 'app/engine/TransactionStatuses';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import { sameNonce } from 'kit/transactions/nextNonce';

/**
 * The record with this id or, after a speed-up, its latest attempt, since only that one can be replaced again.
 * Undefined for another network, because it would be shown with the wrong coin and explorer.
 */
export const selectTransaction = createSelector(
  [
    (state: RootState) => state.engine.backgroundState.TransactionController.transactions,
    chainIdSelector,
    (_: RootState, id: string) => id,
  ],
  (transactions, chainId, id) => {
    const record = transactions.find(one => one.id === id && (one.chainId ?? chainId) === chainId);
    if (record?.status !== TX_SUBMITTED) return record;
    return transactions.filter(one => one.status === TX_SUBMITTED && sameNonce(one, record)).at(-1) ?? record;
  },
);
