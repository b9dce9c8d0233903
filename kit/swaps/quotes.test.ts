import { SwapsController } from '../controllers/SwapsController';
import type { Provider } from '../rpc/Provider';
import { RpcError } from '../rpc/errors';
import { startService, type TestService } from '../testing/startService';
import { until } from '../testing/until';
import { NATIVE_SWAPS_TOKEN_ADDRESS as COIN } from './nativeSwapsToken';

const [ME, CONTRACT, GOLD, SILVER, THIEF] = [...'abcde'].map(letter => `0x${letter.repeat(40)}`);
const QUOTES = '/networks/56/quotes';
const word = (hex: string) => hex.replace('0x', '').padStart(64, '0');
const approve = (spender: string, amount: string) => `0x095ea7b3${word(spender)}${word(amount)}`;
const approval = { from: ME, to: GOLD, data: approve(CONTRACT, 'ffff'), value: '0x0', gas: '0xc350' };
const trade = { from: ME, to: CONTRACT, data: '0x1234', value: '0x0' };

/** For 1,000 units of gold; silver has 6 decimals and is worth a hundredth of a coin. */
const quote = (aggregator: string, fields: object = {}) => ({
  ...{ aggregator, trade, sourceAmount: '1000', destinationAmount: '1000000', destinationTokenRate: 0.01 },
  ...{ gasEstimate: 100_000, gasMultiplier: 1.5, maxGas: 400_000, priceSlippage: { bucket: 'low' } },
  ...fields,
});

let service: TestService;
let swaps: SwapsController;
let allowance: string;
/** Approvals that the token refuses, by their call data. */
let refused: string[];
beforeEach(async () => {
  service = await startService();
  allowance = 'ffff';
  refused = [];
  const provider = {
    async request({ params: [{ data }] }: { params: [{ data: string }] }) {
      if (refused.includes(data)) throw new RpcError('execution reverted', 3);
      return `0x${word(allowance)}`;
    },
  } as unknown as Provider;
  swaps = new SwapsController(
    {
      fetchGasFeeEstimates: async () => ({
        gasEstimateType: 'legacy',
        gasFeeEstimates: { low: '1', medium: '5', high: '9' },
      }),
    },
    { swapsUrl: service.url, contracts: { 56: CONTRACT }, chainId: '56', provider },
  );
});
afterEach(() => {
  swaps.stopPollingAndResetState();
  return service.stop();
});

async function ask(reply: unknown, sourceToken = GOLD) {
  service.answers[QUOTES] = reply;
  await swaps.startFetchAndSetQuotes(
    {
      sourceToken,
      destinationToken: SILVER,
      sourceAmount: '1000',
      slippage: 3,
      walletAddress: ME.replace(/a/g, 'A'),
    },
    { destinationTokenInfo: { decimals: 6 } },
  );
  return swaps.state;
}

test('the best quote leaves most after gas, so a cheaper fee can make another one the best', async () => {
  const rich = quote('rich', { destinationAmount: '1020000', gasEstimate: 200_000, destinationTokenRate: 5 });
  expect((await ask({ quotes: [quote('lean'), rich] })).topAggId).toBe('lean');
  expect(swaps.state.quoteValues.lean).toEqual({
    ...{ ethFee: '0.0005', maxEthFee: '0.00075', overallValueOfQuote: '0.0095' },
    ...{ tradeGasLimit: '100000', tradeMaxGasLimit: '150000' },
  });

  swaps.updateQuotesWithGasPrice({ maxFeePerGas: '4', maxPriorityFeePerGas: '0.5', estimatedBaseFee: '0.5' });
  swaps.updateSelectedQuoteWithGasLimit('0xf4240');
  expect(swaps.state.topAggId).toBe('rich');
  expect(swaps.state.quoteValues).toMatchObject({
    rich: { ethFee: '0.0002', maxEthFee: '0.004', tradeMaxGasLimit: '300000' },
    lean: { maxEthFee: '0.0006' },
  });
});

test('without a rate the exact amount decides, and then the fee', async () => {
  const offer = (name: string, last: number, gasEstimate: number) =>
    quote(name, {
      destinationTokenRate: null,
      destinationAmount: `100000000000000000000${last}`,
      gasEstimate,
    });
  const { topAggId } = await ask({
    quotes: [offer('less', 0, 50_000), offer('dear', 1, 900_000), offer('best', 1, 800_000)],
  });
  expect(topAggId).toBe('best');
});

test.each([
  ['goes to another contract', { trade: { ...trade, to: THIEF } }],
  ['calls the token itself', { trade: { ...trade, to: GOLD } }],
  ['comes from another account', { trade: { ...trade, from: THIEF } }],
  ['sells another amount', { sourceAmount: '1001' }],
  ['allows more slippage', { slippage: 50 }],
  ['brings nothing', { destinationAmount: '0' }],
  ['has no readable amount', { destinationAmount: '1e30' }],
  ['has no call data', { trade: { ...trade, data: 'pay' } }],
])('a quote that %s is dropped', async (_, fields) => {
  const { quotes } = await ask({
    quotes: [quote('bad', { destinationAmount: '9000000', ...fields }), quote('good')],
  });
  expect(Object.keys(quotes)).toEqual(['good']);
});

test('coins sent beyond the amount count as fee; too few spoil the quote', async () => {
  const paying = (name: string, value: string) => quote(name, { trade: { ...trade, value } });
  const { quoteValues } = await ask(
    { quotes: [paying('short', '0x1'), paying('greedy', '1000000000000001000')] },
    COIN,
  );
  expect(quoteValues).toEqual({
    greedy: expect.objectContaining({ ethFee: '1.0005', maxEthFee: '1.00075' }),
  });
});

test.each([
  ['3e8', null, '0.0005'],
  ['3e7', approval, '0.00075'],
])(
  'an allowance of 0x%s on the chain decides about the approval, whose gas counts',
  async (allowed, needed, ethFee) => {
    allowance = allowed;
    const state = await ask({ approval, quotes: [quote('one')] });
    expect([state.approvalTransaction, state.quoteValues.one.ethFee]).toEqual([needed, ethFee]);
  },
);

test.each([
  ['an allowance that is left is taken back first', '1', [], approve(CONTRACT, '0'), '0.001'],
  ['nothing is offered when that is refused too', '1', [approve(CONTRACT, '0')], undefined, undefined],
  ['nothing is offered when no allowance is in the way', '0', [], undefined, undefined],
])('a token refuses the approval: %s', async (_, allowed, alsoRefused, reset, ethFee) => {
  allowance = allowed;
  refused = [approval.data, ...alsoRefused];
  const state = await ask({ approval, quotes: [quote('one')] });
  expect([state.approvalReset?.data, state.quoteValues.one?.ethFee]).toEqual([reset, ethFee]);
  expect(state.error.key).toBe(reset ? null : 'error-fetching-quotes');
});

test.each([
  ['is missing', null],
  ['names another spender', { ...approval, data: approve(THIEF, 'ffff') }],
  ['is for another token', { ...approval, to: SILVER }],
  ['is for another account', { ...approval, from: THIEF }],
  ['is a transfer', { ...approval, data: approval.data.replace('095ea7b3', 'a9059cbb') }],
  ['sends coins along', { ...approval, value: '0x1' }],
  ['is too small', { ...approval, data: approve(CONTRACT, '3e7') }],
])('a needed approval that %s is an error', async (_, given) => {
  allowance = '0';
  const state = await ask({ approval: given, quotes: [quote('one')] });
  expect(state).toMatchObject({
    error: { key: 'error-fetching-quotes' },
    topAggId: null,
    approvalTransaction: null,
  });
});

test.each([
  [{ quotes: [] }, 'quotes-not-available'],
  [{ quotes: 'many' }, 'error-fetching-quotes'],
  [500, 'error-fetching-quotes'],
])('the reply %j ends the polling with %s', async (reply, key) => {
  expect(await ask(reply)).toMatchObject({ isInPolling: false, error: { key } });
});

test('quotes are fetched for three rounds and then expire', async () => {
  const left = new Set<number>();
  swaps.subscribe(state => state.topAggId && left.add(state.pollingCyclesLeft));
  await ask({ refreshSeconds: 1, quotes: [quote('one')] });
  await until(() => swaps.state.error.key);
  expect([[...left], service.requests.length]).toEqual([[2, 1, 0], 3]);
  expect(swaps.state).toMatchObject({ isInPolling: false, topAggId: null, error: { key: 'quotes-expired' } });
}, 20_000);

test.each([
  ['a stop', () => swaps.stopPollingAndResetState()],
  ['a change of the chain', () => swaps.configure({ chainId: '1' })],
])('an answer that comes after %s is dropped', async (_, interrupt) => {
  const release = service.hold();
  const asking = ask({ quotes: [quote('late')] });
  await until(() => service.requests.length);
  interrupt();
  release();
  expect(await asking).toMatchObject({ isInPolling: false, topAggId: null, error: { key: null } });
});

test('a looked-up token must be the one that was asked for, and cannot vouch for itself', async () => {
  const token = { address: GOLD, symbol: 'GLD', decimals: 18 };
  service.answers['/networks/56/token'] = { ...token, occurrences: 9 };
  expect(await swaps.fetchTokenMetadata(GOLD)).toEqual(token);
  await expect(swaps.fetchTokenMetadata(SILVER)).rejects.toThrow('another token');
});
