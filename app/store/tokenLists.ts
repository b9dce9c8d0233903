/**
 * Whether two token ids name the same token. Only the first one may be a number where the other is a text.
 */
export const compareTokenIds = (tokenId: string | number | undefined, other: string | number | undefined) =>
  typeof tokenId === 'number' ? String(tokenId) === other : tokenId === other;

/** The tokens of a record that is keyed by address. */
export const tokenListToArray = <Token>(tokenList: Record<string, Token>): Token[] =>
  Object.values(tokenList);
