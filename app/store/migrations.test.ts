import { METRICS_OPT_IN, ONBOARDING_WIZARD } from 'app/StorageKeys';
import { defaultPreferences } from 'platform/storage';
import { migrations } from './migrations';

const run = (number: number, controllers: object) =>
  migrations[number]({ user: 1, engine: { backgroundState: controllers } }).engine.backgroundState;
const networkAfter = (number: number, provider: object) =>
  run(number, { NetworkController: { provider, network: '1' } }).NetworkController.provider;
const SAI = '0x89d24A6b4CcB1B6fAA2625fE562bDD9a23260359';

test('0: contacts lie under their chain', () => {
  const [a, b, c] = [{ chainId: 1 }, { chainId: '56' }, { chainId: 1 }];
  expect(run(0, { AddressBookController: { addressBook: { a, b, c } }, Other: 1 })).toEqual({
    AddressBookController: { addressBook: { '1': { a, c }, '56': { b } } },
    Other: 1,
  });
});

test('1: only the old DAI is renamed', () => {
  const tokens = [
    { symbol: 'DAI', address: SAI },
    { symbol: 'DAI', address: '0x1' },
    { symbol: 'X', address: SAI },
  ];
  expect(run(1, { TokensController: { tokens } }).TokensController.tokens.map((t: any) => t.symbol)).toEqual([
    'SAI',
    'DAI',
    'X',
  ]);
});

const rinkeby = { ticker: 'ETH', type: 'rinkeby' };
test.each<[number, object, object]>([
  [2, { type: 'rpc', chainId: '56' }, { type: 'rpc', chainId: '56' }],
  [2, { type: 'rpc', nickname: 'n' }, rinkeby],
  [2, { type: 'mainnet' }, { type: 'mainnet' }],
  [2, { type: 'kovan' }, { type: 'kovan' }],
  [3, { type: 'mainnet', ticker: 'T' }, { type: 'mainnet', ticker: 'T', chainId: '1' }],
  [3, { type: 'ropsten' }, { type: 'ropsten', chainId: '3' }],
  [3, { type: 'rinkeby' }, { type: 'rinkeby', chainId: '4' }],
  [3, { type: 'goerli' }, { type: 'goerli', chainId: '5' }],
  [3, { type: 'kovan' }, { type: 'kovan', chainId: '42' }],
  [3, { type: 'rpc', chainId: '56' }, { type: 'rpc', chainId: '56' }],
  ...['0x38', '056', '4503599627370477', undefined].map((chainId): [number, object, object] => [
    3,
    { type: 'rpc', chainId },
    { ...rinkeby, chainId: '4' },
  ]),
])('%i: the network %j becomes %j', (number, provider, expected) => {
  expect(networkAfter(number, provider)).toEqual(expected);
});

test('4: assets of "rpc" belong to every custom network', () => {
  const assets = { '0xa': { mainnet: ['m'], rpc: ['r'] } };
  const byChain = { '0xa': { '1': ['m'], '56': ['r'], '97': ['r'] } };
  expect(
    run(4, {
      TokensController: { allTokens: assets, tokens: 1 },
      CollectiblesController: { allCollectibles: assets, allCollectibleContracts: {} },
      PreferencesController: { frequentRpcList: [{ chainId: '56' }, { chainId: '97' }] },
    }),
  ).toMatchObject({
    TokensController: { allTokens: byChain, tokens: 1 },
    CollectiblesController: { allCollectibles: byChain, allCollectibleContracts: {} },
  });
});

test('5, 7 and 8: tokens get a controller of their own, by chain, and ignored ones are addresses', () => {
  const AssetsController = {
    allTokens: { '0xa': { '1': ['t'] } },
    ignoredTokens: [{ address: 'A' }, 'B', {}, ''],
    allCollectibles: 1,
    allCollectibleContracts: 2,
    ignoredCollectibles: 3,
  };
  expect(run(8, run(7, run(5, { AssetsController, TokensController: { old: 1 } })))).toEqual({
    TokensController: {
      allTokens: { '1': { '0xa': ['t'] } },
      allIgnoredTokens: { '1': { '0xa': ['A', 'B'] } },
      ignoredTokens: [],
    },
    CollectiblesController: { allCollectibles: 1, allCollectibleContracts: 2, ignoredCollectibles: 3 },
  });
});

test.each([
  [{}, 'denied'],
  [{ analytics: { enabled: true } }, 'agreed'],
])('6: %j counts as %s', async (state, choice) => {
  expect(migrations[6](state)).toBe(state);
  await new Promise(setImmediate);
  expect(await defaultPreferences.getItem(METRICS_OPT_IN)).toBe(choice);
  expect(await defaultPreferences.getItem(ONBOARDING_WIZARD)).toBe('explored');
});
