import { callListeners } from './callListeners';

/** A value that tells when it is set. Screens draw it with `useSignal`. */
export class Signal<T> {
  #listeners = new Set<() => void>();
  constructor(private current: T) {}
  get = () => this.current;
  set = (value: T) => {
    this.current = value;
    callListeners(this.#listeners);
  };
  /** Returns a function that unsubscribes. */
  subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };
}
