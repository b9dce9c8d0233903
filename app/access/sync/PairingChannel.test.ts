import { AppLogger } from 'app/engine/AppLogger';
import { PairingChannel } from './PairingChannel';
import type { RelayListener } from './RelayClient';

const mockClient = {
  listener: undefined as RelayListener | undefined,
  publish: async () => {},
  close: () => (mockClient.listener = undefined),
};
jest.mock('./RelayClient', () => ({ RelayClient: jest.fn(() => mockClient) }));

function listen() {
  const channel = new PairingChannel('channel', 'key');
  const told: unknown[] = [];
  channel.addMessageListener(
    () => told.push('error'),
    payload => told.push(payload),
  );
  channel.startSync().catch(error => told.push(error.message));
  const piece = (currentPkg: number, data: string, name = 'channel') =>
    mockClient.listener?.onMessage(name, { event: 'syncing-data', data, currentPkg, totalPkg: 2 });
  return { channel, told, piece };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('pieces join once each, and only those of its own channel', async () => {
  const { told, piece } = listen();
  piece(0, '[1,');
  piece(1, '9,', 'another');
  piece(1, '2,');
  piece(1, '2,');
  piece(2, '3]');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told).toEqual([[1, 2, 3]]);
});

test('a wallet with a gap is an error, and none of its text is logged', async () => {
  const log = jest.spyOn(AppLogger, 'error');
  const { told, piece } = listen();
  piece(0, '{"seed":');
  piece(2, 'winner thank"}');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told).toEqual(['error']);
  expect(log.mock.calls).toEqual([[new Error('Sync::parsing')]]);
});

test('an extension that falls silent halfway is not waited for, nor told of after the screen was left', async () => {
  const { told, piece } = listen();
  await jest.advanceTimersByTimeAsync(29_000);
  piece(0, '[');
  await jest.advanceTimersByTimeAsync(29_000);
  expect(told).toEqual([]);
  await jest.advanceTimersByTimeAsync(1_000);
  expect(told).toEqual(['Sync::timeout']);

  const left = listen();
  left.channel.disconnectWebsockets();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(left.told).toEqual([]);
});
