import { createSelector } from 'reselect';
import { safeToChecksumAddress } from 'app/engine/addresses';
import { getEther } from 'app/engine/transactionData';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector, tickerSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';

const controllers = (state: RootState) => state.engine.backgroundState;

/**
 * The coin, once the account's balance is followed, and then its tokens, each once. If the user wishes, those are left
 * out of which the chain has said that the account holds none.
 */
export const tokenRowsSelector = createSelector(
  [
    (state: RootState) =>
      selectedAddressSelector(state) in controllers(state).AccountTrackerController.accounts,
    tickerSelector,
    (state: RootState) => controllers(state).TokensController.tokens,
    (state: RootState) =>
      state.settings.hideZeroBalanceTokens
        ? controllers(state).TokenBalancesController.contractBalances
        : undefined,
  ],
  (hasCoin, ticker, tokens, balancesToHideBy): AssetRecord[] => {
    const isHidden = ({ address }: AssetRecord) =>
      Number(balancesToHideBy?.[safeToChecksumAddress(address) ?? '']) === 0;
    const rows = new Map<string, AssetRecord>();
    for (const row of [...(hasCoin ? [getEther(ticker)] : []), ...(tokens ?? [])])
      if (!rows.has(row.address ?? '')) rows.set(row.address ?? '', row);
    return [...rows.values()].filter(row => !isHidden(row));
  },
);
