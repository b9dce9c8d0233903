import { useCallback, useMemo, useSyncExternalStore } from 'react';
import { useLoaded } from 'app/components/hooks/useLoaded';

type Library = typeof import('./observers');

interface Observer<Data> {
  subscribe(listener: () => void): () => void;
  getCurrentResult(): { data?: Data; isFetched: boolean; isFetchingNextPage?: boolean };
}

const loadLibrary = () => import('./observers');

/**
 * Follows the observer that `make` gives, and makes a new one when `identity` changes. Each part of its result is
 * followed by itself, so that a load that brings nothing new draws nothing.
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
