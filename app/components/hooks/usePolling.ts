import { useCallback, useEffect, useRef, useState } from 'react';
import { appState, onAppState } from 'platform/appState';

interface Polled<T> {
  value?: T;
  error?: unknown;
  loading: boolean;
  /** Asks at once; settles when the reply is there. */
  refresh: () => Promise<void>;
}

/**
 * Calls `load` now and every `ms` milliseconds while the screen is there and the app is in front.
 * A reply that was overtaken by a later one, or that belongs to an earlier `load`, is dropped.
 * Keep `load` the same with `useCallback`: a new one starts afresh. Pass `undefined` to rest.
 */
export function usePolling<T>(load: (() => Promise<T>) | undefined, ms: number): Polled<T> {
  type Reply = { load: typeof load; value?: T; error?: unknown };
  const [reply, setReply] = useState<Reply>();
  const latest = useRef({ asked: 0, answered: 0, load });

  const refresh = useCallback(async () => {
    if (!load) return;
    const turn = ++latest.current.asked;
    const accept = (change: (before: Reply | undefined) => Reply) => {
      if (latest.current.load !== load || turn < latest.current.answered) return;
      latest.current.answered = turn;
      setReply(before => change(before?.load === load ? before : undefined));
    };
    try {
      const value = await load();
      accept(() => ({ load, value }));
    } catch (error) {
      accept(before => ({ load, value: before?.value, error }));
    }
  }, [load]);

  useEffect(() => {
    const { current } = latest;
    current.load = load;
    if (!load) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let stopped = false;
    const tick = async () => {
      clearTimeout(timer);
      await refresh();
      clearTimeout(timer);
      if (!stopped && appState() === 'active') timer = setTimeout(tick, ms);
    };
    void tick();
    const stopListening = onAppState(state => {
      if (state === 'active') void tick();
      else clearTimeout(timer);
    });
    return () => {
      stopped = true;
      current.load = undefined;
      clearTimeout(timer);
      stopListening();
    };
  }, [load, ms, refresh]);

  const current = reply?.load === load ? reply : undefined;
  return { value: current?.value, error: current?.error, loading: !!load && !current, refresh };
}
