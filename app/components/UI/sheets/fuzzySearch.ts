import Fuse from 'fuse.js';

const LONGEST_PATTERN = 32;

interface FuzzyOptions {
  /** The fields that are searched; inner ones as dotted paths. */
  keys: string[];
  /** From 0, which takes only exact matches, to 1, which takes anything. */
  threshold: number;
  limit?: number;
}

/** Makes a search that forgives slips and puts the best match first. Without a text it gives all items as they are. */
export const fuzzySearch =
  ({ keys, threshold, limit = -1 }: FuzzyOptions) =>
  <Item>(items: readonly Item[], search: string): readonly Item[] => {
    const pattern = search.trim().slice(0, LONGEST_PATTERN);
    if (!pattern) return items;
    return new Fuse(items, { keys, threshold }).search(pattern, { limit }).map(({ item }) => item);
  };
