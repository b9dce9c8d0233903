import { deploy } from 'sandbox/contracts/deploy';
import { startChain, type Chain } from 'sandbox/startChain';
import { getAddress } from 'viem';
import type { Provider } from '../rpc/Provider';
import { countedNode } from '../testing/countedNode';
import { Source } from '../testing/Source';
import { TokensController, type TokensState } from './TokensController';
import { until } from '../testing/until';

const ALICE = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const BOB = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

let chain: Chain;
let GOLD: string;
let USDT: string;
let NAMELESS: string;
let HERONS: string;
beforeAll(async () => {
  chain = await startChain();
  GOLD = getAddress((await deploy(chain, 'ERC20', ['Gold', 'GLD', 18, 1n])).address);
  USDT = getAddress((await deploy(chain, 'ERC20', ['Dollars', 'USDT', 6, 1n])).address);
  NAMELESS = getAddress((await deploy(chain, 'ERC20WithoutSymbol', [1n])).address);
  HERONS = getAddress((await deploy(chain, 'ERC721', ['Herons', 'HERON'])).address);
});
afterAll(() => chain.stop());

function start(state?: Partial<TokensState>, provider: Provider = countedNode(chain.url)) {
  const preferences = new Source({ selectedAddress: '' });
  const network = new Source({ provider: { type: 'rpc' as const, chainId: '1' } });
  const tokens = new TokensController({
    onPreferencesStateChange: preferences.subscribe,
    onNetworkStateChange: network.subscribe,
    config: { provider },
    state,
  });
  const select = (selectedAddress: string, chainId: string) => {
    preferences.set({ selectedAddress });
    network.set({ provider: { type: 'rpc', chainId } });
  };
  select(ALICE, '56');
  return { tokens, select };
}
const symbols = (tokens: TokensController) => tokens.state.tokens.map(token => token.symbol);

test('each account has its own tokens on each chain, also after a restart', async () => {
  const { tokens, select } = start();
  await tokens.addToken(GOLD.toLowerCase(), 'GLD', '18');
  const lists = tokens.state.allTokens;
  select(BOB, '56');
  expect(symbols(tokens)).toEqual([]);
  await tokens.addToken(USDT, 'USDT', 6);
  expect(tokens.state.allTokens['56'][ALICE]).toBe(lists['56'][ALICE]);
  select(ALICE, '1');
  expect(symbols(tokens)).toEqual([]);

  const saved = JSON.parse(JSON.stringify(tokens.state));
  const next = start();
  next.tokens.update(saved);
  next.select(BOB, '56');
  expect(next.tokens.state.tokens).toEqual([{ address: USDT, symbol: 'USDT', decimals: 6, isChecked: true }]);
  next.tokens.update({ allTokens: { '56': { [BOB]: [] } } });
  expect(symbols(next.tokens)).toEqual([]);
});

test('the contract tells symbol and decimals, and nothing changes a listed token', async () => {
  const { tokens } = start();
  await tokens.addTokens([
    { address: GOLD.toLowerCase(), symbol: 'USDT', decimals: 20 },
    { address: GOLD, symbol: 'GIFT', decimals: 2 },
  ]);
  const before = tokens.state;
  expect(before.tokens).toEqual([{ address: GOLD, symbol: 'GLD', decimals: 18, isChecked: true }]);
  await tokens.addToken(GOLD.toLowerCase(), 'FREE', 0, 'https://x.example/free.png');
  expect(tokens.state).toBe(before);
});

test('only for a contract that tells none do the given symbol and decimals count', async () => {
  const { tokens } = start();
  await tokens.addToken(NAMELESS, 'OWN', 3);
  expect(tokens.state.tokens).toMatchObject([{ address: NAMELESS, symbol: 'OWN', decimals: 3 }]);
  await expect(tokens.addToken(HERONS, 'HERON')).rejects.toThrow('decimals');
});

test('a contract that does not answer is not listed, and keeps no other out', async () => {
  const node = countedNode(chain.url);
  const silent = { ...node, request: async () => Promise.reject(new Error('The node is away')) };
  await expect(start({}, silent).tokens.addToken(GOLD, 'GLD', 18)).rejects.toThrow('away');
  const { tokens } = start();
  await tokens.addTokens([{ address: BOB, symbol: 'NONE' }, { address: USDT }]);
  expect(symbols(tokens)).toEqual(['USDT']);
});

test('an answer that another network may have given is dropped', async () => {
  const { tokens, select } = start();
  select(ALICE, '56');
  const adding = tokens.addToken(GOLD);
  select(ALICE, '97');
  await expect(adding).rejects.toThrow('network');
  expect(tokens.state.allTokens).toEqual({});
});

test('an older list is checked once, as soon as the node answers', async () => {
  const old = (address: string, symbol: string, decimals: number) => ({ address, symbol, decimals });
  const lists = {
    '56': { [ALICE]: [old(GOLD, 'FREE', 20), old(USDT, 'USDT', 6), old(NAMELESS, 'OWN', 3)] },
  };
  const node = countedNode(chain.url);
  let isAway = true;
  const provider: Provider = {
    request: request => (isAway ? Promise.reject(new Error('The node is away')) : node.request(request)),
  };
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'performance'] });
  const { tokens, select } = start({ allTokens: lists }, provider);
  await new Promise(setImmediate);
  expect(tokens.state.allTokens).toEqual(lists);
  isAway = false;
  jest.advanceTimersByTime(10_000);
  jest.useRealTimers();
  await until(() => symbols(tokens)[0] === 'GLD');
  expect(tokens.state.tokens).toMatchObject([
    { symbol: 'GLD', decimals: 18 },
    { symbol: 'USDT', decimals: 6 },
    { symbol: 'OWN', decimals: 3 },
  ]);
  const asked = node.requests.length;
  select(BOB, '56');
  select(ALICE, '56');
  await new Promise(setImmediate);
  expect(node.requests).toHaveLength(asked);
});

test('a removed token is ignored until it is added again', async () => {
  const { tokens } = start();
  await tokens.addTokens([
    { address: GOLD, symbol: 'GLD', decimals: 18 },
    { address: USDT, symbol: 'USDT', decimals: 6 },
  ]);
  tokens.removeAndIgnoreToken(GOLD.toLowerCase());
  expect(symbols(tokens)).toEqual(['USDT']);
  expect(tokens.state.ignoredTokens).toEqual([GOLD]);
  await tokens.addToken(GOLD, 'GLD', 18);
  expect(tokens.state.ignoredTokens).toEqual([]);
});

test.each([
  ['', 18],
  ['GLD', '1e1'],
  ['GLD', -1],
  ['GLD', 77],
])('refuses the token "%s" with %s decimals', async (symbol, decimals) => {
  const { tokens } = start();
  await expect(tokens.addToken(NAMELESS, symbol, decimals)).rejects.toThrow();
  await expect(tokens.addToken('0x12', 'GLD', 18)).rejects.toThrow('no address');
  expect(symbols(tokens)).toEqual([]);
});

test('a suggested token waits for the answer and goes where it was suggested', async () => {
  const { tokens, select } = start();
  const heard: string[] = [];
  tokens.hub.on('pendingSuggestedAsset', ({ asset }) => heard.push(asset.symbol));
  const gold = { address: GOLD, symbol: 'GLD', decimals: 18 };
  const first = await tokens.watchAsset(gold, 'ERC20');
  const second = await tokens.watchAsset(gold, 'ERC20');
  expect(heard).toEqual(['GLD', 'GLD']);

  tokens.rejectWatchAsset(first.suggestedAssetMeta.id);
  await expect(first.result).rejects.toThrow('User rejected to watch the asset.');
  expect(symbols(tokens)).toEqual([]);

  select(ALICE, '1');
  await tokens.acceptWatchAsset(second.suggestedAssetMeta.id);
  tokens.rejectWatchAsset(second.suggestedAssetMeta.id);
  await expect(second.result).resolves.toBe(GOLD);
  expect(symbols(tokens)).toEqual([]);
  expect(tokens.state.allTokens['56'][ALICE]).toMatchObject([gold]);
  expect(tokens.state.suggestedAssets).toEqual([]);

  await expect(tokens.watchAsset(gold, 'ERC721')).rejects.toThrow('not supported');
  await expect(tokens.watchAsset({ ...gold, address: BOB }, 'ERC20')).rejects.toThrow();
  expect(heard).toHaveLength(2);
  // Bridges and exchanges have names of their own for a token.
  const { suggestedAssetMeta } = await tokens.watchAsset({ ...gold, symbol: 'GLD.e', decimals: 8 }, 'ERC20');
  expect(suggestedAssetMeta.asset).toMatchObject(gold);
});
