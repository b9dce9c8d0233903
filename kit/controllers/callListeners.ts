/**
 * Calls every listener, even when one of them fails. Its error surfaces as an unhandled rejection and not in
 * whoever reported the news: a sent transaction stays sent when a screen cannot draw it.
 */
export function callListeners<Args extends unknown[]>(
  listeners: Iterable<(...args: Args) => unknown>,
  ...args: Args
): void {
  for (const listener of [...listeners]) {
    try {
      listener(...args);
    } catch (error) {
      void Promise.reject(error);
    }
  }
}
