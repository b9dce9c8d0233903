let running = 0;
const listeners = new Set<() => void>();

/**
 * Holds the automatic lock back while a sheet of the system stands before the app. It lives in memory only, so an app
 * that is ended meanwhile starts again with the user's own lock time.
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
