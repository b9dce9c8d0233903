import type { QueryObserver } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useObserved } from './useObserved';

/** The polling interval of the marketplace's pages, in milliseconds. */
export const REFRESH_INTERVAL = 6000;

export interface Remote<Data> {
  /** The last good answer. What did not change in it keeps its identity. */
  data?: Data;
  /** Until the first answer or failure. */
  isLoading: boolean;
  /** Loads anew, in place of a load that is under way. Never rejects. */
  refresh(): Promise<void>;
}

/**
 * Loads something when the page opens, and with `every` again and again. The polling rests while the app is locked or
 * in the background, and catches up on return. `load` fails by throwing or by giving `undefined`.
 *
 * `key` holds everything that `load` depends on: an answer for another key is never shown, and pages with the same
 * key share their answers.
 *
 * @example
 * const { data } = useRemote(['product', id], async () => (await ServiceApi.getProductDel(id)).data);
 */
export function useRemote<Data>(
  key: readonly unknown[],
  load: () => Promise<Data | undefined>,
  { every, enabled = true }: { every?: number; enabled?: boolean } = {},
): Remote<Data> {
  const { observer, data, isAnswered } = useObserved<Data, QueryObserver<Data>>(
    [key, every, enabled],
    library => (enabled ? library.observe(key, load, every) : undefined),
  );
  const refresh = useCallback(async () => void (await observer?.refetch()), [observer]);
  return { data, isLoading: enabled && !isAnswered, refresh };
}
