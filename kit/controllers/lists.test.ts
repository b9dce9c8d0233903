import { Source } from '../testing/Source';
import { startService, type TestService } from '../testing/startService';
import { PhishingController } from './PhishingController';
import { SwapsController } from './SwapsController';
import { TokenDetectionController } from './TokenDetectionController';
import { TokenListController } from './TokenListController';
import type { TokenInput } from './TokensController';
import { until } from '../testing/until';

const GOLD = '0x514910771AF9Ca656af840dff83E8264EcF986CA';
const USDT = '0xdAC17F958D2ee523a2206206994597C13D831ec7';
const gold = {
  address: GOLD.toLowerCase(),
  symbol: 'GLD',
  name: 'Gold',
  decimals: 18,
  iconUrl: 'https://icon.test',
};
const usdt = { address: USDT, symbol: 'USDT', name: 'Tether', decimals: 6 };

let service: TestService;
beforeEach(async () => (service = await startService()));
afterEach(() => service.stop());

function startTokenList(useStaticTokenList: boolean) {
  const network = new Source({ provider: { type: 'rpc' as const, chainId: '1' } });
  const preferences = new Source({ useStaticTokenList, selectedAddress: 'alice' });
  const list = new TokenListController({
    chainId: '1',
    onNetworkStateChange: network.subscribe,
    useStaticTokenList,
    onPreferencesStateChange: preferences.subscribe,
    tokenListUrl: `${service.url}/networks/<chain_id>/tokens`,
    loadStaticTokenList: async chainId => (chainId === '1' ? [usdt] : []),
  });
  return { list, network, preferences };
}

test('the shipped token list asks nobody; the other one is fetched once for each chain', async () => {
  service.answers['/networks/1/tokens'] = [gold, null, { address: 'x' }];
  const { list, network, preferences } = startTokenList(true);
  await list.start();
  expect(Object.keys(list.state.tokenList)).toEqual([USDT]);
  expect(service.requests).toEqual([]);

  preferences.set({ useStaticTokenList: false });
  await until(() => list.state.tokenList[GOLD]);
  expect(list.state.tokenList).toEqual({ [GOLD]: { ...gold, address: GOLD } });
  network.set({ provider: { type: 'rpc', chainId: '1234' } });
  await until(() => service.requests.length === 2);
  expect(list.state.tokenList).toEqual({});
  network.set({ provider: { type: 'rpc', chainId: '1' } });
  expect(list.state.tokenList[GOLD]).toBeDefined();
  expect(service.requests).toHaveLength(2);
  list.stop();
});

test('detection adds the listed tokens that the account holds, and none for an account that was left', async () => {
  const { list, network, preferences } = startTokenList(true);
  await list.start();
  const added: TokenInput[] = [];
  let answer = Promise.resolve<Record<string, bigint>>({ [USDT]: 5n });
  const tokensState = { tokens: [], ignoredTokens: [] as string[] };
  const detection = new TokenDetectionController({
    onPreferencesStateChange: preferences.subscribe,
    onNetworkStateChange: network.subscribe,
    addTokens: async tokens => added.push(...tokens),
    getTokensState: () => tokensState,
    getTokenListState: () => list.state,
    getBalancesInSingleCall: () => answer,
  });
  preferences.set({});
  await detection.detectTokens();
  expect(added).toEqual([{ address: USDT, symbol: 'USDT', image: undefined }]);

  const late = detection.detectTokens();
  preferences.set({ selectedAddress: 'bob' });
  await late;
  tokensState.ignoredTokens = [USDT];
  await detection.detectTokens();
  tokensState.ignoredTokens = [];
  answer = Promise.reject(new Error('no answer'));
  await detection.detectTokens();
  expect(added).toHaveLength(1);
});

test('a blocked host covers its subdomains, and a failing service keeps the list', async () => {
  service.answers['/hosts.json'] = { blocked: ['Bad.test', 'shop.test'], allowed: ['good.shop.test'] };
  const phishing = new PhishingController({ listUrl: `${service.url}/hosts.json` });
  await until(() => phishing.state.phishing.blocked.length);
  const blocked = [
    'bad.test',
    'www.bad.test',
    'BAD.test.',
    'notbad.test',
    'test',
    'good.shop.test',
    'x.shop.test',
  ];
  expect(blocked.map(host => phishing.test(host))).toEqual([true, true, true, false, false, false, true]);
  phishing.update({ whitelist: ['bad.test'] });
  expect(phishing.test('bad.test')).toBe(false);

  for (const nonsense of [{ blocked: 'all' }, {}, '<html>', 500]) {
    service.answers['/hosts.json'] = nonsense;
    await expect(phishing.updatePhishingLists()).rejects.toThrow();
  }
  expect(phishing.test('www.bad.test')).toBe(true);
  expect(service.requests).toHaveLength(5);
});

test('a list that cannot be had is asked for again after a pause, however often hosts are tested', async () => {
  const phishing = new PhishingController({ listUrl: `${service.url}/hosts.json`, pause: 300 });
  await until(() => service.requests.length);
  for (let round = 0; round < 20; round++) {
    expect(phishing.test('bad.test')).toBe(false);
    await new Promise(resolve => setTimeout(resolve, 5));
  }
  expect(service.requests).toHaveLength(1);
  service.answers['/hosts.json'] = { blocked: ['bad.test'] };
  await until(() => phishing.test('bad.test'));
  expect(service.requests).toHaveLength(2);
});

test('swaps lists are fetched once for each chain and kept for the way back', async () => {
  service.answers['/networks/56/tokens'] = [gold];
  const swaps = new SwapsController(
    { fetchGasFeeEstimates: async () => ({ gasEstimateType: 'none', gasFeeEstimates: {} }) },
    { swapsUrl: service.url, supportedChainIds: ['1', '56'], fetchTokensThreshold: 60_000 },
  );
  swaps.configure({ chainId: '56' });
  await swaps.fetchTokenWithCache();
  await swaps.fetchTokenWithCache();
  expect(swaps.state.tokens).toEqual([expect.objectContaining({ symbol: 'BNB' }), gold]);
  swaps.configure({ chainId: '1' });
  expect(swaps.state.tokens).toBeUndefined();
  await expect(swaps.fetchTokenWithCache()).rejects.toThrow();
  swaps.configure({ chainId: '97' });
  await swaps.fetchTokenWithCache();
  swaps.configure({ chainId: '56' });
  await swaps.fetchTokenWithCache();
  expect(swaps.state.tokens).toEqual([expect.objectContaining({ symbol: 'BNB' }), gold]);
  expect(service.requests).toHaveLength(2);
});
