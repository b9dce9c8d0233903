import { callListeners } from './callListeners';
import type { Messenger } from './ControllerMessenger';

type Listener<State> = (state: State) => void;

/**
 * A named piece of state with listeners. State is never changed in place: whatever did not change keeps its
 * identity, so that everyone who looks at it can tell by comparing references.
 *
 * With a messenger, each change is also published there as `<name>:stateChange`.
 */
export abstract class Controller<State extends object> {
  abstract readonly name: string;
  #state: State;
  #listeners = new Set<Listener<State>>();

  constructor(
    initialState: State,
    protected readonly messenger?: Messenger,
  ) {
    this.#state = initialState;
  }

  get state(): State {
    return this.#state;
  }

  /** Merges the given fields into the state. Listeners are called only if a value changed. */
  update(change: Partial<State>): void {
    const keys = Object.keys(change) as (keyof State)[];
    if (keys.every(key => Object.is(change[key], this.#state[key]))) return;
    this.#state = { ...this.#state, ...change };
    callListeners(this.#listeners, this.#state);
    this.messenger?.publish(`${this.name}:stateChange`, this.#state);
  }

  /** Returns a function that unsubscribes. */
  subscribe(listener: Listener<State>): () => void {
    this.#listeners.add(listener);
    return () => this.unsubscribe(listener);
  }

  unsubscribe(listener: Listener<State>): void {
    this.#listeners.delete(listener);
  }
}
