import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { splitTransactionHistory, type TransactionHistory } from './splitTransactionHistory';
import { filterByAddressAndNetwork } from './transactionFilters';

export function importTimeSelector({ engine }: RootState): number | undefined {
  const { identities, selectedAddress } = engine.backgroundState.PreferencesController;
  return identities[selectedAddress]?.importTime;
}

function selectSources(state: RootState) {
  const { NetworkController, TokensController, TransactionController } = state.engine.backgroundState;
  return {
    records: TransactionController.transactions,
    tokens: TokensController.tokens,
    networkId: NetworkController.network,
    chainId: chainIdSelector(state),
    selectedAddress: selectedAddressSelector(state),
    importTime: importTimeSelector(state),
  };
}

/**
 * The selected account's history on the current chain, as `TransactionHistoryList` takes it. `concerns` narrows it,
 * for instance to one token; keep it the same with `useCallback`.
 *
 * @example <TransactionHistoryList {...useTransactionHistory(concernsToken)} header={overview} />
 */
export function useTransactionHistory(concerns?: (record: TransactionRecord) => boolean): TransactionHistory {
  const sources = useSelector(selectSources, shallowEqual);
  return useMemo(() => {
    const { records, tokens, selectedAddress, networkId, chainId, importTime } = sources;
    const isListed = (record: TransactionRecord) =>
      filterByAddressAndNetwork(record, tokens, selectedAddress, networkId, chainId) &&
      (!concerns || concerns(record));
    return splitTransactionHistory(records, selectedAddress, importTime, isListed);
  }, [sources, concerns]);
}
