/**
 * Calls listeners in the order they were added, from sets kept in a `WeakMap` under the object
 * that the method was called on, so a proxy and the emitter behind it have separate listeners.
 */
type Listener = (...args: unknown[]) => void;

const listeners = new WeakMap<object, Map<string, Set<Listener>>>();

function listenersOf(emitter: object, event: string): Set<Listener> {
  const events = listeners.get(emitter) ?? new Map<string, Set<Listener>>();
  listeners.set(emitter, events.set(event, events.get(event) ?? new Set()));
  return events.get(event)!;
}

/** The base of Expo's native modules and shared objects. */
export class Emitter {
  addListener(event: string, listener: Listener) {
    listenersOf(this, event).add(listener);
    return { remove: () => this.removeListener(event, listener) };
  }

  removeListener(event: string, listener: Listener): void {
    listenersOf(this, event).delete(listener);
  }

  removeAllListeners(event: string): void {
    listenersOf(this, event).clear();
  }

  emit(event: string, ...args: unknown[]): void {
    // The copy keeps listeners that are added or removed meanwhile from changing this round.
    for (const listener of [...listenersOf(this, event)]) listener(...args);
  }

  release(): void {}
}
