import { setLocale } from 'app/i18n/strings';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { requestPushPermission, showPush } from 'platform/push';
import { Engine } from './Engine';
import { TransactionNotifier } from './TransactionNotifier';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const OTHER = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

let mockAppState: (state: string) => void;
jest.mock('platform/appState', () => ({
  onAppState: (listener: typeof mockAppState) => {
    mockAppState = listener;
    return () => undefined;
  },
}));
jest.mock('platform/push', () => ({ requestPushPermission: jest.fn(async () => true), showPush: jest.fn() }));

const notices: object[] = [];
const host = {
  showTransactionNotification: (notice: object) => void notices.push(notice),
  showSimpleNotification: (notice: object) => void notices.push(notice),
  removeNotificationById: jest.fn(),
};

const record = (id: string, change: object = {}) => ({
  id,
  chainId: '56',
  status: 'submitted',
  assetType: 'ETH',
  transaction: { from: ME, to: OTHER, nonce: '0xa' },
  ...change,
});

beforeAll(async () => {
  Engine.init({});
  await setLocale('en');
  expect(TransactionNotifier.getTransactionToView()).toBeUndefined();
  expect(TransactionNotifier.watchSubmittedTransaction(record('early'))).toBeUndefined();
  const transactions = [
    record('left', { transaction: { from: ME, nonce: '0x3' } }),
    record('left silent', { silent: true, transaction: { from: ME, nonce: '0x4' } }),
  ] as unknown as TransactionRecord[];
  Engine.context.TransactionController.update({ transactions });
  TransactionNotifier.init(host);
  Engine.context.TransactionController.update({ transactions: [] });
  expect(notices).toEqual([]);
});

beforeEach(() => {
  jest.useFakeTimers();
  notices.length = 0;
});
afterEach(() => jest.useRealTimers());

const hub = () => Engine.context.TransactionController.hub;

test('the outcome of a transaction from the last run is told, unless it is a silent one', () => {
  hub().emit('left silent:confirmed', record('left silent'));
  hub().emit('left:confirmed', record('left', { transaction: { nonce: '0x3' } }));
  jest.advanceTimersByTime(2000);
  expect(notices).toMatchObject([{ status: 'success', transaction: { id: 'left', nonce: '3' } }]);
});

test('pending, then confirmed', () => {
  TransactionNotifier.watchSubmittedTransaction(record('1'));
  expect(notices).toEqual([{ status: 'pending', transaction: { id: '1' }, autodismiss: undefined }]);
  hub().emit('1:confirmed', record('1', { status: 'confirmed' }));
  expect(host.removeNotificationById).toHaveBeenLastCalledWith('1');
  expect(notices).toHaveLength(1);
  jest.advanceTimersByTime(2000);
  expect(notices[1]).toEqual({ status: 'success', transaction: { id: '1', nonce: '10' }, autodismiss: 5000 });
  hub().emit('1:finished', record('1', { status: 'failed' }));
  jest.advanceTimersByTime(2000);
  expect(notices).toHaveLength(2);
});

test.each([
  ['failed', 'error'],
  ['cancelled', 'cancelled'],
])('a transaction that %s', (status, notice) => {
  TransactionNotifier.watchSubmittedTransaction(record(status));
  hub().emit(`${status}:finished`, record(status, { status }));
  jest.advanceTimersByTime(2000);
  expect(notices[1]).toEqual({ status: notice, transaction: { id: status }, autodismiss: 5000 });
});

test('a speed-up is told, and then one outcome', () => {
  TransactionNotifier.watchSubmittedTransaction(record('slow'));
  for (const event of ['speedup', 'confirmed', 'finished']) {
    hub().emit(`slow:${event}`, record('slow'));
    jest.advanceTimersByTime(2000);
  }
  expect(notices.map(notice => (notice as { status: string }).status)).toEqual([
    'pending',
    'speedup',
    'success',
  ]);
});

test('a speed-up that a block overtakes is not told after the outcome', () => {
  TransactionNotifier.watchSubmittedTransaction(record('quick'));
  hub().emit('quick:confirmed', record('quick'));
  hub().emit('quick:speedup', record('quick'));
  jest.advanceTimersByTime(4000);
  expect(notices).toMatchObject([{ status: 'pending' }, { status: 'success' }]);
});

test('two accounts may use the same number at the same time', () => {
  TransactionNotifier.watchSubmittedTransaction(record('mine'));
  TransactionNotifier.watchSubmittedTransaction(
    record('theirs', { transaction: { from: OTHER, nonce: '0xa' } }),
  );
  hub().emit('mine:confirmed', record('mine'));
  jest.advanceTimersByTime(2000);
  hub().emit('theirs:confirmed', record('theirs'));
  jest.advanceTimersByTime(2000);
  expect(notices).toHaveLength(4);
});

test('in the background the phone tells it, and asks for leave once', async () => {
  mockAppState('background');
  TransactionNotifier.watchSubmittedTransaction(record('far'));
  hub().emit('far:confirmed', record('far'));
  await jest.advanceTimersByTimeAsync(2000);
  mockAppState('active');
  expect(notices).toEqual([]);
  expect(requestPushPermission).toHaveBeenCalledTimes(1);
  expect(showPush).toHaveBeenCalledTimes(2);
  expect(showPush).toHaveBeenLastCalledWith({
    title: 'Transaction #10 Complete!',
    message: 'Tap to view this transaction',
    tag: '{"action":"tx","id":"far"}',
  });
  const views = [1, 2, 3].map(TransactionNotifier.getTransactionToView);
  expect(views).toEqual(['far', 'far', undefined]);
});

describe('an incoming transfer', () => {
  const transfer = (change: object = {}) =>
    ({
      ...record('in', { status: 'confirmed', blockNumber: '20', time: Date.now(), networkID: '56' }),
      transaction: {
        from: OTHER.toLowerCase(),
        to: ME.toLowerCase(),
        value: '0x14d1120d7b160000',
        nonce: '0x1',
      },
      ...change,
    }) as object as TransactionRecord;

  async function arrive(...transactions: TransactionRecord[]) {
    Engine.context.TransactionController.update({ transactions });
    await TransactionNotifier.gotIncomingTransaction('20');
    return notices as { status: string; transaction: object }[];
  }

  beforeEach(() => {
    const identities = { [ME]: { address: ME, name: 'Mine' } };
    Engine.context.PreferencesController.update({ identities, selectedAddress: ME });
    const provider = { type: 'rpc', chainId: '56', ticker: 'BNB', rpcTarget: 'http://127.0.0.1:9' } as const;
    Engine.context.NetworkController.update({ provider });
  });

  test('of coins bears the ticker of their network', async () => {
    expect(await arrive(transfer())).toMatchObject([
      { status: 'received', transaction: { id: 'in', nonce: '1', amount: '1.5', assetType: 'BNB' } },
    ]);
  });

  test('of a listed token bears its own symbol and decimals', async () => {
    const { transaction } = transfer();
    const token = {
      isTransfer: true,
      transferInformation: { contractAddress: OTHER, symbol: 'GLD', decimals: 6 },
      transaction: { ...transaction, value: '0x2625a0' },
    };
    // Strangers may send what they like.
    expect(await arrive(transfer(token))).toEqual([]);
    Engine.context.TokensController.update({ tokens: [{ address: OTHER, symbol: 'GLD', decimals: 6 }] });
    expect(await arrive(transfer(token))).toMatchObject([
      { transaction: { amount: '2.5', assetType: 'GLD' } },
    ]);
  });

  test('that is old, own, elsewhere or not certain is no news', async () => {
    const own = { ...transfer().transaction, from: ME };
    const old = [
      transfer({ blockNumber: '19' }),
      transfer({ time: Date.now() - 600001 }),
      transfer({ transaction: own }),
      transfer({ chainId: '1' }),
      transfer({ chainId: undefined, networkID: '1' }),
      transfer({ status: 'submitted' }),
    ];
    expect(await arrive(...old)).toEqual([]);
  });
});
