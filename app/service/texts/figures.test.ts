import { toDecimal } from 'kit/units/Decimal';
import { dollarText } from './figures';

test.each([
  [600, '$600'],
  ['4.800000000000001', '$4.80'],
  [30198.8, '$30198.80'],
  [7499.999, '$7500'],
])('the price %j reads %s', (amount, text) => expect(dollarText(toDecimal(amount))).toBe(text));
