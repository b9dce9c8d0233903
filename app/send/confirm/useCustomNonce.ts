import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { getNetworkNonce } from 'app/engine/getNetworkNonce';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import { setNonce, setProposedNonce, type TransactionState } from 'app/store/slices/transaction';

/** If the custom nonce setting is on, puts the sender's next nonce into the draft, where the user can change it. */
export function useCustomNonce(from: string, draft: TransactionState) {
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
  const shown = isOn && draft.nonce !== undefined ? Number(draft.nonce) : undefined;
  // Unless the user has changed it, the wallet finds the next nonce when it signs.
  return { isOn, shown, own: shown === draft.proposedNonce ? undefined : shown };
}
