import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { getNetworkNonce } from 'app/engine/getNetworkNonce';
import type { RootState } from 'app/store/RootState';

/** The transaction's nonce, for users who have custom nonces on. Unless they change it, the wallet picks the next. */
export function useNonce(from: string) {
  const isOn = useSelector(({ settings }: RootState) => !!settings.showCustomNonce);
  const [proposedNonce, setProposedNonce] = useState<number>();
  const [chosen, setNonce] = useState<number>();
  useEffect(() => {
    if (isOn) getNetworkNonce({ from }).then(setProposedNonce, AppLogger.error);
  }, [isOn, from]);
  const nonce = chosen ?? proposedNonce;
  return { isOn, proposedNonce, nonce, ownNonce: nonce === proposedNonce ? undefined : nonce, setNonce };
}
