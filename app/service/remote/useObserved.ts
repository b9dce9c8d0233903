import { useCallback, useMemo, useSyncExternalStore } from 'react';
import { useLoaded } from 'app/components/hooks/useLoaded';

type Library = typeof import('./observers');

interface Observer<Data> {
  subscribe(listener: () => void): () => void;
  getCurrentResult(): { data?: Data; isFetched: boolean; isFetchingNextPage?: boolean };
}

const loadLibrary = () => import('./observers');

/**
 * Subscribes to the query observer that `make` returns, and creates a new one when `identity` changes. Each field of
 * the result is tracked separately, so a reload with unchanged data causes no render.
 */
export function useObserved<Data, Made>(
  identity: unknown,
  make: (library: Library) => (Made & Observer<Data>) | undefined,
) {
  const library = useLoaded(loadLibrary);
  const hash = JSON.stringify(identity);
  // eslint-disable-next-line react-hooks/exhaustive-deps
  const observer = useMemo(() => library && make(library), [library, hash]);
  const subscribe = useCallback(
    (listener: () => void) => observer?.subscribe(listener) ?? (() => {}),
    [observer],
  );
  const data = useSyncExternalStore(subscribe, () => observer?.getCurrentResult().data);
  const isAnswered = useSyncExternalStore(subscribe, () => !!observer?.getCurrentResult().isFetched);
  const isLoadingMore = useSyncExternalStore(
    subscribe,
    () => !!observer?.getCurrentResult().isFetchingNextPage,
  );
  return { library, observer, data, isAnswered, isLoadingMore };
}
