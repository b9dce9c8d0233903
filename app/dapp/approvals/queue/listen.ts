import type { EventHub, Handler } from 'kit/controllers/EventHub';

/** Returns the way to stop listening. */
export function listen(hub: EventHub, event: string, handler: Handler): () => void {
  hub.on(event, handler);
  return () => void hub.removeListener(event, handler);
}
