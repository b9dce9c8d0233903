import { AppLogger } from 'app/engine/AppLogger';
import { chainIdSelector } from 'app/store/slices/engine';
import { resetTransaction, setTransactionObject } from 'app/store/slices/transaction';
import { store } from 'app/store/store';
import type { TxMeta } from '../screens';
import { readLinkDraft } from './readLinkDraft';

/** "void": the network has changed, or another sending has taken the draft. */
export type LinkStatus = 'ready' | 'failed' | 'void';

/** The store has one draft, and the latest link owns it. */
let latest: object | undefined;

/**
 * Makes a payment link the draft, and reports if it stops being that. The returned function stops watching and clears
 * the draft.
 */
export function followLink(txMeta: TxMeta, onStatus: (status: LinkStatus) => void): () => void {
  const mine = (latest = {});
  const chainId = chainIdSelector(store.getState());
  const ownsDraft = () => latest === mine && !!store.getState().transaction.paymentRequest;
  let isFollowing = true;

  store.dispatch(resetTransaction());
  store.dispatch(setTransactionObject({ paymentRequest: true }));
  const unsubscribe = store.subscribe(() => {
    if (!isFollowing || (ownsDraft() && chainIdSelector(store.getState()) === chainId)) return;
    stop();
    onStatus('void');
  });
  function stop() {
    isFollowing = false;
    unsubscribe();
    if (ownsDraft()) store.dispatch(resetTransaction());
  }

  readLinkDraft(txMeta).then(
    draft => {
      if (!isFollowing) return;
      store.dispatch(setTransactionObject(draft));
      onStatus('ready');
    },
    error => {
      AppLogger.log('A payment link could not be read', error);
      if (isFollowing) onStatus('failed');
    },
  );
  return stop;
}
