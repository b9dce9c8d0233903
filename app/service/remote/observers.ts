import {
  focusManager,
  InfiniteQueryObserver,
  QueryClient,
  QueryObserver,
  type InfiniteData,
  type QueryKey,
} from '@tanstack/react-query';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import { onAppState } from 'platform/appState';
import { isInSight } from '../texts/untilSeen';

// The only file that imports the query library. Reach it by `import()`, or the library is loaded at every start.

const client = new QueryClient({
  defaultOptions: {
    // Nothing is kept that no page shows, so that nobody sees what was loaded for an earlier user.
    queries: { retry: false, networkMode: 'always', gcTime: 0, refetchOnWindowFocus: false },
  },
});
client.mount();

const followAttention = () => focusManager.setFocused(isInSight());
followAttention();
onAppState(followAttention);
lockCover.subscribe(followAttention);

/** The library drops a load that nobody waits for any more, but only if it has handed out its `signal`. */
async function loaded<Data>(reply: Promise<Data | undefined>, _signal: AbortSignal): Promise<Data> {
  const data = await reply;
  if (data === undefined) throw new Error('Nothing could be loaded');
  return data;
}

export const observe = <Data>(queryKey: QueryKey, load: () => Promise<Data | undefined>, every?: number) =>
  new QueryObserver<Data>(client, {
    queryKey,
    queryFn: ({ signal }) => loaded(load(), signal),
    refetchInterval: every,
    refetchOnWindowFocus: !!every,
  });

export const observePages = <Item>(
  queryKey: QueryKey,
  loadPage: (page: number) => Promise<Item[] | undefined>,
) =>
  new InfiniteQueryObserver(client, {
    queryKey,
    queryFn: ({ pageParam, signal }) => loaded(loadPage(pageParam), signal),
    initialPageParam: 0,
    // An empty page is asked for again, since more may have been published meanwhile.
    getNextPageParam: (last, _all, page) => (last.length ? page + 1 : page),
  });

/** Drops all pages but the first, so that a reload asks only for that one. Returns the way to bring them back. */
export function keepFirstPage(queryKey: QueryKey): () => void {
  const all = client.getQueryData<InfiniteData<unknown>>(queryKey);
  if (all) client.setQueryData(queryKey, { pages: all.pages.slice(0, 1), pageParams: [0] });
  return () => void client.setQueryData(queryKey, all);
}
