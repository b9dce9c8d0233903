import type { AssetRecord } from 'app/store/slices/transaction';
import { maxEntry, switchUnit, unitsOf, type Price } from './amountEntry';

const coin: AssetRecord = { isETH: true };
const token = (decimals: number): AssetRecord => ({ address: '0x1', decimals });
const price: Price = { conversionRate: 3000, exchangeRate: 1, currency: 'usd' };

test.each<[AssetRecord, bigint, string]>([
  [coin, 499895000000000000n, '0.499'],
  [coin, -1n, '0.000'],
  [token(6), 640250999n, '640.250'],
  [token(2), 199n, '1.99'],
  [token(0), 10n ** 30n + 1n, '1000000000000000000000000000001'],
])('the greatest amount can be sent as it is written: %#', (asset, available, text) => {
  const entry = maxEntry(available, asset);
  expect(entry.text).toBe(text);
  const most = available > 0n ? available : 0n;
  expect(unitsOf(entry, asset)).toBeLessThanOrEqual(most);
});

test('the greatest amount in fiat does not outgrow the balance when the price falls', () => {
  const entry = maxEntry(10n ** 18n, coin, price);
  expect(entry.text).toBe('3000.000');
  expect(unitsOf(entry, coin, { ...price, conversionRate: 2000 })).toBe(10n ** 18n);
});

test.each<[string, bigint | undefined]>([
  ['100', 33330000000000000n],
  ['1,5', 500000000000000n],
  ['0.003', 1000000000000n],
  ['-1', undefined],
  ['1e3', undefined],
])('"%s" dollars', (text, units) => {
  expect(unitsOf({ text, inFiat: true }, coin, price)).toBe(units);
});

test('fiat without a price is no amount of coins', () => {
  expect(unitsOf({ text: '100', inFiat: true }, coin)).toBeUndefined();
});

test('switching the unit there and back loses no digit', () => {
  const typed = { text: '0.123456789', inFiat: false };
  const inFiat = switchUnit(typed, coin, price);
  expect(inFiat.text).toBe('370.37036');
  expect(switchUnit(inFiat, coin, price)).toEqual(typed);
});
