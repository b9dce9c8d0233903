import { useDispatch, useSelector } from 'react-redux';
import { getEther } from 'app/engine/transactionData';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { tickerSelector } from 'app/store/slices/engine';
import { toggleReceiveModal } from 'app/store/slices/modals';
import { newAssetTransaction, type AssetRecord } from 'app/store/slices/transaction';

/** Receiving and sending an asset, or the coin where none is named. */
export function useAssetActions(navigation: ScreenNavigation, asset?: AssetRecord) {
  const dispatch = useDispatch();
  const ticker = useSelector(tickerSelector);
  return {
    receive: () => dispatch(toggleReceiveModal(asset)),
    send: () => {
      dispatch(newAssetTransaction(asset && !asset.isETH ? asset : getEther(ticker)));
      navigation.navigate('SendFlowView');
    },
  };
}
