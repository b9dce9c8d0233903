import { priceToPay } from './priceToPay';

test.each<[string | undefined, string | undefined, boolean]>([
  ['100', '101000000000000000000', true],
  ['100', '101000000000000000001', false],
  ['100', '5', true],
  ['1e-7', '100000000000', true],
  ['0', '1', false],
  ['1', '0', false],
  ['Infinity', '1', false],
  ['0x64', '1', false],
  [undefined, '1', false],
  ['1', undefined, false],
])('shown as %s LMR and taking %s units: bought is %s', (price, priceRaw, isBought) => {
  expect(priceToPay({ price, priceRaw })).toBe(isBought ? BigInt(priceRaw!) : undefined);
});
