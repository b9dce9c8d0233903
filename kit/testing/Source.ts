/** A fake controller for tests: a state with listeners. */
export class Source<State extends object> {
  #listeners: ((state: State) => void)[] = [];

  constructor(public state: State) {}

  readonly subscribe = (listener: (state: State) => void) => this.#listeners.push(listener);

  set(change: Partial<State>): void {
    this.state = { ...this.state, ...change };
    for (const listener of this.#listeners) listener(this.state);
  }
}
