/** Plays a controller that others follow: a state that tells its listeners of changes. */
export class Source<State extends object> {
  #listeners: ((state: State) => void)[] = [];

  constructor(public state: State) {}

  readonly subscribe = (listener: (state: State) => void) => this.#listeners.push(listener);

  set(change: Partial<State>): void {
    this.state = { ...this.state, ...change };
    for (const listener of this.#listeners) listener(this.state);
  }
}
