import type { EventHub, Handler } from 'kit/controllers/EventHub';

/** Returns a function that unsubscribes. */
export function listen(hub: EventHub, event: string, handler: Handler): () => void {
  hub.on(event, handler);
  return () => void hub.removeListener(event, handler);
}
