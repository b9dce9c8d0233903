import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import { updateFlagData } from 'app/store/slices/cell';

/** The balances, for a page that wants them and the NFTs loaded anew when it opens. */
export function useFreshHoldings() {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(updateFlagData()), [dispatch]);
  return useSelector(({ cell }: RootState) => cell.coinBalance);
}
