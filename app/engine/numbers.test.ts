import {
  addCurrencySymbol,
  addHexPrefix,
  balanceToFiat,
  balanceToFiatNumber,
  BNToHex,
  calcTokenValueToSend,
  conversionUtil,
  fastSplit,
  fiatNumberToTokenMinimalUnit,
  fiatNumberToWei,
  fromTokenMinimalUnit,
  fromTokenMinimalUnitString,
  fromWei,
  gt,
  gte,
  handleWeiNumber,
  hexToBN,
  isDecimal,
  isPrefixedFormattedHexString,
  isZero,
  lt,
  renderFiat,
  renderFiatAddition,
  renderFromTokenMinimalUnit,
  renderFromWei,
  renderNumber,
  renderToGwei,
  renderWei,
  safeNumberToBN,
  toHexadecimal,
  toTokenMinimalUnit,
  toWei,
  weiToFiat,
  weiToFiatNumber,
} from './numbers';

const ETHER = 10n ** 18n;

test.each([
  ['1.5', 18, 15n * 10n ** 17n],
  ['-1.5', 2, -150n],
  ['.5', 1, 5n],
  ['5.', 1, 50n],
  ['', 18, 0n],
  // Beyond what a double holds.
  ['123456789012.123456789012345678', 18, 123456789012123456789012345678n],
  [0.1, 18, 10n ** 17n],
  [1e-7, 18, 10n ** 11n],
])('%p with %p decimals is %p minimal units', (amount, decimals, units) => {
  expect(toTokenMinimalUnit(amount, decimals)).toBe(units);
});

test.each([
  ['1.234', 2, 'too many decimal places'],
  ['1.2.3', 2, ' too many decimal points'],
  ['.', 2, 'invalid value'],
])('%p with %p decimals is refused: %s', (amount, decimals, reason) => {
  expect(() => toTokenMinimalUnit(amount, decimals)).toThrow(
    `[number] while converting number ${amount} to token minimal util, ${reason}`,
  );
});

test('text that is no amount is refused', () => {
  for (const text of ['abc', '1,5', '0x10', '1e3', '--1'])
    expect(() => toTokenMinimalUnit(text, 18)).toThrow();
});

test.each<[bigint | string | number, number, string]>([
  [15n * 10n ** 17n, 18, '1.5'],
  [100, 0, '100'],
  [-150n, 2, '-1.5'],
  ['0x64', 2, '1'],
  ['0', 18, '0'],
  [1n, 18, '0.000000000000000001'],
  [1234567890123456789n, 18, '1.234567890123456789'],
  [2n ** 256n - 1n, 0, (2n ** 256n - 1n).toString()],
])('%p minimal units with %p decimals are %s', (units, decimals, text) => {
  expect(fromTokenMinimalUnit(units, decimals)).toBe(text);
  expect(fromTokenMinimalUnitString(String(units), decimals)).toBe(text);
  expect(toTokenMinimalUnit(text, decimals)).toBe(BigInt(units));
});

test('minimal units given as a number are no text', () => {
  expect(() => fromTokenMinimalUnitString(100 as never, 18)).toThrow(
    new TypeError('minimalInput must be a string'),
  );
});

test('wei, gwei and ether', () => {
  expect(fromWei()).toBe('0');
  expect(fromWei('0xde0b6b3a7640000')).toBe('1');
  expect(fromWei(1500000000n, 'gwei')).toBe('1.5');
  expect(toWei('1.5', 'gwei')).toBe(1500000000n);
  expect(toWei(0.000000000000000001)).toBe(1n);
  expect(() => toWei('0.0000000000000000001')).toThrow();
  expect(renderWei(undefined)).toBe('0');
  expect(renderWei(9007199254740993n)).toBe('9007199254740993');
  expect(renderToGwei('0x12a05f200')).toBe(5);
});

test.each<[bigint | string | number | undefined, number | undefined, string]>([
  [undefined, undefined, '0'],
  [0, undefined, '0'],
  ['', undefined, '0'],
  ['0x0', undefined, '0'],
  [1n, undefined, '< 0.00001'],
  [1n, 18, '< 0.00001'],
  [10n ** 13n, undefined, '0.00001'],
  [1234567n * 10n ** 12n, undefined, '1.23457'],
  [1000005n * 10n ** 12n, undefined, '1.00001'],
  [-1000005n * 10n ** 12n, undefined, '-1'],
  [-1n, undefined, '0'],
  [12345678901234567890n * ETHER, undefined, '12345678901234567890'],
  [5n * 10n ** 22n * ETHER, undefined, '50000000000000000000000'],
])('%p wei with %p places shows as %s', (wei, places, text) => {
  expect(renderFromWei(wei, places)).toBe(text);
  expect(renderFromTokenMinimalUnit(wei, 18, places)).toBe(text);
});

test.each<[() => unknown, unknown]>([
  [() => weiToFiat(ETHER, undefined, 'usd'), undefined],
  [() => weiToFiat(ETHER, 0, 'usd'), undefined],
  [() => weiToFiat(undefined, 2, 'usd'), '$0'],
  [() => weiToFiat('0xde0b6b3a7640000', 2, 'usd'), '$0'],
  [() => weiToFiat(undefined, 2, 'chf'), '0.00 chf'],
  [() => weiToFiat(0n, 2, 'usd'), '$0'],
  [() => weiToFiat(0n, 2, 'chf'), '0 chf'],
  [() => weiToFiat(ETHER, 1234.5678, 'usd'), '$1234.56'],
  [() => weiToFiat(ETHER, 1234.5678, 'eur'), '€1234.5678'],
  [() => weiToFiatNumber(ETHER, 0), 0],
  [() => weiToFiatNumber(ETHER, undefined), 0],
  // 1.1 * 3 is 3.3000000000000003 in doubles, and 0.7 * 1.1 a little less than 0.77.
  [() => weiToFiatNumber(7n * 10n ** 17n, 1.1, 2), 0.77],
  [() => balanceToFiatNumber('< 0.00001', 2, 3), 0],
  [() => balanceToFiat('2', 300, 0.5, 'usd'), '$300.00'],
  [() => balanceToFiat('2', 300, 0, 'usd'), undefined],
  [() => balanceToFiat(undefined, 300, 1, 'usd'), undefined],
  [() => renderFiat(12.3456789, 'usd'), '$12.34568'],
  [() => renderFiat(1, 'chf'), '1 CHF'],
  [() => renderFiat('none', 'usd'), '$0'],
  [() => renderFiatAddition(0.000001, 0.000002, 'usd'), '$< 0.00001'],
  [() => renderFiatAddition(1, 2, 'chf'), '3 chf'],
  [() => renderFiatAddition(0.1, 0.2, 'usd', 18), '$0.3'],
  [() => addCurrencySymbol(5, 'usd'), '$5.00'],
  [() => addCurrencySymbol(5, 'USD'), '$5'],
  [() => addCurrencySymbol(5, 'chf'), '5 chf'],
  // Whatever was stored as currency.
  [() => addCurrencySymbol(5, 'constructor'), '5 constructor'],
])('fiat, case %#', (run, expected) => {
  expect(run()).toBe(expected);
});

test('fiat values become exact amounts', () => {
  expect(fiatNumberToWei(10, 2000)).toBe(5n * 10n ** 15n);
  expect(fiatNumberToWei('10', 3)).toBe(3333333333333333333n);
  for (const [fiat, rate] of [
    [0, 2000],
    ['abc', 2000],
    [10, 0],
  ] as const)
    expect(fiatNumberToWei(fiat, rate)).toBe('0x0');
  expect(fiatNumberToTokenMinimalUnit(10, 2000, 0.5, 6)).toBe(10000n);
  expect(fiatNumberToTokenMinimalUnit(10, 2000, 0, 6)).toBe(0n);
});

test('hexadecimal forms', () => {
  expect(['-ab', '0Xab', '-0Xab', 'ab', '0xab', 5].map(addHexPrefix)).toEqual([
    '-0xab',
    '0xab',
    '-0xab',
    '0xab',
    '0xab',
    5,
  ]);
  expect(BNToHex(hexToBN('ffffffffffffffffffffffffffffffff'))).toBe('0xffffffffffffffffffffffffffffffff');
  expect(hexToBN(BNToHex(-255n))).toBe(-255n);
  expect([0, '', '0x5', '255', 255, '9007199254740993', 'x'].map(toHexadecimal)).toEqual([
    0,
    '',
    '0x5',
    'ff',
    'ff',
    '20000000000001',
    'NaN',
  ]);
  expect(['0xA', '0x0', '0x01', '0x', 'A', 10].map(isPrefixedFormattedHexString)).toEqual([
    true,
    false,
    false,
    false,
    false,
    false,
  ]);
  expect(calcTokenValueToSend(1.5, 18)).toBe((15n * 10n ** 17n).toString(16));
  expect(calcTokenValueToSend(0, 18)).toBe(0);
});

test('reading numbers', () => {
  expect(safeNumberToBN('9007199254740993.7')).toBe(9007199254740993n);
  expect(safeNumberToBN('0x38')).toBe(56n);
  expect(safeNumberToBN(undefined)).toBe(0n);
  expect(() => safeNumberToBN('abc')).toThrow();
  expect(['1.5', '.5', '-5', '1e3', '0x10', ' 5 '].every(isDecimal)).toBe(true);
  expect(['', '1,5', '1.5abc', 'Infinity'].some(isDecimal)).toBe(false);
  expect(['scan.example.org', 'none', '.x'].map(text => fastSplit(text))).toEqual(['scan', 'none', '.x']);
  expect(handleWeiNumber(`1.${'7'.repeat(20)}`)).toBe(`1.${'7'.repeat(18)}`);
  expect(handleWeiNumber('1.')).toBe('1');
  expect([renderNumber('1.23456789'), renderNumber('123456')]).toEqual(['1.23456', '123456']);
});

test('comparisons are exact', () => {
  expect([isZero(0n), isZero('0'), isZero('0x0'), isZero(undefined)]).toEqual([true, true, false, false]);
  expect(gte('0x10', 16)).toBe(true);
  expect(gt('9007199254740993', '9007199254740992')).toBe(true);
  expect([gt('x', 1), lt('x', 1), gt(undefined, 0)]).toEqual([false, false, false]);
});

test('conversionUtil', () => {
  expect(conversionUtil('0x5208', { fromNumericBase: 'hex', toNumericBase: 'dec' })).toBe('21000');
  expect(conversionUtil((2n ** 200n).toString(16), { fromNumericBase: 'hex', toNumericBase: 'dec' })).toBe(
    (2n ** 200n).toString(),
  );
  const toUsd = {
    fromNumericBase: 'dec',
    toNumericBase: 'dec',
    fromCurrency: 'ETH',
    toCurrency: 'usd',
  } as const;
  expect(() => conversionUtil('1', toUsd)).toThrow(
    'Converting from ETH to usd requires a conversionRate, but one was not provided',
  );
  expect(conversionUtil('1', { ...toUsd, conversionRate: 0 })).toBe('0');
  expect(conversionUtil('1.005', { ...toUsd, conversionRate: 1, numberOfDecimals: 2 })).toBe('1');
  expect(conversionUtil('1', { ...toUsd, conversionRate: 2000, invertConversionRate: true })).toBe('0.0005');
  expect(
    conversionUtil('0.1234567896', { fromNumericBase: 'dec', toNumericBase: 'dec', toDenomination: 'ETH' }),
  ).toBe('0.12345679');
});
