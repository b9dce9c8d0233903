import { amountText, dollarText } from './figures';

test.each([
  ['50000.000', '50,000'],
  ['8750.5', '8,750.5'],
  [0, '0'],
  ['0.000000000000000001', '0.000000000000000001'],
  [undefined, '--'],
  ['soon', '--'],
])('the amount %j reads %s', (amount, text) => expect(amountText(amount)).toBe(text));

test.each([
  [600, '$600'],
  ['4.800000000000001', '$4.80'],
  [30198.8, '$30,198.80'],
  [7499.999, '$7,500'],
  [undefined, '--'],
])('the price %j reads %s', (amount, text) => expect(dollarText(amount)).toBe(text));
