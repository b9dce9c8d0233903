/*
 * Puts filters in front of subscriptions, both working on the same node. A request that the
 * filters pass on reaches the subscriptions, and from there the caller's next, while subscription
 * news leaves through notify.
 */
import { Engine } from 'app/engine/Engine';
import { createFilterMiddleware } from 'kit/rpc/engine/createFilterMiddleware';
import { createSubscriptionManager } from 'kit/rpc/engine/createSubscriptionManager';
import type { EngineNotification } from 'kit/rpc/engine/JsonRpcEngine';
import type { Middleware } from 'kit/rpc/engine/Middleware';
import type { Provider } from 'kit/rpc/Provider';

/** The filters and subscriptions of one loaded page, or of one peer. */
export function createWatchMiddleware(node: Provider, notify: (news: EngineNotification) => void) {
  const filters = createFilterMiddleware(node);
  const { _blockTracker } = Engine.context.NetworkController.provider;
  const subscriptions = createSubscriptionManager(node, _blockTracker, notify);
  // Being async, the inner step turns a synchronous throw into a rejected promise.
  const middleware: Middleware = (request, next) =>
    filters(request, async passed => subscriptions.middleware(passed, next));
  return { middleware, destroy: subscriptions.destroy };
}
