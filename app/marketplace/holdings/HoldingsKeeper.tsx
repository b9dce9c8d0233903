import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { UnknownAction } from 'redux';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { useLocale } from 'app/i18n/useLocale';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import type { RootState } from 'app/store/RootState';
import { getNftData, setBalance, setHolder, updateFactoryNftData } from 'app/store/slices/cell';
import { finishBookings } from '../orders/bookings';
import { refreshHoldings } from './refreshHoldings';
import { readBalances, readMerchantNfts, readOwnNfts, readPrices } from './readHoldings';
import { showInWallet } from './showInWallet';

/** Polls one value, also whenever the reload flag toggles, and stores what is new. Returns true once it has loaded. */
function useKept<Data>(
  key: unknown[],
  load: (() => Promise<Data | undefined>) | undefined,
  actionFor: (data: Data) => UnknownAction,
): boolean {
  const dispatch = useDispatch();
  const flag = useSelector(({ cell }: RootState) => cell.flag);
  const { data, refresh } = useRemote(key, async () => load?.(), {
    every: REFRESH_INTERVAL,
    enabled: !!load,
  });
  useEffect(() => void refresh(), [flag, refresh]);
  useEffect(() => {
    if (data) dispatch(actionFor(data));
  }, [data, actionFor, dispatch]);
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
    if (hasFinished) refreshHoldings();
    return hasFinished;
  });
  useKept(['ownNfts', account, locale], ofAccount(readAndShowNfts), getNftData);
  useKept(['merchantNfts', account, locale], ofAccount(readMerchantNfts), updateFactoryNftData);
  const hasBalances = useKept(['balances', account], ofAccount(readBalances), setBalance);
  // Prices are loaded after the balances, because storing them first would fill the unknown balances with zeros.
  useKept(['prices'], hasBalances ? readPrices : undefined, setBalance);
  return null;
}
