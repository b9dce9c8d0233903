import { pad, toEventSelector, toHex } from 'viem';
import { Analytics } from 'app/analytics/Analytics';
import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { Engine } from 'app/engine/Engine';
import { NATIVE_SWAPS_TOKEN_ADDRESS } from 'app/engine/swaps';
import { TransactionController } from 'kit/controllers/TransactionController';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { approveSwap } from './approveSwap';

jest.mock('app/engine/Engine', () => ({ Engine: { context: {} } }));
jest.mock('app/transactions/submitTransaction', () => ({ approveTransaction: async () => undefined }));

const [me, token, stranger] = ['1', '2', '3'].map(digit => `0x${digit.repeat(40)}` as const);
const log = (address: string, to: `0x${string}`, amount: number) => ({
  address,
  topics: [toEventSelector('Transfer(address,address,uint256)'), pad(stranger), pad(to)],
  data: toHex(amount),
});
const mined = { status: '0x1', gasUsed: '0x32', effectiveGasPrice: '0x2', blockHash: '0xb' };
const logs = [log(token, me, 100), log(token, stranger, 7), log(stranger, me, 7), log(token, me, 50)];
const { SWAP_COMPLETED, SWAP_FAILED, SWAP_TRACKING_FAILED } = ANALYTICS_EVENT_OPTS;

/** Runs a trade to its end; gives what was reported last, and the record that stays. */
async function trade(
  destination: string,
  receipt: object | null,
  status: 'confirmed' | 'failed' | 'rejected',
  lag = 0,
) {
  const answers: Record<string, unknown> = {
    eth_getBalance: toHex(1080),
    eth_getTransactionReceipt: receipt,
    eth_getBlockByHash: { timestamp: '0x19' },
  };
  const swap = {
    destinationToken: { address: destination, decimals: 2 },
    destinationAmount: '200',
    analytics: { token_to: 'T' },
    paramsForAnalytics: { sentAt: '0x10', gasEstimate: 100, ethAccountBalance: toHex(1000) },
  };
  // The machines that lack the block give nothing for the receipt.
  const request = async ({ method }: any) => (lag-- > 0 ? null : answers[method]);
  const controller = new TransactionController(
    { getProvider: () => ({ request }) } as any,
    {},
    { swapsTransactions: { trade: swap } },
  );
  Object.assign(Engine.context, { TransactionController: controller });
  const reported = new Promise<unknown[]>(resolve => {
    jest.spyOn(Analytics, 'trackEvent').mockImplementation(event => resolve([event]));
    jest
      .spyOn(Analytics, 'trackEventWithParameters')
      .mockImplementation((event, params, anonymous) => void (anonymous && resolve([event, params])));
  });
  const transactionHash = status === 'rejected' ? undefined : '0xa';
  const record = { id: 'trade', transaction: { from: me }, transactionHash } as TransactionRecord;
  await approveSwap(record);
  controller.hub.emit('trade:finished', { ...record, status: 'submitted' });
  controller.hub.emit(status === 'confirmed' ? 'trade:confirmed' : 'trade:finished', { ...record, status });
  return { reported: await reported, kept: controller.state.swapsTransactions.trade };
}

it.each([
  ['tokens are counted from the logs', token, '150', '1.5', '75.00%'],
  ['coins are counted from the balance and the fee', NATIVE_SWAPS_TOKEN_ADDRESS, '180', '1.8', '90.00%'],
])('%s', async (_, destination, units, amount, ratio) => {
  const { reported, kept } = await trade(destination, { ...mined, logs }, 'confirmed');
  expect(reported).toEqual([
    SWAP_COMPLETED,
    {
      token_to: 'T',
      time_to_mine: 9,
      estimated_vs_used_gasRatio: '50.00%',
      quote_vs_executionRatio: ratio,
      token_to_amount_received: amount,
    },
  ]);
  expect(kept).toMatchObject({ gasUsed: '0x32', receivedDestinationAmount: units });
  expect(kept).not.toHaveProperty('analytics');
});

it('a trade that fails on the chain brought nothing in', async () => {
  const { reported, kept } = await trade(NATIVE_SWAPS_TOKEN_ADDRESS, { ...mined, status: '0x0' }, 'failed');
  expect(reported).toMatchObject([SWAP_FAILED, { token_to_amount_received: '0' }]);
  expect(kept).not.toHaveProperty('receivedDestinationAmount');
});

it('a trade that was never signed is reported as failed', async () => {
  expect((await trade(token, null, 'rejected')).reported).toEqual([SWAP_FAILED, { token_to: 'T' }]);
});

it('what a trade brought in is asked again of a node that is behind', async () => {
  const { kept } = await trade(token, { ...mined, logs }, 'confirmed', 1);
  expect(kept).toMatchObject({ receivedDestinationAmount: '150' });
});

it('a trade without a receipt is reported as not measured', async () => {
  jest.useFakeTimers();
  const outcome = trade(token, null, 'failed');
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect((await outcome).reported).toEqual([SWAP_TRACKING_FAILED]);
});
