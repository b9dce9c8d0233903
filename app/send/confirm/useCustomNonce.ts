import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { getNetworkNonce } from 'app/engine/networks';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import { setNonce, setProposedNonce } from 'app/store/slices/transaction';

/** For users who number their transactions themselves: puts the payer's next nonce into the draft. Says whether they do. */
export function useCustomNonce(from: string): boolean {
  const dispatch = useDispatch();
  const isOn = useSelector(({ settings }: RootState) => !!settings.showCustomNonce);
  const chainId = useSelector(chainIdSelector);
  useEffect(() => {
    if (!isOn) return undefined;
    const propose = (nonce?: number) => {
      dispatch(setNonce(nonce));
      dispatch(setProposedNonce(nonce));
    };
    let isCurrent = true;
    // The number of another account or network must not stay while the node is asked.
    propose(undefined);
    getNetworkNonce({ from }).then(nonce => isCurrent && propose(nonce), AppLogger.error);
    return () => {
      isCurrent = false;
    };
  }, [isOn, from, chainId, dispatch]);
  return isOn;
}
