import { Engine } from 'app/engine/Engine';
import { StorageKeys } from 'app/StorageKeys';
import { persistor } from 'app/store/store';
import { createId } from 'kit/controllers/createId';
import { openEnvelope, sealEnvelope } from 'kit/walletConnect/envelope';
import { WalletConnectClient } from 'kit/walletConnect/WalletConnectClient';
import { sendToBackground } from 'platform/backButton';
import { keyValueStore } from 'platform/storage';
import { shownAlerts } from 'platform/testing/alerts';
import { phone } from 'platform/testing/phone';
import { ApprovalQueue } from '../approvals/queue/ApprovalQueue';
import { followRequests } from '../approvals/queue/followRequests';
import { SESSION_APPROVED, SESSION_REJECTED, SESSION_REQUEST, sessionHub } from './sessionHub';
import { readSessions } from './storedSessions';
import { ALREADY_CONNECTED, WalletConnectManager } from './WalletConnectManager';

jest.mock('platform/backButton', () => ({ sendToBackground: jest.fn() }));

const KEY = 'ab'.repeat(32);
const PASSWORD = 'correct horse';
const pass = (milliseconds = 1) => jest.advanceTimersByTimeAsync(milliseconds);

/** The wallet's socket, with the relay and the peer behind it. */
class Wire {
  static latest: Wire;
  heard: any[] = [];
  onopen?(): void;
  onmessage?(event: { data: string }): void;
  onclose?(): void;
  constructor() {
    Wire.latest = this;
    setTimeout(() => this.onopen?.());
  }
  send(text: string) {
    const { type, payload } = JSON.parse(text);
    if (type === 'pub') this.heard.push(openEnvelope(KEY, payload)?.message);
  }
  #isClosed = false;
  close() {
    if (!this.#isClosed) setTimeout(() => this.onclose?.());
    this.#isClosed = true;
  }
  deliver(payload: string) {
    this.onmessage?.({ data: JSON.stringify({ type: 'pub', topic: 'any', payload }) });
    return pass();
  }
  ask = (id: number, method: string, ...params: unknown[]) =>
    this.deliver(sealEnvelope(KEY, { id, method, params }));
}

let asked: string[];
let reply: string | undefined;
sessionHub.on(SESSION_REQUEST, ({ peerId }: { peerId: string }) => {
  asked.push(peerId);
  if (reply) sessionHub.emit(reply, peerId);
});

const newUri = () => `wc:${createId()}@1?bridge=https://relay.example&key=${KEY}`;

async function pair({
  origin = 'qr-code',
  redirectUrl = undefined as string | undefined,
  meta = {},
  uri = newUri(),
} = {}) {
  await WalletConnectManager.newSession(uri, redirectUrl, false, origin);
  const wire = Wire.latest;
  await pass();
  await wire.ask(1, 'wc_sessionRequest', {
    peerId: createId(),
    peerMeta: { url: 'https://desk.example/', ...meta },
  });
  return wire;
}

const keyring = () => Engine.context.KeyringController;
const me = () => Engine.context.PreferencesController.state.selectedAddress.toLowerCase();

beforeAll(async () => {
  Object.assign(globalThis, { WebSocket: Wire });
  await persistor.start();
  await keyring().createNewVaultAndRestore(PASSWORD, `${'test '.repeat(11)}junk`);
});
beforeEach(async () => {
  if (!keyring().isUnlocked()) await keyring().submitPassword(PASSWORD);
  jest.useFakeTimers();
  jest.mocked(sendToBackground).mockClear();
  [asked, reply] = [[], SESSION_APPROVED];
});
afterEach(() => {
  for (const session of WalletConnectManager.connectors()) session.killSession();
  jest.useRealTimers();
});

test('a forged envelope and a replayed one are dropped', async () => {
  const wire = await pair();
  const envelope = sealEnvelope(KEY, { id: 2, method: 'eth_accounts' });
  const changed = (field: string) =>
    JSON.stringify({ ...JSON.parse(envelope), [field]: '00'.repeat(field === 'iv' ? 16 : 32) });
  for (const forged of [
    changed('hmac'),
    changed('iv'),
    sealEnvelope('cd'.repeat(32), { id: 3, method: 'eth_accounts' }),
    'null',
    '{',
  ])
    await wire.deliver(forged);
  expect(wire.heard).toHaveLength(1);
  await wire.deliver(envelope);
  await wire.deliver(envelope);
  expect(wire.heard.slice(1)).toEqual([{ id: 2, jsonrpc: '2.0', result: [me()] }]);
});

test.each([
  ['one huge message', 1, 6_000_000],
  ['a flood of small ones', 20_000, 10],
])('%s costs a peer its connection, which is taken up again', async (_, count, length) => {
  const wire = await pair();
  const parse = jest.spyOn(JSON, 'parse');
  for (let index = 0; index < count; index++) wire.onmessage?.({ data: 'x'.repeat(length) });
  expect(parse.mock.calls.length).toBeLessThan(5000);
  parse.mockRestore();
  await pass(10_000);
  expect(Wire.latest).not.toBe(wire);
  await Wire.latest.ask(2, 'eth_accounts');
  expect(Wire.latest.heard).toEqual([{ id: 2, jsonrpc: '2.0', result: [me()] }]);
});

test('a peer whose name would fill the screen is refused unasked', async () => {
  const wire = await pair({ meta: { url: `https://${'bank.'.repeat(100)}example/` } });
  expect(asked).toEqual([]);
  expect(wire.heard).toMatchObject([{ id: 1, error: { message: 'Session Rejected' } }]);
});

test('a payment is not asked for again when the relay repeats it after a restart', async () => {
  const wire = await pair();
  const envelope = sealEnvelope(KEY, { id: 2, method: 'eth_sendTransaction', params: [{ to: 'nobody' }] });
  await wire.deliver(envelope);
  expect(wire.heard[1]).toMatchObject({ id: 2, error: {} });
  let stored = (await readSessions()).at(-1);
  while (!stored?.payments) {
    await pass();
    stored = (await readSessions()).at(-1);
  }

  const calls: unknown[] = [];
  const onCallRequest = ({ id }: { id: unknown }) => calls.push(id);
  new WalletConnectClient(stored, stored.peerMeta, { onCallRequest } as any);
  await Wire.latest.deliver(envelope);
  await Wire.latest.ask(3, 'eth_accounts');
  expect(calls).toEqual([3]);
});

test.each(['', 'deeplink', 'javascript:alert(1)', 'https://[', 7])(
  'a peer at "%s" gets no session',
  async url => {
    const wire = await pair({ meta: { url } });
    expect(asked).toEqual([]);
    expect(wire.heard).toEqual([
      { id: 1, jsonrpc: '2.0', error: { code: -32000, message: 'Session Rejected' } },
    ]);
  },
);

test('a peer gets nothing before the yes, and its question goes when it leaves', async () => {
  reply = undefined;
  const wire = await pair();
  await wire.ask(2, 'eth_accounts');
  const withdrawn = jest.fn();
  sessionHub.once(SESSION_REJECTED, withdrawn);
  await wire.ask(3, 'wc_sessionUpdate', { approved: false });
  sessionHub.emit(SESSION_APPROVED, asked[0]);
  await pass();
  expect(withdrawn).toHaveBeenCalledWith(asked[0]);
  expect(wire.heard).toEqual([]);
});

test('a link works again after a refusal, but not while its session lives', async () => {
  const uri = newUri();
  reply = SESSION_REJECTED;
  await pair({ uri });
  expect(await WalletConnectManager.getSessions()).toEqual([]);
  reply = SESSION_APPROVED;
  await pair({ uri });
  await expect(pair({ uri })).rejects.toThrow(ALREADY_CONNECTED);
});

test('a link whose peer stays silent is given up, and the user is told', async () => {
  await WalletConnectManager.newSession(newUri());
  await pass(60_000);
  expect(WalletConnectManager.connectors()).toEqual([]);
  expect(shownAlerts()).toHaveLength(1);
});

test('calls wait for the unlock, known by peer and id', async () => {
  const wires = [await pair(), await pair()];
  await keyring().setLocked();
  for (const wire of [...wires, ...wires]) await wire.ask(2, 'eth_accounts');
  await pass(50_000);
  expect(wires[0].heard).toHaveLength(1);
  await keyring().submitPassword(PASSWORD);
  await pass();
  for (const wire of wires) expect(wire.heard.slice(1)).toMatchObject([{ id: 2, result: [me()] }]);
});

test('what has waited out the locked wallet is rejected', async () => {
  const connected = await pair();
  await keyring().setLocked();
  await connected.ask(2, 'personal_sign', '0x01', me());
  const newcomer = await pair();
  await pass(62_000);
  expect(connected.heard[1]).toMatchObject({ id: 2, error: { code: 4001 } });
  expect(newcomer.heard).toMatchObject([{ error: { message: 'Session Rejected' } }]);
  expect(asked).toHaveLength(1);
});

test.each([
  [{ origin: 'deeplink', redirectUrl: 'back://x', meta: { dappScheme: 'desk' } }, ['desk://', 'desk://'], 0],
  [
    { origin: 'deeplink', redirectUrl: 'back://x', meta: { dappScheme: 'tel:1#' } },
    ['back://x', 'back://x'],
    0,
  ],
  [{ origin: 'deeplink' }, [], 2],
  [{ origin: 'qr-code', redirectUrl: 'back://x' }, [], 0],
])(
  'the user is sent back after the session and a signature, not after a reading: %j',
  async (link, opened, left) => {
    const wire = await pair(link);
    await wire.ask(2, 'eth_chainId');
    await wire.ask(3, 'personal_sign', '0x01', `0x${'11'.repeat(20)}`);
    await pass(300);
    expect(wire.heard[2]).toMatchObject({ id: 3, error: { code: -32602 } });
    expect(phone.opened).toEqual(opened);
    expect(sendToBackground).toHaveBeenCalledTimes(left);
  },
);

describe('a peer on this phone', () => {
  let queue: ApprovalQueue;
  let wire: Wire;
  let stop: () => void;
  const refuseShown = () => {
    queue.reject(queue.requests[0]);
    return pass(400);
  };
  beforeEach(async () => {
    wire = await pair({ origin: 'deeplink' });
    await pass(400);
    jest.mocked(sendToBackground).mockClear();
    queue = new ApprovalQueue(() => true);
    stop = followRequests(queue, Engine.context);
  });
  afterEach(() => stop());

  test('gets the user back only after its last question', async () => {
    for (const id of [2, 3]) await wire.ask(id, 'personal_sign', '0x01', me());
    await refuseShown();
    expect(sendToBackground).not.toHaveBeenCalled();
    await refuseShown();
    expect(sendToBackground).toHaveBeenCalledTimes(1);
  });

  test('cannot keep the user out of the wallet with calls that need no answer of theirs', async () => {
    for (const id of [2, 3, 4]) {
      await wire.ask(id, 'eth_requestAccounts');
      await pass(1000);
    }
    expect(sendToBackground).toHaveBeenCalledTimes(1);
    await wire.ask(5, 'personal_sign', '0x01', me());
    await refuseShown();
    expect(sendToBackground).toHaveBeenCalledTimes(2);
  });
});

test('sessions that were stored as plain text are read, and sealed', async () => {
  jest.useRealTimers();
  const peerMeta = { url: 'https://desk.example/' };
  const session = {
    bridge: 'https://relay.example',
    key: KEY,
    handshakeTopic: 't',
    clientId: 'c',
    peerId: 'p',
    peerMeta,
  };
  await keyValueStore.setItem(StorageKeys.WALLETCONNECT_SESSIONS, JSON.stringify([session, { key: 1 }]));
  expect(await readSessions()).toEqual([session]);
  expect(await keyValueStore.getItem(StorageKeys.WALLETCONNECT_SESSIONS)).not.toContain(KEY);
  expect(await readSessions()).toEqual([session]);
});
