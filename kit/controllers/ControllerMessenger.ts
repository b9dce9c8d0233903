type Handler = (...payload: any[]) => void;

/** Carries events between controllers and everyone who watches them. */
export class ControllerMessenger {
  #handlers = new Map<string, Set<Handler>>();

  publish(event: string, ...payload: unknown[]): void {
    for (const handler of [...(this.#handlers.get(event) ?? [])]) handler(...payload);
  }

  /** Returns the way to stop listening. */
  subscribe(event: string, handler: Handler): () => void {
    let handlers = this.#handlers.get(event);
    if (!handlers) this.#handlers.set(event, (handlers = new Set()));
    handlers.add(handler);
    return () => this.unsubscribe(event, handler);
  }

  unsubscribe(event: string, handler: Handler): void {
    this.#handlers.get(event)?.delete(handler);
  }
}
