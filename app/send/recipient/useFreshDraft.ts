import { StackActions } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Engine } from 'app/engine/Engine';
import { getEther } from 'app/engine/transactionData';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { chainIdSelector } from 'app/store/slices/engine';
import { newAssetTransaction } from 'app/store/slices/transaction';
import type { TxMeta } from '../screens';

const newCoinTransaction = () =>
  newAssetTransaction(getEther(Engine.context.NetworkController.state.provider.ticker));

/** Starts the draft over, with the coin, when a payment link arrives or the network changes. */
export function useFreshDraft(
  navigation: ScreenNavigation,
  txMeta: TxMeta | undefined,
  onLink: (address: string) => void,
): void {
  const dispatch = useDispatch();
  const chainId = useSelector(chainIdSelector);

  // A payment link asks for the coin, whatever was to be sent before.
  useEffect(() => {
    if (!txMeta?.target_address) return;
    dispatch(newCoinTransaction());
    onLink(txMeta.target_address);
  }, [txMeta, onLink, dispatch]);

  // An asset, its amount and the address behind a name mean something else on another network.
  const draftChainId = useRef(chainId);
  useEffect(() => {
    if (draftChainId.current === chainId) return;
    draftChainId.current = chainId;
    dispatch(newCoinTransaction());
    const { key: target, index } = navigation.getState();
    if (index > 0) navigation.dispatch({ ...StackActions.popToTop(), target });
  }, [chainId, dispatch, navigation]);
}
