import Fuse from 'fuse.js';
import { toLowerCaseEquals } from 'app/engine/general';
import type { ListedToken } from 'kit/controllers/TokenListController';

const LONGEST_PATTERN = 32;

const indexes = new WeakMap<readonly ListedToken[], Fuse<ListedToken>>();

/** The token at this address, then those whose name or symbol is like the text, the best first. */
export function searchTokens(tokens: readonly ListedToken[], text: string): ListedToken[] {
  const query = text.trim();
  if (!query) return [];
  let index = indexes.get(tokens);
  if (!index) indexes.set(tokens, (index = new Fuse(tokens, { keys: ['name', 'symbol'], threshold: 0.45 })));
  const exact = tokens.filter(({ address }) => toLowerCaseEquals(address, query));
  const alike = index.search(query.slice(0, LONGEST_PATTERN)).map(({ item }) => item);
  return [...new Set([...exact, ...alike])];
}
