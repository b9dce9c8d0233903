import { callListeners } from './callListeners';

interface AnyController {
  readonly name: string;
  readonly state: object;
  subscribe(listener: () => void): unknown;
}

/** Combines several controllers: exposes their states by name, and one subscription for all their changes. */
export class ComposableController {
  #listeners = new Set<(state: Record<string, object>) => void>();

  constructor(private readonly controllers: readonly AnyController[]) {
    for (const controller of controllers)
      controller.subscribe(() => {
        if (this.#listeners.size) callListeners(this.#listeners, this.state);
      });
  }

  get state(): Record<string, object> {
    return Object.fromEntries(this.controllers.map(controller => [controller.name, controller.state]));
  }

  /** All states merged into one record. */
  get flatState(): Record<string, unknown> {
    return Object.assign({}, ...this.controllers.map(controller => controller.state));
  }

  subscribe(listener: (state: Record<string, object>) => void): () => void {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  }
}
