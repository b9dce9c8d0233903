import { fuzzySearch } from 'app/components/UI/sheets/fuzzySearch';
import type { SwapsTokenInfo } from 'app/engine/swaps';
import { chainAddress } from 'kit/shape/shapes';

const alike = fuzzySearch({ keys: ['symbol', 'address', 'name'], threshold: 0.45, limit: 20 });

/** The address that was pasted into the search, in lower case. */
export const pastedAddress = (search: string) => chainAddress(search.trim())?.toLowerCase();

/** The best matches first. A whole address finds only its own token: one that merely looks alike may be a fake. */
export function findTokens<Token extends SwapsTokenInfo>(tokens: readonly Token[], search: string) {
  const address = pastedAddress(search);
  return address ? tokens.filter(token => token.address === address) : alike(tokens, search);
}
