import { StackActions, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { getNetworkNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { toLowerCaseEquals } from 'app/engine/general';
import { getTicker } from 'app/engine/transactionData';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector, tickerSelector } from 'app/store/slices/engine';
import type { ThemeColors } from 'app/theme/theme';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { TransactionHistoryList } from '../history/TransactionHistoryList';
import { useTransactionHistory } from '../history/useTransactionHistory';
import { AssetOverview } from './AssetOverview';
import { concernsToken } from './concernsToken';

/** The coin or one token: its balance and actions, and below them what has happened with it. */
export function AssetScreen({ navigation, route: { params } }: ScreenProps<'Asset'>) {
  const chainId = useSelector(chainIdSelector);
  const ticker = useSelector(tickerSelector);
  const swaps = useSelector(
    ({ engine }: RootState) => engine.backgroundState.TransactionController.swapsTransactions,
  );
  // Only its address makes an asset a token, whatever it calls itself. The coin is that of the network shown now.
  const token = params?.address;
  // On another network the same address may be another token, whose decimals decide how much is sent.
  const listed = useSelector(({ engine }: RootState) =>
    engine.backgroundState.TokensController.tokens.find(
      one => token && toLowerCaseEquals(one.address, token),
    ),
  );
  const { key } = useRoute();
  const [openedOn] = useState(chainId);
  const isGone = !!token && !listed && chainId !== openedOn;
  useEffect(() => {
    // This screen alone goes, also from below others.
    if (isGone)
      navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState().key });
  }, [isGone, navigation, key]);
  const asset = useMemo(
    () => ({ ...params, ...(token ? listed : { isETH: true, symbol: getTicker(ticker) }) }),
    [params, token, listed, ticker],
  );
  const history = useTransactionHistory(
    useCallback(
      (record: TransactionRecord) => !token || concernsToken(record, token, chainId, swaps),
      [token, chainId, swaps],
    ),
  );
  useHeader(
    navigation,
    useCallback(
      (colors: ThemeColors) => getNetworkNavbarOptions(asset.symbol ?? '', false, navigation, colors),
      [asset.symbol, navigation],
    ),
  );

  return (
    <TransactionHistoryList
      {...history}
      assetSymbol={asset.symbol}
      header={<AssetOverview asset={asset} navigation={navigation} />}
    />
  );
}
