import { updateFlagData } from 'app/store/slices/cell';
import { store } from 'app/store/store';

/** Has the account's NFTs, balances and prices loaded anew. Every job on the chain ends with it. */
export function refreshHoldings(): void {
  store.dispatch(updateFlagData());
}
