/*
 * Checks which token comes first for symbols, misspellings, addresses and blank text.
 */
import { searchTokens } from './searchTokens';

const token = (name: string, symbol: string, digit: string) => ({
  name,
  symbol,
  decimals: 18,
  address: `0x${digit.repeat(40)}`,
});
/**
 * The address has capital digits, so the lower-cased query below matches only if case is ignored.
 */
const DAI = token('Dai Stablecoin', 'DAI', 'A');
// Anybody can name a token after the address of another one.
const tokens = [token(DAI.address, 'FAKE', 'b'), token('USD Coin', 'USDC', 'c'), DAI];

test.each([
  ['usdc', 'USDC'],
  ['stabelcoin', 'DAI'],
  [` ${DAI.address.toLowerCase()} `, 'DAI'],
  ['zzzz', undefined],
  ['', undefined],
])('"%s" finds %s first', (text, symbol) => expect(searchTokens(tokens, text)[0]?.symbol).toBe(symbol));
