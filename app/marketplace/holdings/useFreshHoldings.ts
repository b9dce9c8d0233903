import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import { refreshHoldings } from './refreshHoldings';

/** The balances, for a page that wants them and the NFTs loaded anew when it opens. */
export function useFreshHoldings() {
  useEffect(refreshHoldings, []);
  return useSelector(({ cell }: RootState) => cell.coinBalance);
}
