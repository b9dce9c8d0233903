import { encodeFunctionData, parseAbi } from 'viem';
import { until } from 'kit/testing/until';
import { closeAlerts, pressAlert, shownAlerts } from 'platform/testing/alerts';
import { type RunningWorld, startWorld } from 'sandbox/startWorld';
import type { BridgeOptions } from './BackgroundBridge';

const PASSWORD = 'correct horse';
const ME = '0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266';
const OTHER = '0x70997970c51812dc3a010c7d01b50e0d17dc79c8';
const NO_ADDRESS = { code: -32602, message: 'Invalid parameters: must provide an Ethereum address.' };

/** Loaded when the world stands, since the settings are read once. */
const load = () => ({
  ...(require('app/engine/Engine') as typeof import('app/engine/Engine')),
  ...(require('app/engine/AppLogger') as typeof import('app/engine/AppLogger')),
  ...(require('app/store/store') as typeof import('app/store/store')),
  ...(require('app/store/slices/privacy') as typeof import('app/store/slices/privacy')),
  ...(require('app/components/UI/sheets/lockCover') as typeof import('app/components/UI/sheets/lockCover')),
  ...(require('./BackgroundBridge') as typeof import('./BackgroundBridge')),
  ...(require('./WcRequestPort') as typeof import('./WcRequestPort')),
});

let world: RunningWorld;
let app: ReturnType<typeof load>;
let wallet: (typeof app)['Engine']['context'];
const stops: (() => void)[] = [];

async function goTo56() {
  wallet.NetworkController.setRpcTarget(`${world.url}/chain56`, '56', 'BNB', 'BSC');
  await until(() => wallet.NetworkController.state.network === '56');
}

beforeAll(async () => {
  world = await startWorld();
  process.env.LUMACOR_WORLD_URL = world.url;
  app = load();
  wallet = app.Engine.init({}).context;
  await wallet.KeyringController.createNewVaultAndRestore(PASSWORD, world.phrase);
}, 60_000);
afterAll(() => world.stop());
beforeEach(goTo56);
afterEach(() => {
  for (const stop of stops.splice(0)) stop();
  app.store.dispatch(app.clearHosts());
  app.store.dispatch(app.setPrivacyMode(true));
  closeAlerts();
  jest.restoreAllMocks();
});

function open(url = 'https://dapp.example', options: Partial<BridgeOptions> = {}) {
  const heard: any[] = [];
  const bridge = new app.BackgroundBridge({
    url,
    port: { postMessage: ({ data }) => heard.push(data) },
    getPageMeta: () => ({ url: `${url}/page`, title: 'Dapp' }),
    isActive: () => true,
    ...options,
  });
  stops.push(() => bridge.onDisconnect());
  let lastId = 0;
  const ask = (method: string, params?: unknown) => {
    const id = ++lastId;
    bridge.onMessage({ name: 'vexel-provider', data: { id, method, params } });
    return until(() => heard.find(one => one.id === id)).then(answer => answer.error ?? answer.result);
  };
  const told = () => heard.filter(one => one.method).map(({ method, params }) => [method, params]);
  return { bridge, ask, told, heard };
}

function connected(options?: Partial<BridgeOptions>) {
  app.store.dispatch(app.approveHost('dapp.example'));
  return open(undefined, options);
}

const pending = () => until(() => Object.values(wallet.ApprovalController.state.pendingApprovals)[0]);
const accept = async () => wallet.ApprovalController.accept((await pending()).id);

describe('accounts', () => {
  test('the host that asked is approved, whatever the tab shows by then', async () => {
    let shown = 'https://dapp.example/page';
    const page = open(undefined, { getPageMeta: () => ({ url: shown }) });
    const bank = open('https://bank.example');
    expect([await page.ask('eth_accounts'), await page.ask('eth_coinbase')]).toEqual([[], null]);
    const answer = page.ask('eth_requestAccounts');
    await pending();
    shown = 'https://bank.example/';
    await accept();
    expect(await answer).toEqual([ME]);
    expect(page.told()).toEqual([['vexel_accountsChanged', [ME]]]);
    expect([await bank.ask('eth_accounts'), bank.told()]).toEqual([[], []]);

    const forced = page.ask('eth_requestAccounts', { force: true });
    expect((await pending()).requestData.pageMeta).toEqual({ url: 'https://dapp.example', title: '' });
    const newer = bank.ask('wallet_switchEthereumChain', [{ chainId: '0x1' }]);
    expect(await forced).toEqual({ code: 4001, message: 'User denied account authorization.' });
    await accept();
    await newer;
  });

  test('one answer of the user holds for all who ask the same at once', async () => {
    const page = open();
    const answers = [1, 2, 3].map(() => page.ask('eth_requestAccounts'));
    await accept();
    expect(await Promise.all(answers)).toEqual([[ME], [ME], [ME]]);
    const switches = [1, 2].map(() => page.ask('wallet_switchEthereumChain', [{ chainId: '0x1' }]));
    await accept();
    expect(await Promise.all(switches)).toEqual([null, null]);
  });

  test('a page of a content gateway hears that it was connected', async () => {
    const { IPFS_DEFAULT_GATEWAY_URL } = (
      require('app/engine/AppDefaults') as typeof import('app/engine/AppDefaults')
    ).AppDefaults;
    const url = `${IPFS_DEFAULT_GATEWAY_URL}QmPoems/`;
    const page = open(new URL(url).origin, { getPageMeta: () => ({ url }) });
    const answer = page.ask('eth_requestAccounts');
    await accept();
    expect(await answer).toEqual([ME]);
    expect(page.told()).toEqual([['vexel_accountsChanged', [ME]]]);
  });

  test('pages are told the account that eth_accounts gives them', async () => {
    const page = open('https://constructor');
    expect(await page.ask('eth_accounts')).toEqual([]);
    app.store.dispatch(app.setPrivacyMode(false));
    app.store.dispatch(app.setPrivacyMode(true));
    expect(page.told()).toEqual([
      ['vexel_accountsChanged', [ME]],
      ['vexel_accountsChanged', []],
    ]);
  });

  test.each(['null', 'file:///sdcard/a.html', 'http://deeplink', 'http://qr-code'])(
    'the origin %s gets nothing, also without privacy mode',
    async origin => {
      const page = open(origin);
      app.store.dispatch(app.setPrivacyMode(false));
      expect(await page.ask('eth_requestAccounts')).toMatchObject({ code: 4100 });
      expect(page.told()).toEqual([]);
    },
  );

  test('a locked wallet names no account and keeps requests until it is open again', async () => {
    const page = connected();
    await wallet.KeyringController.setLocked();
    const waiting = page.ask('eth_requestAccounts');
    expect(await page.ask('vexel_getProviderState')).toEqual({
      isUnlocked: false,
      networkVersion: '56',
      chainId: '0x38',
      accounts: [],
    });
    expect(page.heard.some(one => one.id === 1)).toBe(false);
    await wallet.KeyringController.submitPassword(PASSWORD);
    expect(await waiting).toEqual([ME]);
    expect(page.told()).toEqual([
      ['vexel_unlockStateChanged', false],
      ['vexel_unlockStateChanged', true],
      ['vexel_accountsChanged', [ME]],
    ]);
  });
});

test('a request made below the lock screen waits until its tab is in sight again', async () => {
  const page = connected({ isActive: () => !app.lockCover.get() });
  app.lockCover.set(true);
  stops.push(() => app.lockCover.set(false));
  await wallet.KeyringController.setLocked();
  const answer = page.ask('personal_sign', ['0x68', ME]);
  await wallet.KeyringController.submitPassword(PASSWORD);
  await page.ask('eth_chainId');
  expect(page.heard.filter(one => one.id === 1)).toEqual([]);

  app.lockCover.set(false);
  const messages = wallet.PersonalMessageManager;
  messages.setMessageStatusSigned(
    await until(() => Object.keys(messages.state.unapprovedMessages)[0]),
    '0x51',
  );
  expect(await answer).toBe('0x51');
});

describe('the node', () => {
  test.each<[string, unknown[]]>([
    ['eth_sendUnsignedTransaction', [{ from: ME, to: OTHER, value: '0x1' }]],
    ['eth_sendTransactionSync', [{ from: ME, to: OTHER, value: '0x1' }]],
    ['personal_sendTransaction', [{ from: ME, to: OTHER }, '']],
    ['eth_signTypedData_v1', [[], ME]],
    ['eth_SendTransaction', [{ from: ME, to: OTHER }]],
    ['eth_Accounts', []],
    ['personal_listAccounts', []],
    ['anvil_setBalance', [OTHER, '0x1']],
    ['admin_nodeInfo', []],
    ['debug_setHead', ['0x0']],
  ])('never hears %s', async (method, params) => {
    expect(await connected().ask(method, params)).toMatchObject({ code: -32601 });
    expect(JSON.stringify(world.seen('chain56'))).not.toContain(method);
  });

  test('is handed a transaction that a page has signed itself', async () => {
    await open().ask('eth_sendRawTransaction', ['0xc0ffee']);
    expect(JSON.stringify(world.seen('chain56'))).toContain('0xc0ffee');
  });
});

const typed = (change: object) =>
  JSON.stringify({
    types: { Note: [{ name: 'text', type: 'string' }] },
    primaryType: 'Note',
    domain: {},
    message: { text: 'hi' },
    ...change,
  });

test.each([
  { input: '0x12' },
  { input: '0x12', data: '0x' },
  { input: '0x34', data: '0x12' },
  { data: '12', value: 0, gas: 30_000 },
])('the call of %j is never taken for a plain payment, nor refused', async fields => {
  const asked = new Promise<{ id: string; transaction: object }>(resolve =>
    wallet.TransactionController.hub.once('unapprovedTransaction', resolve),
  );
  const answer = connected().ask('eth_sendTransaction', [{ to: OTHER, ...fields }]);
  const { id, transaction } = await asked;
  expect(transaction).toMatchObject({ to: OTHER, data: '0x12' });
  wallet.TransactionController.cancelTransaction(id);
  expect(await answer).toMatchObject({ code: 4001 });
});

describe('what is refused without a sheet', () => {
  const hash = `0x${'ab'.repeat(32)}`;
  const needingAccount: [string, unknown[]][] = [
    ['eth_sendTransaction', [{ to: OTHER }]],
    ['eth_sendTransaction', [{ from: ME, to: OTHER }]],
    ['eth_sign', [ME, hash]],
    ['personal_sign', ['0x68', ME]],
    ['personal_sign', ['0x68']],
    ['eth_signTypedData', [[{ type: 'string', name: 'a', value: 'b' }], ME]],
    ['eth_signTypedData_v4', [ME, typed({})]],
  ];
  test.each(needingAccount)('%s %j of a page that is not connected', async (method, params) =>
    expect(await open().ask(method, params)).toEqual(NO_ADDRESS),
  );

  test.each<[string, unknown]>([
    ...needingAccount,
    ['eth_requestAccounts', { force: true }],
    ['wallet_switchEthereumChain', [{ chainId: '0x1' }]],
    ['wallet_watchAsset', { type: 'ERC20', options: { address: OTHER, symbol: 'A', decimals: 1 } }],
    ['wallet_scanQRCode', []],
  ])('%s of a tab in the background', async (method, params) =>
    expect(await connected({ isActive: () => false }).ask(method, params)).toMatchObject({ code: 4001 }),
  );

  test.each<[string, unknown, number, string]>([
    ['eth_sign', [OTHER, '0x'], -32602, NO_ADDRESS.message],
    ['eth_sign', [ME, hash.slice(2)], -32602, 'eth_sign requires 32 byte message hash'],
    ['personal_sign', [{}, ME], -32602, 'must be a text'],
    ['eth_signTypedData', [[{ name: 1 }], ME], -32602, 'list of values'],
    ['eth_signTypedData_v3', [ME, '{'], -32602, 'Invalid parameters'],
    ['eth_signTypedData_v3', [ME, typed({ domain: undefined })], -32602, 'domain'],
    ['eth_signTypedData_v4', [ME, typed({ message: 'text' })], -32602, 'EIP-712'],
    ['eth_signTypedData_v4', [ME, typed({ message: {} })], -32602, 'missing'],
    ['eth_signTypedData_v4', [ME, typed({ domain: { chainId: 1 } })], -32602, 'active chainId is different'],
    ['eth_sendTransaction', [{ to: OTHER, chainId: '0X38' }], -32602, 'active chainId is different'],
    ['eth_signTransaction', [{ from: ME }], -32004, 'not supported'],
    ['wallet_watchAsset', { type: 'ERC20' }, -32602, 'options'],
    ['wallet_watchAsset', { type: 'ERC20', options: { address: '0x1' } }, -32602, 'no address'],
    ['wallet_switchEthereumChain', [{ chainId: '0x539' }], 4902, 'Unrecognized chain ID "0x539". Try adding'],
    ['wallet_switchEthereumChain', [{ chainId: '0x1', a: 1, b: 2 }], -32602, 'Unsupported keys:\na,b'],
    ['wallet_scanQRCode', ['('], -32602, 'regular expression'],
    ['wallet_scanQRCode', ['(.*)*x'], -32602, 'regular expression'],
    ['vexel_removeFavorite', ['https://a.example'], 4100, 'Forbidden.'],
    ['vexel_showTutorial', [], 4100, 'Forbidden.'],
  ])('%s %j', async (method, params, code, message) =>
    expect(await connected().ask(method, params)).toEqual({
      code,
      message: expect.stringContaining(message),
    }),
  );

  test('a bundle of more token calls than a transaction has gas for', async () => {
    const args = [Array(600).fill(`0x095ea7b3${'0'.repeat(128)}`)] as const;
    const data = encodeFunctionData({ abi: parseAbi(['function multicall(bytes[])']), args });
    expect(await connected().ask('eth_sendTransaction', [{ to: OTHER, data }])).toMatchObject({
      code: -32602,
      message: expect.stringContaining('too many'),
    });
  });

  test('wrong chains raise one alert, not one each', async () => {
    const page = connected();
    await Promise.all([1, 2, 3].map(chainId => page.ask('eth_sendTransaction', [{ to: OTHER, chainId }])));
    expect(shownAlerts().map(({ title }) => title)).toEqual(['Active chainId is 0x38 but received 0x1']);
  });
});

describe('chains', () => {
  const chain = (change: object = {}) => [
    {
      chainId: '0x539',
      chainName: 'harbour test chain',
      rpcUrls: ['http://node.example', 'https://node.example/rpc//'],
      nativeCurrency: { symbol: 'HBR', decimals: 18 },
      ...change,
    },
  ];

  /** Node does not trust the sandbox's certificate, so the RPC node and the chain registry are faked here. */
  function serve(chainId: string) {
    const realFetch = globalThis.fetch;
    const entry = {
      ...chain()[0],
      chainId: 1337,
      name: 'Harbour Test Chain',
      rpc: ['https://node.example/other'],
    };
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
      const isRegistry = String(url).endsWith('chains.json');
      if (!isRegistry && !String(url).includes('node.example')) return realFetch(url, init);
      const body = isRegistry ? [entry] : { result: chainId };
      return { ok: true, json: async () => body, text: async () => JSON.stringify(body) } as Response;
    });
  }

  test.each([
    [{ rpcUrls: ['http://node.example'] }, "HTTPS url 'rpcUrls', Received:\nhttp://node.example"],
    [{ rpcUrls: ['https://bank.example\\@node.example'] }, "HTTPS url 'rpcUrls'"],
    [{ blockExplorerUrls: ['javascript:alert(1)'] }, "HTTPS URL 'blockExplorerUrl'"],
    [{ chainId: '0x0539' }, 'unpadded, non-zero'],
    [{ chainId: 1337 }, 'unpadded, non-zero'],
    [{ chainId: '0xFFFFFFFFFFFED' }, 'Invalid chain ID "0xfffffffffffed": numerical value greater'],
    [{ chainId: '0x2A' }, 'May not specify default Vexel chain.'],
    [
      { chainId: '0x53a', rpcUrls: ['https://me:secret@node.example'] },
      'URL https://node.example does not match',
    ],
    [{ chainName: '' }, "non-empty string 'chainName'"],
    [{ nativeCurrency: { symbol: 'HBR', decimals: 8 } }, 'the number 18'],
    [{ nativeCurrency: { symbol: 'HARBOUR', decimals: 18 } }, '2-6 character'],
  ])('a network with %j is refused', async (change, message) => {
    serve('0x539');
    expect(await open().ask('wallet_addEthereumChain', chain(change))).toMatchObject({
      code: -32602,
      message: expect.stringContaining(message),
    });
  });

  test.each([
    [{}, null],
    [{ chainName: 'Another name' }, 'INVALID_CHAIN'],
    [{ nativeCurrency: null }, 'INVALID_CHAIN'],
    [{ rpcUrls: ['https://node.example:8443'] }, 'INVALID_CHAIN'],
    [{ chainId: '0x53a' }, 'UNRECOGNIZED_CHAIN'],
  ])('of a network with %j the registry says %s', async (change, alert) => {
    serve(chain(change)[0].chainId);
    const answer = open().ask('wallet_addEthereumChain', chain(change));
    expect((await pending()).requestData.alert).toBe(alert);
    wallet.ApprovalController.clear(new Error('no'));
    expect(await answer).toMatchObject({ code: 4001 });
    expect(wallet.PreferencesController.state.frequentRpcList).toEqual([]);
  });

  test('a change of chain is announced once, also when both nodes name the same network', async () => {
    const page = open();
    const gone = open();
    gone.bridge.onDisconnect();
    wallet.NetworkController.setRpcTarget(`${world.url}/chain56`, '5656');
    await until(() => page.told().length);
    expect(await page.ask('net_version')).toBe('56');
    wallet.NetworkController.setProviderType('mainnet');
    await until(() => page.told().length > 1);
    expect(await page.ask('net_version')).toBe(1);
    expect(page.told()).toEqual([
      ['vexel_chainChanged', { chainId: '0x1618', networkVersion: '56' }],
      ['vexel_chainChanged', { chainId: '0x1', networkVersion: '1' }],
    ]);
    expect(gone.heard).toEqual([]);
  });
});

test('reads reach the node with a block, and the log holds nothing of what was asked or answered', async () => {
  const logs = [jest.spyOn(app.AppLogger, 'log'), jest.spyOn(app.AppLogger, 'error')];
  const page = connected();
  const balance = await page.ask('eth_getBalance', [OTHER]);
  expect(BigInt(balance)).toBeGreaterThan(0n);
  expect(world.seen('chain56').map(({ body }) => body)).toContainEqual(
    expect.stringContaining(`["${OTHER}","latest"]`),
  );
  await page.ask('wallet_switchEthereumChain', [{ chainId: 'a secret' }]);
  const logged = JSON.stringify(
    logs.map(log => log.mock.calls.flat().map(one => (one as Error)?.message ?? one)),
  );
  expect(logged).toMatch(/eth_getBalance.*-32602/);
  for (const secret of [OTHER, balance, 'a secret']) expect(logged).not.toContain(secret);
});

test('the home page removes a favourite only with the yes of the user', async () => {
  const { strings } = require('app/i18n/strings') as typeof import('app/i18n/strings');
  const bookmark = { url: 'https://a.example', name: 'A' };
  app.store.dispatch({ type: 'ADD_BOOKMARK', bookmark });
  const homePage = { isHomepage: () => true, toggleUrlModal: jest.fn(), injectHomePageScripts: jest.fn() };
  const page = open(undefined, { homePage });
  for (const [button, left] of [
    ['browser.cancel', [bookmark]],
    ['browser.yes', []],
  ] as const) {
    const answer = page.ask('vexel_removeFavorite', [bookmark.url]);
    await until(() => shownAlerts().length);
    await pressAlert(strings(button));
    expect(await answer).toEqual({ favorites: [bookmark] });
    expect(app.store.getState().bookmarks).toEqual(left);
  }
  expect(homePage.injectHomePageScripts.mock.calls).toEqual([[[]]]);
});

test('a peer is answered and updated by calls of its session, and its transactions bear its address', async () => {
  const session = { approveRequest: jest.fn(), rejectRequest: jest.fn(), updateSession: jest.fn() };
  const { bridge } = open('peer.example', {
    isWalletConnect: true,
    isActive: undefined,
    port: new app.WcRequestPort(session),
    getPageMeta: () => ({ url: 'https://peer.example/app' }),
  });
  const name = 'walletconnect-provider';
  bridge.onMessage({ name: 'vexel-provider', data: { id: 0, method: 'eth_accounts' } });
  bridge.onMessage({ name, data: { id: 1, method: 'eth_accounts' } });
  bridge.onMessage({ name, data: { id: 2, method: 'eth_sendTransaction', params: [{ to: OTHER }] } });
  const record = await until(() => wallet.TransactionController.state.transactions[0]);
  expect(record).toMatchObject({ origin: 'wc::https://peer.example/app', transaction: { from: ME } });
  wallet.TransactionController.cancelTransaction(record.id);
  wallet.NetworkController.setProviderType('mainnet');
  await until(() => session.updateSession.mock.calls.length);
  expect(session.approveRequest.mock.calls).toEqual([[{ id: 1, result: [ME] }]]);
  expect(session.rejectRequest.mock.calls).toMatchObject([[{ id: 2, error: { code: 4001 } }]]);
  expect(session.updateSession.mock.calls).toMatchObject([
    [{ chainId: 1, accounts: [expect.stringMatching(/^0xf39F/)] }],
  ]);
});

test.each(['fail', 'nonsense'] as const)(
  'with a node in the mode %s every request is still answered',
  async mode => {
    const page = connected();
    world.fault('chain56', { mode });
    stops.push(() => world.fault('chain56', { mode: 'ok' }));
    expect(await page.ask('eth_chainId')).toBe('0x38');
    expect(await page.ask('eth_newBlockFilter')).toMatchObject({ code: -32603 });
    expect(await page.ask('eth_subscribe', ['newHeads'])).toMatchObject({ code: -32603 });
  },
);
