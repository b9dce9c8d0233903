import { useEffect } from 'react';
import { useSignal } from 'app/components/hooks/useSignal';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import type { Navigation } from 'app/navigation/routeTypes';
import { Signal } from 'kit/controllers/Signal';
import { configurePush } from 'platform/push';

/** Outlives the main screen: the lock and the log-in may come between the tap and the opening of the activity. */
const tapped = new Signal<{ id?: string } | undefined>(undefined);

function onTap(tag: string): void {
  try {
    const { action, id } = JSON.parse(tag);
    if (action === 'tx') tapped.set({ id });
  } catch {
    // Not a notice of ours.
  }
}

/** Opens the activity screen after a tap on a push notification, as soon as `mayOpen` is true. */
export function useTappedNotices(navigation: Navigation, mayOpen: boolean): void {
  const notice = useSignal(tapped);
  useEffect(() => configurePush({ onTap }), []);
  useEffect(() => {
    if (!notice || !mayOpen) return;
    tapped.set(undefined);
    if (notice.id) TransactionNotifier.setTransactionToView(notice.id);
    navigation.navigate('TransactionsHome');
  }, [notice, mayOpen, navigation]);
}
