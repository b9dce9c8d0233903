import { callListeners } from './callListeners';
import type { Handler } from './EventHub';

/** What a controller needs of a messenger. */
export interface Messenger {
  publish(event: string, ...payload: unknown[]): void;
  subscribe(event: string, handler: Handler): () => void;
  unsubscribe(event: string, handler: Handler): void;
}

/** Carries events between controllers and everyone who watches them. */
export class ControllerMessenger implements Messenger {
  #handlers = new Map<string, Set<Handler>>();

  publish(event: string, ...payload: unknown[]): void {
    callListeners(this.#handlers.get(event) ?? [], ...payload);
  }

  /** Returns a function that unsubscribes. */
  subscribe(event: string, handler: Handler): () => void {
    let handlers = this.#handlers.get(event);
    if (!handlers) this.#handlers.set(event, (handlers = new Set()));
    handlers.add(handler);
    return () => this.unsubscribe(event, handler);
  }

  unsubscribe(event: string, handler: Handler): void {
    this.#handlers.get(event)?.delete(handler);
  }

  /** A messenger for one controller, which may publish only events that start with its own name. */
  getRestricted({ name }: { name: string }): Messenger {
    return {
      publish: (event, ...payload) => {
        if (!event.startsWith(`${name}:`)) throw new Error(`${name} may not publish "${event}"`);
        this.publish(event, ...payload);
      },
      subscribe: (event, handler) => this.subscribe(event, handler),
      unsubscribe: (event, handler) => this.unsubscribe(event, handler),
    };
  }
}
