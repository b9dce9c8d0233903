import { useEffect, useEffectEvent } from 'react';
import { Engine } from 'app/engine/Engine';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { listen } from '../queue/listen';

interface Events {
  /** True once the sheet has loaded its data. */
  isReady: boolean;
  onStarted(): void;
  /** Called however the request was rejected. */
  onRejected(): void;
}

/** Tells a transaction sheet when its request has been shown, and when it was rejected. */
export function useTransactionEvents(id: string, events: Events): void {
  const { isReady } = events;
  const onStarted = useEffectEvent(() => events.onStarted());
  const onRejected = useEffectEvent(() => events.onRejected());
  useEffect(() => {
    if (isReady) onStarted();
  }, [isReady]);
  useEffect(
    () =>
      listen(Engine.context.TransactionController.hub, `${id}:finished`, ({ status }: TransactionRecord) => {
        if (status === 'rejected') onRejected();
      }),
    [id],
  );
}
