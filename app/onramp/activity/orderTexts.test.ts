import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { boughtAmount, paidAmount, priceLines, providerName } from './orderTexts';

const order = (fields: object) => ({ provider: 'AGGREGATOR', cryptocurrency: 'BNB', ...fields }) as FiatOrder;

test('an order whose provider has told nothing yet shows no made-up figures', () => {
  const fresh = order({ amount: null, fee: null, cryptoAmount: null, currency: '', data: null });
  expect([providerName, boughtAmount, paidAmount, priceLines].map(read => read(fresh))).toEqual([
    '...',
    '... BNB',
    '...',
    undefined,
  ]);
});

test('the fee is part of what was paid', () => {
  const paid = order({ amount: 100.3, fee: 0.1, cryptoAmount: 0.1234567, currency: 'EUR' });
  expect(boughtAmount(paid)).toBe('0.12345 BNB');
  expect(priceLines(paid)).toEqual({ amount: '€100.2', fee: '€0.1', total: '€100.3' });
});
