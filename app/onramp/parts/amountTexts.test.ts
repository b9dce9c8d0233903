/*
 * Checks that surplus decimals are cut, not rounded, and may be left unspecified.
 */
import { tokenAmountText } from './amountTexts';

it.each([
  [1.239, 2, '1.23'],
  [0.05, undefined, '0.05'],
])('shows %s of a token with %s decimals as %s', (amount, decimals, shown) =>
  expect(tokenAmountText(amount, decimals)).toBe(shown),
);
