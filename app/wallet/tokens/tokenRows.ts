import { createSelector } from 'reselect';
import { getEther } from 'app/engine/transactionData';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector, tickerSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';

const controllers = (state: RootState) => state.engine.backgroundState;

/** The coin, once the account's balance is followed, and then its tokens, each once. */
export const tokenRowsSelector = createSelector(
  [
    (state: RootState) =>
      selectedAddressSelector(state) in controllers(state).AccountTrackerController.accounts,
    tickerSelector,
    (state: RootState) => controllers(state).TokensController.tokens,
  ],
  (hasCoin, ticker, tokens): AssetRecord[] => {
    const rows = new Map<string, AssetRecord>();
    for (const row of [...(hasCoin ? [getEther(ticker)] : []), ...(tokens ?? [])])
      if (!rows.has(row.address ?? '')) rows.set(row.address ?? '', row);
    return [...rows.values()];
  },
);
