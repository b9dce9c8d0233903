import type { InfiniteData, InfiniteQueryObserver } from '@tanstack/react-query';
import { useCallback, useMemo } from 'react';
import { useObserved } from './useObserved';

export interface Paged<Item> {
  items: Item[];
  /** Until the first answer or failure. */
  isLoading: boolean;
  /** While a further page is under way. */
  isLoadingMore: boolean;
  /** Not even the first page has come. */
  hasFailed: boolean;
  /** Appends the next page and says how that went; "busy" while another load is under way. Never rejects. */
  loadMore(): Promise<'more' | 'end' | 'failed' | 'busy'>;
  /** Begins anew with the first page; a failure leaves the list as it was. Never rejects. */
  restart(): Promise<void>;
}

type Pages<Item> = InfiniteData<Item[]>;
type Observer<Item> = InfiniteQueryObserver<Item[], Error, Pages<Item>, readonly unknown[], number>;

/** A list that comes in pages, counted from 0. `key` and `loadPage` follow the rules of `useRemote`. */
export function usePaged<Item>(
  key: readonly unknown[],
  loadPage: (page: number) => Promise<Item[] | undefined>,
): Paged<Item> {
  const { library, observer, data, isAnswered, isLoadingMore } = useObserved<Pages<Item>, Observer<Item>>(
    key,
    ({ observePages }) => observePages(key, loadPage),
  );

  const loadMore = useCallback(async () => {
    if (!observer || observer.getCurrentResult().isFetching) return 'busy';
    const result = await observer.fetchNextPage();
    return result.isError ? 'failed' : result.data?.pages.at(-1)?.length ? 'more' : 'end';
  }, [observer]);

  const restart = useCallback(async () => {
    if (!observer) return;
    const restore = library?.keepFirstPage(observer.options.queryKey);
    if ((await observer.refetch()).isError) restore?.();
  }, [library, observer]);

  const items = useMemo(() => data?.pages.flat() ?? [], [data]);
  return { items, isLoading: !isAnswered, isLoadingMore, hasFailed: isAnswered && !data, loadMore, restart };
}
