import { setLocale } from 'app/i18n/strings';
import {
  addEth,
  convertTokenToFiat,
  decGWEIToHexWEI,
  formatCurrency,
  formatETHFee,
  getEthConversionFromWeiHex,
  getHexGasTotal,
  getTransactionFee,
  getValueFromWeiHex,
  getWeiHexFromDecimalValue,
  hexGreaterThan,
  hexWEIToDecETH,
  increaseLastGasPrice,
  roundExponential,
  subtractHexWEIsToDec,
  sumHexWEIs,
  sumHexWEIsToRenderableEth,
  sumHexWEIsToRenderableFiat,
} from './conversions';
import { getRenderableEthGasFee, getRenderableFiatGasFee, getWeiGasFee, parseWaitTime } from './gas';

beforeEach(() => setLocale('en'));

test('between denominations', () => {
  expect(decGWEIToHexWEI('1.5')).toBe((1500000000).toString(16));
  expect(hexWEIToDecETH('0xde0b6b3a7640000')).toBe('1');
  expect(getValueFromWeiHex({ value: '0xde0b6b3a7640000', toCurrency: 'usd', conversionRate: 300.5 })).toBe(
    '300.5',
  );
  expect(getWeiHexFromDecimalValue({ value: '1', fromCurrency: 'ETH' })).toBe('de0b6b3a7640000');
  const fee = { value: 21000n * 5000000000n, fromCurrency: 'BNB', conversionRate: 300 };
  expect(getTransactionFee({ ...fee, toCurrency: 'BNB', numberOfDecimals: 6 })).toBe('0.000105');
  expect(getTransactionFee({ ...fee, toCurrency: 'usd', numberOfDecimals: 2 })).toBe('0.03');
  expect(
    ['0x1', '0x3b9aca00', '0xde0b6b3a7640000'].map(value => getEthConversionFromWeiHex({ value })),
  ).toEqual(['1 WEI', '1 GWEI', '1 ETH']);
});

test('sums', () => {
  const ether = '0xde0b6b3a7640000';
  expect(sumHexWEIs([undefined, '0x1', 'ff', '0x0', ''])).toBe('100');
  // A double would lose the single wei in this sum.
  expect(BigInt(`0x${sumHexWEIs([`0x${(10n ** 30n).toString(16)}`, '0x1'])}`)).toBe(10n ** 30n + 1n);
  expect(() => sumHexWEIs([undefined])).toThrow();
  expect(subtractHexWEIsToDec(ether, '0x0').toString()).toBe('1');
  expect(addEth('0.1', '0.2', '0.0000004')).toBe('0.3');
  expect(sumHexWEIsToRenderableEth([ether, ether])).toBe('2 ETH');
  expect(sumHexWEIsToRenderableFiat([ether], 'usd', 1234.5)).toBe('$1,234.50');
});

test('a raised gas price is never too low by a fraction of a wei', () => {
  expect(increaseLastGasPrice('0x5')).toBe('0x6');
  expect(increaseLastGasPrice('0x3b9aca01')).toBe(`0x${(1100000002).toString(16)}`);
  expect(increaseLastGasPrice(undefined)).toBe('0x0');
  expect(getHexGasTotal({ gasLimit: '0x5208', gasPrice: '0x2' })).toBe('0xa410');
  expect([hexGreaterThan('0x10', '0xf'), hexGreaterThan('0xf', '0x10')]).toEqual([true, false]);
});

test('money as people write it', async () => {
  expect(formatCurrency(12, 'usd')).toBe('$12.00');
  expect(formatCurrency('12', 'usdt')).toBe('12 USDT');
  // Whatever was stored must not keep a screen from opening.
  expect(formatCurrency(12, 'no such money')).toBe('12 NO SUCH MONEY');
  expect(formatETHFee('0', 'BNB', true)).toBe('< 0.000001 BNB');
  expect(formatETHFee('0', 'BNB')).toBe('0 BNB');
  expect(convertTokenToFiat({ value: '2', toCurrency: 'usd', conversionRate: 300 })).toBe(0);
  const token = { toCurrency: 'usd', conversionRate: 300, contractExchangeRate: 0.5 };
  expect(convertTokenToFiat({ value: '2', ...token })).toBe('300');
  expect(convertTokenToFiat({ value: '< 0.00001', ...token })).toBe(0);
  expect([roundExponential(123), roundExponential('2000000000000000000000')]).toEqual([123, '2.000e+21']);
  await setLocale('no_such-LANGUAGE');
  expect(formatCurrency(12, 'usd')).toContain('12.00');
});

test('what gas costs and how long it takes', () => {
  expect(getWeiGasFee('1.5')).toBe(31500000000000n);
  expect(getRenderableEthGasFee(5)).toBe('0.00011');
  expect(getRenderableFiatGasFee(5, 300, 'usd', '100000')).toBe('$0.15');
  expect([90, 12965, 10085, 0.5, 1.5, 0].map(parseWaitTime)).toEqual([
    '1hr 30min',
    '1week 2day',
    '1week 5min',
    '30sec',
    '1min',
    '',
  ]);
});
