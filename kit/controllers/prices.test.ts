import { Source } from '../testing/Source';
import { startService, type TestService } from '../testing/startService';
import { CurrencyRateController } from './CurrencyRateController';
import { TokenRatesController } from './TokenRatesController';
import { until } from '../testing/until';

const GOLD = '0x514910771AF9Ca656af840dff83E8264EcF986CA';
const USDT = '0xdAC17F958D2ee523a2206206994597C13D831ec7';
const token = (address: string) => ({ address, symbol: 'T', decimals: 18 });

let service: TestService;
beforeEach(async () => {
  service = await startService({
    '/coins/BNB': { price: 300 },
    '/tokens/56': { [GOLD.toLowerCase()]: 0.001 },
  });
});
afterEach(() => service.stop());

test('a coin has a rate only in the currency that it was asked for', async () => {
  const rates = new CurrencyRateController({
    coinPricesUrl: `${service.url}/coins`,
    state: { nativeCurrency: 'BNB', currentCurrency: 'jpy' },
  });
  await rates.updateExchangeRate();
  expect(rates.state.conversionRate).toBe(300);

  for (const nonsense of [{ price: 'much' }, { price: -1 }, [], '<html>', 500]) {
    service.answers['/coins/BNB'] = nonsense;
    await expect(rates.updateExchangeRate()).rejects.toThrow();
    expect(rates.state.conversionRate).toBe(300);
  }
  const yesterday = Date.now() / 1000 - 90_000;
  rates.update({ conversionDate: yesterday });
  const failing = rates.updateExchangeRate();
  expect(rates.state.conversionRate).toBeNull();
  await expect(failing).rejects.toThrow();
  // Nobody answers for the new pair: the old rate would be wrong.
  await rates.setCurrentCurrency('EUR');
  expect(rates.state).toMatchObject({ currentCurrency: 'eur', conversionRate: null });
  service.answers['/coins/BNB'] = { price: 250 };
  await rates.start();
  expect(rates.state.conversionRate).toBe(250);
  await rates.setNativeCurrency('tBNB');
  expect(rates.state).toMatchObject({ nativeCurrency: 'tBNB', conversionRate: null });
  rates.stop();
});

test('a price that never changes does not grow old', async () => {
  const conversionDate = Date.now() / 1000 - 80_000;
  const rates = new CurrencyRateController({
    coinPricesUrl: `${service.url}/coins`,
    state: { nativeCurrency: 'BNB', conversionRate: 300, conversionDate },
  });
  await rates.updateExchangeRate();
  expect(rates.state.conversionDate).toBeGreaterThan(conversionDate + 70_000);
});

test('the answer for a currency that was left is dropped', async () => {
  const rates = new CurrencyRateController({
    coinPricesUrl: `${service.url}/coins`,
    state: { nativeCurrency: 'BNB' },
  });
  const heard: unknown[] = [];
  rates.subscribe(state => heard.push(state.conversionRate));
  const open = service.hold();
  const first = rates.updateExchangeRate();
  await until(() => service.requests.length);
  service.answers['/coins/BNB'] = { price: 40_000 };
  const second = rates.setCurrentCurrency('jpy');
  open();
  await Promise.all([first, second]);
  expect(heard).toEqual([null, 40_000]);
});

test('one request prices all tokens in sight, of this chain only', async () => {
  const tokens = new Source({ tokens: [] as ReturnType<typeof token>[] });
  const network = new Source({ provider: { type: 'rpc' as const, chainId: '1' } });
  const rates = new TokenRatesController(
    {
      onTokensStateChange: tokens.subscribe,
      onCurrencyRateStateChange: () => undefined,
      onNetworkStateChange: network.subscribe,
    },
    { tokenPricesUrl: `${service.url}/tokens/<chain_id>` },
  );
  network.set({ provider: { type: 'rpc', chainId: '56' } });
  expect(service.requests).toEqual([]);
  tokens.set({ tokens: [token(GOLD), token(USDT)] });
  await until(() => GOLD in rates.state.contractExchangeRates);
  expect(rates.state.contractExchangeRates).toEqual({ [GOLD]: 0.001 });
  expect(service.requests).toEqual([`/tokens/56?addresses=${GOLD},${USDT}`]);

  const before = rates.state;
  service.answers['/tokens/56'] = 500;
  await expect(rates.updateExchangeRates()).rejects.toThrow();
  expect(rates.state).toBe(before);
  network.set({ provider: { type: 'rpc', chainId: '1' } });
  expect(rates.state.contractExchangeRates).toEqual({});
  rates.stop();
});
