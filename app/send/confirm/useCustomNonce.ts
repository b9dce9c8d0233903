import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { getNetworkNonce } from 'app/engine/getNetworkNonce';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import { setNonce, setProposedNonce } from 'app/store/slices/transaction';

/**
 * If the custom nonce setting is on, puts the sender's next nonce into the draft. Returns whether the setting is on.
 */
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
    // Clears the nonce of the previous account or network while the new one is fetched.
    propose(undefined);
    getNetworkNonce({ from }).then(nonce => isCurrent && propose(nonce), AppLogger.error);
    return () => {
      isCurrent = false;
    };
  }, [isOn, from, chainId, dispatch]);
  return isOn;
}
