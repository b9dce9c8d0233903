/*
 * Tests how orders take in what their providers answer, with replies set by path in bench.answers.
 * The two tables run processOrder for good and bad answers of several providers. The tests after
 * them put a pending order in the store and run refreshPendingOrders, to check that rounds are
 * shared and that settled orders stay settled. The last one checks the figures shown for unknown
 * and overlong amounts.
 */
import { addFiatOrder, updateFiatOrder, type FiatOrder } from 'app/store/slices/fiatOrders';
import { store } from 'app/store/store';
import { orderFigures } from '../details/orderFigures';
import { bench, ME, Refusal } from '../testing/purchaseBench';
import { aggregatorInitialFiatOrder } from './aggregatorOrders';
import { processOrder } from './processOrder';
import { refreshPendingOrders } from './refreshPendingOrders';

const pending = (provider: string): FiatOrder => ({
  ...aggregatorInitialFiatOrder({ id: 'o1', account: ME, network: bench.chainId() }),
  provider,
});
/**
 * The order's account in lower case. An answer that spells it so must not replace the stored
 * spelling, because orders are found by the exact text.
 */
const lower = ME.toLowerCase();
/**
 * Has no walletAddress and no network, so the merged order must keep those it already had.
 */
const AGGREGATED = {
  id: 'o1',
  status: 'COMPLETED',
  fiatAmount: 100,
  totalFeesFiat: 5,
  cryptoAmount: 0.05,
  fiatCurrency: { id: 'usd', symbol: 'USD', denomSymbol: '$', decimals: 2 },
  cryptoCurrency: { id: 'eth', symbol: 'ETH', decimals: 18 },
  provider: { name: 'Seller' },
};

it.each([
  [
    'AGGREGATOR',
    { '/orders': AGGREGATED },
    { state: 'COMPLETED', amount: 100, cryptoFee: 5, currencySymbol: '$' },
  ],
  [
    'AGGREGATOR',
    {
      '/orders': {
        ...AGGREGATED,
        walletAddress: `0x${'3'.repeat(40)}`,
        cryptoCurrency: { ...AGGREGATED.cryptoCurrency, network: { chainId: '99999' } },
      },
    },
    { state: 'COMPLETED' },
  ],
  [
    'AGGREGATOR',
    { '/orders': { id: 'o1', status: 'constructor', walletAddress: lower } },
    { state: 'PENDING', cryptoAmount: 0 },
  ],
  [
    'TRANSAK',
    {
      '/order/o1': {
        response: {
          id: 'o1',
          status: 'EXPIRED',
          createdAt: '1970-01-02T00:00:00Z',
          walletAddress: lower,
          transactionHash: '',
        },
      },
    },
    { state: 'FAILED', createdAt: 86_400_000, txHash: null },
  ],
  [
    'MOONPAY',
    {
      '/transactions/o1': {
        ...{ id: 'o1', status: 'completed', baseCurrency: { code: 'usd' }, currency: { code: 'bnb_bsc' } },
        ...{ baseCurrencyAmount: 100, feeAmount: 0.1, extraFeeAmount: 0.2, networkFeeAmount: 4 },
      },
    },
    { state: 'COMPLETED', amount: 104.3, fee: 4.3, currency: 'USD', cryptocurrency: 'BNB' },
  ],
  [
    'WYRE_APPLE_PAY',
    {
      '/orders/o1': { id: 'o1', status: 'COMPLETE', dest: `ethereum:${lower}`, transferId: 't1' },
      '/t1/track': { fee: 6, destAmount: 0.05, destCurrency: 'ETH', fees: { ETH: 0.001 } },
    },
    { state: 'COMPLETED', fee: 6, cryptoAmount: 0.05, cryptoFee: 0.001 },
  ],
  [
    'WYRE_APPLE_PAY',
    { '/orders/o1': { id: 'o1', status: 'FAILED', transferId: 'lost' } },
    { state: 'FAILED', fee: null },
  ],
])('an order of %s takes the news and keeps its account and chain', async (provider, replies, expected) => {
  for (const [path, reply] of Object.entries(replies)) bench.answers[path] = () => reply;
  expect(await processOrder(pending(provider))).toMatchObject({
    ...expected,
    account: ME,
    network: bench.chainId(),
  });
});

it.each(['AGGREGATOR', 'TRANSAK', 'MOONPAY', 'WYRE_APPLE_PAY', 'WYRE'])(
  'an order of %s stays as it is after a bad answer, and the log tells nothing of the buyer',
  async provider => {
    // The e-mail address is there to be looked for in the log afterwards.
    const order = { ...pending(provider), data: { email: 'ann@example.org' } };
    // Two refusals, an empty answer, an id that does not match, and another order's id, given both
    // at the top and inside `response`, where Transak's order is read.
    const replies = [
      new Refusal(503),
      new Refusal(404),
      null,
      { id: 0 },
      { id: 'o2', response: { id: 'o2' } },
    ];
    for (const reply of replies) {
      bench.answers[''] = () => reply;
      // Identity matters, not just equal content: refreshPendingOrders takes the same object as a
      // sign that there is no news.
      expect(await processOrder(order)).toBe(order);
    }
    // One log entry for each bad answer. WYRE has no case in processOrder, so its entries come
    // from the default branch.
    expect(bench.logged).toHaveBeenCalledTimes(replies.length);
    expect(JSON.stringify(bench.logged.mock.calls)).not.toMatch(/ann@|0xf39/i);
  },
);

it('reports a settled order of the aggregator once, without a notice', async () => {
  const asked = (bench.answers['/orders'] = jest.fn(() => AGGREGATED));
  store.dispatch(addFiatOrder(pending('AGGREGATOR')));
  // The two calls made together share one round, and the later call finds nothing pending, so the
  // service is asked once.
  await Promise.all([refreshPendingOrders(), refreshPendingOrders()]);
  await refreshPendingOrders();
  await bench.pass();
  expect(asked).toHaveBeenCalledTimes(1);
  expect(bench.events('On-ramp Purchase Completed')).toMatchObject([
    [{}],
    [{ crypto_out: 100, exchange_rate: 1900, provider_onramp: 'Seller' }, true],
  ]);
  // The user is notified only about orders of the other providers; for the aggregator a settled
  // order goes to analytics alone.
  expect(bench.notices).not.toHaveBeenCalled();
});

it('lets no late answer put a settled order back', async () => {
  store.dispatch(addFiatOrder(pending('AGGREGATOR')));
  // The order is cancelled in the store while its answer is on the way. The late PENDING must then
  // be dropped, because the stored order is no longer pending.
  bench.answers['/orders'] = () => {
    store.dispatch(updateFiatOrder({ id: 'o1', provider: 'AGGREGATOR', state: 'CANCELLED' }));
    return { ...AGGREGATED, status: 'PENDING' };
  };
  await refreshPendingOrders();
  expect(bench.orders()).toMatchObject([{ state: 'CANCELLED' }]);
});

it('shows dots for what is unknown, and cuts an amount with more decimals than its token', async () => {
  // A set made of all the figures equals a set of one text only if each figure is that text.
  expect(new Set(Object.values(orderFigures(pending('AGGREGATOR'))))).toEqual(new Set(['...']));
  const cryptoCurrency = { id: 'c', symbol: 'CENT', decimals: 2 };
  // With 2 decimals 94.999 is cut to 94.99, where rounding would give 95.00. The net is 100 - 5 =
  // 95.
  bench.answers['/orders'] = () => ({ ...AGGREGATED, cryptoAmount: 94.999, cryptoCurrency });
  expect(orderFigures(await processOrder(pending('AGGREGATOR')))).toMatchObject({
    tokens: '94.99 CENT',
    net: '$95 USD',
  });
});
