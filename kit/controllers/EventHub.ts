import { callListeners } from './callListeners';

/** Declared as a method, so that a handler may name the payload that it expects of its event. */
export type Handler = { handle(...payload: unknown[]): void }['handle'];

/** A small event emitter. A listener added during `emit` is not called for that emit. */
export class EventHub {
  #handlers = new Map<string, Handler[]>();

  on(event: string, handler: Handler): this {
    this.#handlers.set(event, [...(this.#handlers.get(event) ?? []), handler]);
    return this;
  }

  once(event: string, handler: Handler): this {
    const single = Object.assign(
      (...payload: unknown[]) => {
        this.removeListener(event, single);
        handler(...payload);
      },
      { handler },
    );
    return this.on(event, single);
  }

  removeListener(event: string, handler: Handler): this {
    const handlers = this.#handlers.get(event) ?? [];
    const index = handlers.findIndex(
      one => one === handler || (one as { handler?: Handler }).handler === handler,
    );
    if (index < 0) return this;
    const others = handlers.filter((_, position) => position !== index);
    if (others.length) this.#handlers.set(event, others);
    else this.#handlers.delete(event);
    return this;
  }

  removeAllListeners(event?: string): this {
    if (event === undefined) this.#handlers.clear();
    else this.#handlers.delete(event);
    return this;
  }

  listenerCount(event: string): number {
    return this.#handlers.get(event)?.length ?? 0;
  }

  /** True when somebody listened. */
  emit(event: string, ...payload: unknown[]): boolean {
    const handlers = this.#handlers.get(event) ?? [];
    callListeners(handlers, ...payload);
    return handlers.length > 0;
  }
}
