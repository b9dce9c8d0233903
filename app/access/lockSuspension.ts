let running = 0;
const listeners = new Set<() => void>();

/**
 * Suspends the automatic lock while a system dialog covers the app. The state is in memory only, so an app that is
 * killed meanwhile restarts with the user's normal lock time.
 */
export const lockSuspension = {
  isActive: () => running > 0,

  async during<Result>(task: () => Promise<Result>): Promise<Result> {
    running++;
    try {
      return await task();
    } finally {
      if (--running === 0) for (const listener of listeners) listener();
    }
  },

  onEnd(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
