import { createSelector } from 'reselect';
import { safeToChecksumAddress } from 'app/engine/addresses';
import { getEther } from 'app/engine/transactionData';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector, tickerSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';

const controllers = (state: RootState) => state.engine.backgroundState;

/**
 * The rows of the token list: the native coin, once the account is tracked, and then each token once. If the user hides
 * zero balances, tokens known to have none are left out.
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
