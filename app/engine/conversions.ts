import { addHexPrefix, BNToHex } from 'app/engine/numbers';
import { currentLocale } from 'app/i18n/strings';
import {
  addCurrencies,
  type Amount,
  conversionGreaterThan,
  conversionUtil,
  type Denomination,
  multiplyCurrencies,
  subtractCurrencies,
} from 'kit/units/conversion';
import { toDecimal } from 'kit/units/Decimal';
import { toBigInt } from 'kit/units/toBigInt';

export const ETH = 'ETH';
export const GWEI = 'GWEI';
export const WEI = 'WEI';

type Rate = number | string | null;

// Between wei, gwei and ether, hexadecimal and decimal

interface WeiValue {
  value: Amount | undefined;
  fromCurrency?: string;
  toCurrency?: string;
  conversionRate?: Rate;
  numberOfDecimals?: number;
  toDenomination?: string;
}

export function getValueFromWeiHex({ value, fromCurrency = ETH, ...options }: WeiValue): string {
  return conversionUtil(value, {
    ...options,
    fromCurrency,
    fromNumericBase: 'hex',
    toNumericBase: 'dec',
    fromDenomination: WEI,
  });
}

export function decEthToConvertedCurrency(value: Amount, toCurrency: string, conversionRate: Rate): string {
  return conversionUtil(value, {
    fromNumericBase: 'dec',
    toNumericBase: 'dec',
    fromCurrency: ETH,
    toCurrency,
    conversionRate,
    numberOfDecimals: 2,
  });
}

export function getWeiHexFromDecimalValue(options: {
  value: Amount;
  fromCurrency?: string;
  conversionRate?: Rate;
  fromDenomination?: Denomination;
  invertConversionRate?: boolean;
}): string {
  const { value, ...conversion } = options;
  return conversionUtil(value, {
    ...conversion,
    fromNumericBase: 'dec',
    toNumericBase: 'hex',
    toCurrency: ETH,
    toDenomination: WEI,
  });
}

const convert =
  (fromNumericBase: 'hex' | 'dec', toNumericBase: 'hex' | 'dec', from?: Denomination, to?: Denomination) =>
  (value: Amount): string =>
    conversionUtil(value, { fromNumericBase, toNumericBase, fromDenomination: from, toDenomination: to });

export const decGWEIToHexWEI = convert('dec', 'hex', GWEI, WEI);
export const hexGWEIToHexWEI = convert('hex', 'hex', GWEI, WEI);
export const hexWEIToDecGWEI = convert('hex', 'dec', WEI, GWEI);
export const decETHToDecWEI = convert('dec', 'dec', ETH, WEI);
export const hexWEIToDecETH = convert('hex', 'dec', WEI, ETH);
export const hexToDecimal = convert('hex', 'dec');
export const decimalToHex = convert('dec', 'hex');

export const bnToHex = BNToHex;

// Sums

const HEX = { aBase: 16, bBase: 16 } as const;

export function addHexes(a: Amount, b: Amount): string {
  return addCurrencies(a, b, { ...HEX, toNumericBase: 'hex', numberOfDecimals: 6 });
}

/** Fails when nothing is there to add. */
export function sumHexWEIs(amounts: readonly (Amount | null | undefined)[]): string {
  const present = amounts.filter(Boolean) as string[];
  return present.reduce((sum, amount) => addHexes(sum, amount));
}

/** In ether. */
export function addHexWEIsToDec(a: Amount, b: Amount) {
  return addCurrencies(a, b, { ...HEX, fromDenomination: WEI, numberOfDecimals: 6 });
}

/** In ether. */
export function subtractHexWEIsToDec(a: Amount, b: Amount) {
  return subtractCurrencies(a, b, { ...HEX, fromDenomination: WEI, numberOfDecimals: 6 });
}

export function sumHexWEIsToUnformattedFiat(
  amounts: readonly (Amount | null | undefined)[],
  currency: string,
  conversionRate: Rate,
): string {
  const value = getValueFromWeiHex({ value: sumHexWEIs(amounts), toCurrency: ETH, numberOfDecimals: 4 });
  return decEthToConvertedCurrency(value, currency, conversionRate);
}

export function sumHexWEIsToRenderableFiat(
  amounts: readonly (Amount | null | undefined)[],
  currency: string,
  conversionRate: Rate,
): string {
  return formatCurrency(sumHexWEIsToUnformattedFiat(amounts, currency, conversionRate), currency);
}

export function sumHexWEIsToRenderableEth(amounts: readonly (Amount | null | undefined)[]): string {
  return formatETHFee(
    getValueFromWeiHex({ value: sumHexWEIs(amounts), toCurrency: ETH, numberOfDecimals: 6 }),
  );
}

const sumDecimals =
  (numberOfDecimals: number) =>
  (first: Amount, ...more: Amount[]): string =>
    more.reduce<Amount>(
      (sum, value) => addCurrencies(sum, value, { toNumericBase: 'dec', numberOfDecimals }),
      first,
    ) as string;

export const addEth = sumDecimals(6);
export const addFiat = sumDecimals(2);

// Gas prices and fees

/** A node refuses a replacement that raises the price by less than a tenth: the new one is rounded up. */
export function increaseLastGasPrice(lastGasPrice?: string): string {
  const price = toBigInt(addHexPrefix(lastGasPrice));
  return BNToHex((price * 11n + 9n) / 10n);
}

export function hexGreaterThan(a: string, b: string): boolean {
  return conversionGreaterThan({ value: a, fromNumericBase: 'hex' }, { value: b, fromNumericBase: 'hex' });
}

export function getHexGasTotal({ gasLimit, gasPrice }: { gasLimit?: string; gasPrice?: string }): string {
  return addHexPrefix(
    multiplyCurrencies(gasLimit ?? '0x0', gasPrice ?? '0x0', { ...HEX, toNumericBase: 'hex' }),
  );
}

export function getTransactionFee({
  value,
  fromCurrency = ETH,
  ...options
}: {
  value: bigint | string;
  fromCurrency?: string;
  toCurrency?: string;
  conversionRate?: Rate;
  numberOfDecimals?: number;
}): string {
  return conversionUtil(value, {
    ...options,
    fromCurrency,
    fromNumericBase: 'BN',
    toNumericBase: 'dec',
    fromDenomination: WEI,
  });
}

/** With `isPresent`, a non-zero fee that rounds to 0 is shown as "< 0.000001". */
export function formatETHFee(value: string | number, ticker = ETH, isPresent = false): string {
  return isPresent && value === '0' ? `< 0.000001 ${ticker}` : `${value} ${ticker}`;
}

export function getEthConversionFromWeiHex({
  value,
  fromCurrency = ETH,
  conversionRate,
  numberOfDecimals = 6,
}: WeiValue): string {
  const shown = [fromCurrency, GWEI, WEI].map(toDenomination => {
    const options = {
      fromCurrency,
      toCurrency: fromCurrency,
      toDenomination,
      conversionRate,
      numberOfDecimals,
    };
    return { toDenomination, amount: getValueFromWeiHex({ value, ...options }) };
  });
  const { amount, toDenomination } = shown.find(({ amount }) => amount !== '0') ?? shown[shown.length - 1];
  return `${amount} ${toDenomination}`;
}

// Fiat

const cryptoTickers = new Set(
  '1ST DASH MYST PTOY QTUM SC SNGLS STORJ STEEM TIME TRST USDC USDT WINGS ZEC'.split(' '),
);

/** Formats for the user's locale. An unknown currency code is appended to the number. */
export function formatCurrency(amount: string | number, currencyCode: string): string {
  const code = String(currencyCode).toUpperCase();
  const number = Number(amount);
  const format = cryptoTickers.has(code) ? undefined : currencyFormat(currentLocale(), code);
  return format ? format.format(number) : `${number} ${code}`;
}

const formats = new Map<string, Intl.NumberFormat | undefined>();

/** Cached, because creating an `Intl.NumberFormat` is far slower than using one. */
function currencyFormat(locale: string, currency: string): Intl.NumberFormat | undefined {
  const key = `${locale} ${currency}`;
  if (!formats.has(key)) {
    const make = (language?: string) => new Intl.NumberFormat(language, { style: 'currency', currency });
    formats.set(key, attempt(() => make(locale)) ?? attempt(() => make('en')));
  }
  return formats.get(key);
}

function attempt<Value>(make: () => Value): Value | undefined {
  try {
    return make();
  } catch {
    return undefined;
  }
}

export function convertTokenToFiat({
  value,
  fromCurrency = ETH,
  toCurrency,
  conversionRate,
  contractExchangeRate,
}: {
  value: string | number;
  fromCurrency?: string;
  toCurrency: string;
  conversionRate?: Rate;
  contractExchangeRate?: number | string;
}): string | 0 {
  // A display value such as "< 0.00001" is not a number and counts as 0.
  if (!toDecimal(contractExchangeRate).gt(0) || !toDecimal(value).isFinite()) return 0;
  return conversionUtil(value, {
    fromNumericBase: 'dec',
    toNumericBase: 'dec',
    fromCurrency,
    toCurrency,
    conversionRate: toDecimal(conversionRate ?? 0)
      .times(toDecimal(contractExchangeRate))
      .toFixed(),
    numberOfDecimals: 2,
  });
}

/** Sums with more than 21 digits become short: "1.500e+21". */
export function roundExponential<Value extends string | number>(value: Value): Value | string {
  const decimal = toDecimal(value);
  return (decimal.e ?? 0) > 20 ? decimal.toExponential(3) : value;
}
