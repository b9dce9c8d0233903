import Fuse from 'fuse.js';
import type { Bookmark } from 'app/store/slices/bookmarks';
import { KnownDappSites } from './KnownDappSites';

const LONGEST_PATTERN = 32;
const MOST = 3;

/** Makes the search for the sites that a typed text may mean. A visited page wins over a known site of that address. */
export function suggestSites(history: Bookmark[]): (input: string) => Bookmark[] {
  const byUrl = new Map<string, Bookmark>();
  for (const site of [...history, ...KnownDappSites]) if (!byUrl.has(site.url)) byUrl.set(site.url, site);
  const index = new Fuse([...byUrl.values()], { keys: ['name', 'url'], threshold: 0.45, distance: 100 });
  return input => index.search(input.slice(0, LONGEST_PATTERN), { limit: MOST }).map(({ item }) => item);
}
