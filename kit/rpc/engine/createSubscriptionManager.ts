import type { BlockTracker } from '../BlockTracker';
import { invalidParams } from '../errors';
import type { Provider } from '../Provider';
import { ChainCursor, readBlocks, readLogs, type ReadRange } from './ChainCursor';
import type { EngineNotification } from './JsonRpcEngine';
import { fromTable, listOf, type Middleware } from './Middleware';
import { Watches } from './Watches';

function readerOf([kind, filter]: unknown[]): ReadRange {
  if (kind === 'newHeads') return readBlocks(({ transactions, uncles, withdrawals, ...header }) => [header]);
  if (kind === 'logs') return readLogs(filter ?? {});
  throw invalidParams('Only "newHeads" and "logs" can be subscribed to.');
}

/** `eth_subscribe` for a node that is reached over HTTP. The chain is watched only while somebody subscribes. */
export function createSubscriptionManager(
  provider: Provider,
  blockTracker: BlockTracker,
  notify: (notification: EngineNotification) => void,
): { middleware: Middleware; destroy(): void } {
  const subscriptions = new Watches<ChainCursor>();
  let isWatching = false;
  let isDestroyed = false;

  function onBlock() {
    for (const [subscription, cursor] of subscriptions)
      cursor
        .advance()
        .then(news => {
          if (!subscriptions.has(subscription)) return;
          for (const result of news) notify({ method: 'eth_subscription', params: { subscription, result } });
        })
        // What was missed comes with the next block.
        .catch(() => undefined);
  }

  function watchIfNeeded() {
    if (isDestroyed) subscriptions.clear();
    if (isWatching === subscriptions.size > 0) return;
    isWatching = !isWatching;
    if (isWatching) blockTracker.on('latest', onBlock);
    else blockTracker.removeListener('latest', onBlock);
  }

  return {
    middleware: fromTable({
      async eth_subscribe(request) {
        const read = readerOf(listOf(request));
        const id = await subscriptions.open(() => ChainCursor.atHead(provider, read));
        watchIfNeeded();
        return id;
      },
      eth_unsubscribe(request) {
        const wasThere = subscriptions.delete(listOf(request)[0]);
        watchIfNeeded();
        return wasThere;
      },
    }),
    destroy() {
      isDestroyed = true;
      watchIfNeeded();
    },
  };
}
