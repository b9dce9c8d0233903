import { callListeners } from '../controllers/callListeners';

/** A value that tells when it changes. */
export class ObservableStore<State extends object> {
  #listeners = new Set<(state: State) => void>();

  constructor(private state: State) {}

  getState(): State {
    return this.state;
  }

  updateState(change: Partial<State>): void {
    this.state = { ...this.state, ...change };
    callListeners(this.#listeners, this.state);
  }

  subscribe(listener: (state: State) => void): () => void {
    this.#listeners.add(listener);
    return () => this.unsubscribe(listener);
  }

  unsubscribe(listener: (state: State) => void): void {
    this.#listeners.delete(listener);
  }
}
