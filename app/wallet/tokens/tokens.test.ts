import type { RootState } from 'app/store/RootState';
import { assetBalance } from './assetBalance';
import { tokenRowsSelector } from './tokenRows';

const dai = { address: '0x6B175474E89094C44Da98b954EedeAC495271d0F', symbol: 'DAI', decimals: 2 };
const unknown = { address: '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48', symbol: 'NEW', decimals: 6 };
const coin = { isETH: true, symbol: 'BNB' };

const stateWith = ({ primaryCurrency = 'ETH', conversionRate = 300 as number | null, selected = 'me' }) =>
  ({
    settings: { primaryCurrency },
    engine: {
      backgroundState: {
        PreferencesController: { selectedAddress: selected },
        NetworkController: { provider: {} },
        AccountTrackerController: { accounts: { me: { balance: '0x1bc16d674ec80000' } } },
        CurrencyRateController: { conversionRate, currentCurrency: 'usd' },
        TokensController: { tokens: [dai, { symbol: 'NOWHERE' }, unknown, { ...dai, symbol: 'AGAIN' }] },
        TokenBalancesController: { contractBalances: { [dai.address]: '0x96' } },
        TokenRatesController: { contractExchangeRates: { [dai.address]: 0.01 } },
      },
    },
  }) as unknown as RootState;

test.each([
  [coin, {}, '2 BNB', '$600'],
  [coin, { primaryCurrency: 'Fiat' }, '$600', '2 BNB'],
  [coin, { selected: 'new' }, '– BNB', undefined],
  [{ ...dai, address: dai.address.toLowerCase(), balance: 'stale' }, {}, '1.5 DAI', '$4.50'],
  [dai, { primaryCurrency: 'Fiat', conversionRate: null }, '1.5 DAI', undefined],
  [unknown, { primaryCurrency: 'Fiat' }, '– NEW', undefined],
])('%j with %j reads %p over %p', (asset, given, mainLine, secondLine) => {
  expect(assetBalance(stateWith(given), asset)).toMatchObject({ mainLine, secondLine });
});

test('the coin leads once its balance is followed, and no address comes twice', () => {
  const symbols = (selected: string) => tokenRowsSelector(stateWith({ selected })).map(row => row.symbol);
  expect(symbols('me')).toEqual(['ETH', 'DAI', 'NEW']);
  expect(symbols('new')).toEqual(['DAI', 'NOWHERE', 'NEW']);
});

test('hiding empty tokens spares those whose balance is not known yet', () => {
  const state = stateWith({});
  state.settings.hideZeroBalanceTokens = true;
  state.engine.backgroundState.TokenBalancesController.contractBalances[dai.address] = '0x0';
  expect(tokenRowsSelector(state).map(row => row.symbol)).toEqual(['ETH', 'NEW']);
});
