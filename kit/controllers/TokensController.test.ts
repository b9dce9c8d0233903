import { deploy } from 'sandbox/contracts/deploy';
import { startChain } from 'sandbox/startChain';
import { countedNode } from '../testing/countedNode';
import { Source } from '../testing/Source';
import { TokensController, type TokensState } from './TokensController';
import { until } from '../testing/until';

const ALICE = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const BOB = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const GOLD = '0x514910771AF9Ca656af840dff83E8264EcF986CA';
const USDT = '0xdAC17F958D2ee523a2206206994597C13D831ec7';

function start(state?: Partial<TokensState>) {
  const preferences = new Source({ selectedAddress: '' });
  const network = new Source({ provider: { type: 'rpc' as const, chainId: '1' } });
  const tokens = new TokensController({
    onPreferencesStateChange: preferences.subscribe,
    onNetworkStateChange: network.subscribe,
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
  expect(next.tokens.state.tokens).toEqual([{ address: USDT, symbol: 'USDT', decimals: 6 }]);
  next.tokens.update({ allTokens: { '56': { [BOB]: [] } } });
  expect(symbols(next.tokens)).toEqual([]);
});

test('adding again leaves one entry, and changes nothing when nothing is new', async () => {
  const { tokens } = start();
  await tokens.addToken(GOLD, 'GLD', 18);
  const before = tokens.state;
  await tokens.addToken(GOLD.toLowerCase(), 'GLD', '18');
  expect(tokens.state).toBe(before);
  await tokens.addToken(GOLD, 'GOLD', 18);
  expect(symbols(tokens)).toEqual(['GOLD']);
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
  ['0x12', 'GLD', 18],
  [GOLD, '', 18],
  [GOLD, 'GLD', '1e1'],
  [GOLD, 'GLD', -1],
  [GOLD, 'GLD', 77],
])('refuses the token %s "%s" %s', async (address, symbol, decimals) => {
  const { tokens } = start();
  await expect(tokens.addToken(address, symbol, decimals)).rejects.toThrow();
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
  expect(tokens.state.allTokens['56'][ALICE]).toEqual([gold]);
  expect(tokens.state.suggestedAssets).toEqual([]);

  await expect(tokens.watchAsset(gold, 'ERC721')).rejects.toThrow('not supported');
  await expect(tokens.watchAsset({ ...gold, symbol: 'TWELVELETTER' }, 'ERC20')).rejects.toThrow('longer');
});

test('learns which contracts give out single pieces', async () => {
  const chain = await startChain();
  const pieces = await deploy(chain, 'ERC721', ['Art', 'ART']);
  const preferences = new Source({ selectedAddress: '' });
  const network = new Source({ provider: { type: 'rpc' as const, chainId: '56' } });
  const tokens = new TokensController({
    onPreferencesStateChange: preferences.subscribe,
    onNetworkStateChange: network.subscribe,
    config: { provider: countedNode(chain.url) },
  });
  preferences.set({ selectedAddress: ALICE });
  await tokens.addToken(pieces.address, 'ART', 0);
  await until(() => tokens.state.tokens[0].isERC721 !== undefined);
  expect(tokens.state.tokens[0].isERC721).toBe(true);
  await chain.stop();
});
