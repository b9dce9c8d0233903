/**
 * Calls every listener, even if one throws. The error surfaces as an unhandled rejection instead of reaching the
 * emitter, so that, for example, a failing screen cannot make a sent transaction look failed.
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
