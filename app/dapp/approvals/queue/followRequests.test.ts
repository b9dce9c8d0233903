import { numberToHex } from 'viem';
import { askForCamera } from 'app/components/askForCamera';
import type { EngineContext } from 'app/engine/createControllers';
import { isSwapsAllowed } from 'app/engine/swaps';
import { getSwapsContractAddress } from 'app/engine/swapsContracts';
import { generateApproveData } from 'app/engine/transactionData';
import { TxTypeConstants } from 'app/engine/TransactionStatuses';
import { ApprovalController } from 'kit/controllers/ApprovalController';
import { Controller } from 'kit/controllers/Controller';
import { MessageManager } from 'kit/controllers/MessageManager';
import type { NetworkState } from 'kit/controllers/NetworkController';
import { PersonalMessageManager } from 'kit/controllers/PersonalMessageManager';
import { TokensController } from 'kit/controllers/TokensController';
import { TransactionController } from 'kit/controllers/TransactionController';
import { TypedMessageManager } from 'kit/controllers/TypedMessageManager';
import type { Provider, RpcRequest } from 'kit/rpc/Provider';
import { cameraPermission } from 'platform/camera';
import { setAppState } from 'platform/testing/appState';
import { openQuestions } from '../../rpc/openQuestions';
import type { Requester } from '../../rpc/Requester';
import { ApprovalQueue } from './ApprovalQueue';
import { followRequests } from './followRequests';

jest.mock('app/engine/swaps', () => ({ isSwapsAllowed: jest.fn() }));
jest.mock('platform/appState', () => require('platform/testing/appState'));
jest.mock('platform/camera', () => ({ cameraPermission: jest.fn() }));
jest.mock('../swaps/approveSwap', () => ({ approveSwap() {} }));

const me = `0x${'1'.repeat(40)}`;
const other = `0x${'2'.repeat(40)}`;
/** Every token has two decimals. */
const node = {
  request: async ({ params }: RpcRequest) =>
    params?.[0].data === '0x313ce567' ? numberToHex(2, { size: 32 }) : '0x',
} as Provider;
const on = (chainId: string) => ({ network: chainId, provider: { chainId } }) as NetworkState;

class Network extends Controller<NetworkState> {
  readonly name = 'NetworkController';
}

function start() {
  const network = new Network(on('56'));
  const context = {
    NetworkController: network,
    ApprovalController: new ApprovalController(),
    MessageManager: new MessageManager(),
    PersonalMessageManager: new PersonalMessageManager(),
    TypedMessageManager: new TypedMessageManager(),
    TokensController: new TokensController({
      onPreferencesStateChange() {},
      onNetworkStateChange() {},
      config: { provider: node },
    } as any),
    TransactionController: new TransactionController({
      getNetworkState: () => network.state,
      getProvider: () => ({ request: async () => '0x' }) as any,
    }),
  };
  const lock = { isOpen: true };
  const queue = new ApprovalQueue(() => lock.isOpen);
  const listen = () => followRequests(queue, context as unknown as EngineContext);
  const stop = listen();
  const outcome = (answer: Promise<unknown>) => answer.catch(error => error.code ?? error.message);
  let ids = 0;
  // Wrapped, so that awaiting the question does not wait for its answer.
  const asked = ({ result }: { result: Promise<unknown> }) => ({ answer: outcome(result) });
  return {
    ...context,
    queue,
    lock,
    stop,
    listen,
    kinds: () => queue.requests.map(one => one.kind),
    connect: (origin = 'a.example') =>
      outcome(context.ApprovalController.add({ id: `c${++ids}`, origin, type: 'CONNECT_ACCOUNTS' })),
    sign: (origin = 'a.example') =>
      outcome(context.PersonalMessageManager.addUnapprovedMessageAsync({ from: me, data: '0x00', origin })),
    suggest: () =>
      context.TokensController.watchAsset({ address: other, symbol: 'T', decimals: 2 }, 'ERC20').then(asked),
    send: (origin: string | undefined, fields: object = {}, id?: string) =>
      context.TransactionController.addTransaction(
        { from: me, to: other, gas: '0x5208', ...fields },
        origin,
        undefined,
        id,
      ).then(asked),
  };
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
});

it.each(['one by one', 'when the host goes'])('every kind waits its turn and is refused %s', async how => {
  const app = start();
  const answers = [
    app.connect(),
    app.sign(),
    (await app.send('a.example')).answer,
    (await app.suggest()).answer,
  ];
  expect(app.kinds()).toEqual(['CONNECT_ACCOUNTS', 'SIGN_MESSAGE', 'TRANSACTION', 'WATCH_ASSET']);
  if (how === 'one by one') for (const request of app.queue.requests) app.queue.reject(request);
  else app.stop();
  expect(await Promise.all(answers)).toEqual([4001, 4001, 4001, 'User rejected to watch the asset.']);
  expect(app.kinds()).toEqual([]);
});

it('what is settled elsewhere leaves the queue, and takes nothing else along', async () => {
  const app = start();
  void [app.connect(), app.sign(), await app.send('a.example'), await app.suggest()];
  const [, message, transaction, asset] = app.queue.requests;
  app.ApprovalController.clear(new Error('displaced'));
  expect(app.queue.requests).toEqual([message, transaction, asset]);
  app.PersonalMessageManager.rejectMessage(message.id);
  app.TransactionController.cancelTransaction(transaction.id);
  app.TokensController.rejectWatchAsset(asset.id);
  expect(app.kinds()).toEqual([]);
});

it('a second suggested token displaces the first', async () => {
  const app = start();
  const first = await app.suggest();
  await app.suggest();
  expect(await first.answer).toMatch(/rejected/);
  expect(app.kinds()).toEqual(['WATCH_ASSET']);
});

it('only the request on the screen takes a yes, once, and never through the lock', async () => {
  const app = start();
  void [app.sign(), app.sign()];
  const [first, second] = app.queue.requests;
  let finish = () => {};
  const yes = jest.fn(() => new Promise<void>(resolve => (finish = resolve)));
  await app.queue.confirm(second, yes);
  app.lock.isOpen = false;
  await app.queue.confirm(first, yes);
  app.queue.reject(first);
  app.queue.rejectAll();
  expect(yes).not.toHaveBeenCalled();

  app.lock.isOpen = true;
  await expect(app.queue.confirm(first, () => Promise.reject(new Error('no key')))).rejects.toThrow('no key');
  const answering = app.queue.confirm(first, yes);
  await app.queue.confirm(first, yes);
  app.queue.reject(first);
  expect(app.queue.requests).toEqual([first, second]);
  finish();
  await answering;
  expect(yes).toHaveBeenCalledTimes(1);
  expect(app.queue.requests).toEqual([second]);
});

it('of a flood only the first 20 are asked, for as long as it goes on, and other sites are spared', async () => {
  const app = start();
  const flood = Array.from({ length: 2000 }, () => app.sign());
  void app.sign('honest.example');
  expect(new Set(await Promise.all(flood.slice(20)))).toEqual(new Set([4001]));
  expect(app.kinds()).toHaveLength(21);
  app.queue.refuseAll(one => one.origin === 'a.example');
  for (let round = 0; round < 5; round++) {
    jest.advanceTimersByTime(10_000);
    expect(await app.connect()).toBe(4001);
  }
  expect(app.queue.requests.map(one => one.origin)).toEqual(['honest.example']);
  app.queue.reject(app.queue.requests[0]);
  jest.advanceTimersByTime(20_000);
  void app.sign();
  expect(app.kinds()).toHaveLength(1);
});

it('a page that asks again after each no can be silenced, also when it changes its name', async () => {
  const app = start();
  for (const name of ['a', 'b']) {
    void app.sign(`${name}.evil.example`);
    expect(app.queue.state.get().isInsistent).toBe(false);
    app.queue.reject(app.queue.requests[0]);
  }
  const third = app.sign('c.evil.example');
  expect(app.queue.state.get().isInsistent).toBe(true);
  app.queue.rejectAll();
  expect([await third, await app.sign('d.evil.example')]).toEqual([4001, 4001]);
  // A clock that is set back must not silence every site until it is there again.
  jest.setSystemTime(Date.now() - 86_400_000);
  void app.sign('honest.example');
  expect(app.kinds()).toEqual(['SIGN_MESSAGE']);
});

it('a transaction does not outlive its network', async () => {
  const app = start();
  const { answer } = await app.send('a.example');
  app.NetworkController.update(on('1'));
  expect(await answer).toBe(4001);
  expect(app.kinds()).toEqual([]);
});

describe('of two requesters of the same name', () => {
  const ask = (id: string, isWalletConnect: boolean) => ({
    id,
    requester: { isWalletConnect } as Requester,
    page: { url: `https://a.example/${id}`, title: '' },
  });
  afterEach(() => openQuestions.set([]));

  it('each transaction shows its own page', async () => {
    const app = start();
    openQuestions.set([ask('1', false), ask('2', false)]);
    for (const id of ['2', '1']) await app.send('a.example', {}, id);
    expect(app.queue.requests.map(one => one.page?.url)).toEqual([
      'https://a.example/2',
      'https://a.example/1',
    ]);
  });

  it.each([
    ['a peer takes along its own requests, also one that was still on its way', true, ['1']],
    ['a page leaves them, and their sheets say so', false, ['1', '2', '3']],
  ])('%s', async (_, isPeer, left) => {
    const app = start();
    const leaving = { ...ask('2', isPeer), hasLeft: true };
    await app.send('a.example', {}, '1');
    const { answer } = await app.send('a.example', {}, '2');
    openQuestions.set([ask('1', isPeer), leaving, { ...leaving, id: '3' }]);
    await app.send('a.example', {}, '3');
    expect(app.queue.requests.map(one => one.id)).toEqual(left);
    if (isPeer) expect(await answer).toBe(4001);
  });
});

it('what was asked while nobody listened is taken up, except what an earlier run of the app has left', async () => {
  const app = start();
  app.stop();
  const page = { url: 'https://a.example', title: '' };
  openQuestions.set([{ id: 'mine', requester: {} as Requester, page }]);
  void [app.connect(), app.sign(), await app.suggest()];
  for (const id of ['mine', 'forgotten']) await app.send('a.example', {}, id);
  const stop = app.listen();
  expect(app.kinds()).toEqual(['CONNECT_ACCOUNTS', 'SIGN_MESSAGE', 'WATCH_ASSET', 'TRANSACTION']);
  expect(app.queue.requests.at(-1)?.id).toBe('mine');
  stop();
  openQuestions.set([]);
});

const swaps = getSwapsContractAddress('56')!;
const approve = (spender: string) => generateApproveData({ spender, value: 'ff' });
const capitals = (data: string) => `0x${data.slice(2).toUpperCase()}`;

it.each([
  ['a send of the wallet', TxTypeConstants.VXM, {}, true, []],
  ['a trade of the swaps flow', undefined, { to: swaps }, true, []],
  ['its approval', undefined, { data: approve(swaps) }, true, []],
  ['a trade while swaps are off', undefined, { to: swaps }, false, ['TRANSACTION']],
  ["a page's trade", 'a.example', { to: swaps }, true, ['TRANSACTION']],
  ['a trade with an empty origin', '', { to: swaps }, true, ['TRANSACTION']],
  ["a link's approval for the swaps contract", 'deeplink', { data: approve(swaps) }, true, ['TOKEN_APPROVE']],
  ['an approval for anybody else', undefined, { data: approve(other) }, true, ['TOKEN_APPROVE']],
  ['an approval in capitals', 'a.example', { data: capitals(approve(other)) }, true, ['TOKEN_APPROVE']],
  [
    'an approval that sends coins along',
    'a.example',
    { data: approve(other), value: '0x1' },
    true,
    ['TRANSACTION'],
  ],
  [
    'an approval that is cut short',
    'a.example',
    { data: approve(other).slice(0, -2) },
    true,
    ['TOKEN_APPROVE'],
  ],
])('which sheet shows %s', async (_, origin, fields, areSwapsOn, kinds) => {
  jest.mocked(isSwapsAllowed).mockReturnValue(areSwapsOn);
  const app = start();
  await app.send(origin, fields);
  expect(app.kinds()).toEqual(kinds);
});

test("leaving the app refuses the transaction on the screen, but the system's question for the camera does not", async () => {
  const { send, kinds, stop } = start();
  const { answer } = await send('a.example');
  let allow = (_: boolean) => {};
  jest.mocked(cameraPermission).mockReturnValue(new Promise(resolve => (allow = resolve)));
  const asked = askForCamera();
  await setAppState('background');
  await setAppState('active');
  expect(kinds()).toEqual(['TRANSACTION']);

  allow(true);
  await asked;
  await setAppState('background');
  expect(await answer).toBe(4001);
  await setAppState('active');
  stop();
});
