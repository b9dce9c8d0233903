import { useEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { UnknownAction } from 'redux';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { useLocale } from 'app/i18n/useLocale';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import type { RootState } from 'app/store/RootState';
import {
  cellReducer,
  getNftData,
  setBalance,
  setHolder,
  updateFactoryNftData,
  updateFlagData,
} from 'app/store/slices/cell';
import { finishBookings } from '../orders/bookings';
import { readBalances, readMerchantNfts, readOwnNfts, readPrices } from './readHoldings';
import { showInWallet } from './showInWallet';

type CellAction = Parameters<typeof cellReducer>[1] & UnknownAction;

/**
 * Polls one value, reloads it when the reload flag toggles, and stores it if it changed. Returns true once it has
 * loaded.
 */
function useKept<Data>(
  key: unknown[],
  load: (() => Promise<Data | undefined>) | undefined,
  actionFor: (data: Data) => CellAction,
): boolean {
  const store = useStore<RootState>();
  const { data, refresh } = useRemote(key, async () => load?.(), {
    every: REFRESH_INTERVAL,
    enabled: !!load,
  });

  useEffect(() => {
    if (!data) return;
    const { cell } = store.getState();
    const action = actionFor(data);
    if (JSON.stringify(cellReducer(cell, action)) !== JSON.stringify(cell)) store.dispatch(action);
  }, [data, actionFor, store]);

  const flag = useSelector(({ cell }: RootState) => cell.flag);
  const seen = useRef(flag);
  useEffect(() => {
    if (seen.current !== flag) void refresh();
    seen.current = flag;
  }, [flag, refresh]);

  return !!data;
}

async function readAndShowNfts(account: string) {
  const nfts = await readOwnNfts(account);
  void showInWallet(account, nfts);
  return nfts;
}

/** Draws nothing. The one writer of the NFTs, balances and prices that the marketplace's pages read from the store. */
export function HoldingsKeeper() {
  const dispatch = useDispatch();
  const account = useSelectedAddress();
  const locale = useLocale();
  const ofAccount = <Data,>(read: (owner: string) => Promise<Data>) =>
    account ? () => read(account) : undefined;

  useEffect(() => void dispatch(setHolder(account ?? '')), [account, dispatch]);
  // Once, for those that a restart has interrupted. The page of the orders keeps trying.
  useRemote(['bookings', account], async () => {
    const hasFinished = !!account && (await finishBookings(account));
    if (hasFinished) dispatch(updateFlagData());
    return hasFinished;
  });
  useKept(['ownNfts', account, locale], ofAccount(readAndShowNfts), getNftData);
  useKept(['merchantNfts', account, locale], ofAccount(readMerchantNfts), updateFactoryNftData);
  const hasBalances = useKept(['balances', account], ofAccount(readBalances), setBalance);
  // Prices are loaded after the balances, because storing them first would fill the unknown balances with zeros.
  useKept(['prices'], hasBalances ? readPrices : undefined, setBalance);
  return null;
}
