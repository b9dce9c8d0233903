import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { marketTitle } from 'app/service/texts/marketTitle';
import type { RootState } from 'app/store/RootState';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';

/** Purchases, visits and sales go by their names in the history, not by what they are to the chain. */
export function useMarketTitle({ transaction }: TransactionRecord): string | undefined {
  const nftData = useSelector(({ cell }: RootState) => cell.nftData);
  const factoryNftData = useSelector(({ cell }: RootState) => cell.factoryNftData);
  return useMemo(
    () => marketTitle(transaction, { nftData, factoryNftData }),
    [transaction, nftData, factoryNftData],
  );
}
