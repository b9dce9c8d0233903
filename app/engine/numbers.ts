import { formatUnits } from 'viem/utils';
import { Decimal, toDecimal } from 'kit/units/Decimal';
import { parseAmount } from 'kit/units/parseAmount';
import { toBigInt } from 'kit/units/toBigInt';
import { toHex } from 'kit/units/toHex';
import { type Unit, unitDecimals } from 'kit/units/unitDecimals';

export { conversionUtil } from 'kit/units/conversion';

/** An amount in any of its forms: exact integer, hexadecimal or decimal text, number. */
type Numeric = bigint | string | number;
type Maybe<Value> = Value | null | undefined;

export const currencySymbolMap: Record<string, string> = {
  eur: '€',
  hkd: '$',
  jpy: '¥',
  php: '₱',
  rub: '₽',
  sgd: '$',
  usd: '$',
};

const TINY = '< 0.00001';

const isTiny = (value: Decimal) => value.gt(0) && value.lt('0.00001');
const symbolOf = (code: string) =>
  Object.hasOwn(currencySymbolMap, code) ? currencySymbolMap[code] : undefined;
const isEmpty = (value: unknown): value is undefined | null | '' | 0 | 0n => !value;

const round = (value: Decimal, decimals: number) => value.dp(decimals, Decimal.ROUND_HALF_CEIL);
/** Never with an exponent. */
const inDigits = (value: Decimal) => (value.isZero() ? '0' : value.toFixed());
const orZero = (value: Decimal) => (value.isFinite() ? value.toNumber() : 0);
const renderRounded = (value: Decimal, decimals: number) =>
  isTiny(value) ? TINY : inDigits(round(value, decimals));

/** Amount in the unit, exactly. */
const inUnit = (value: Maybe<Numeric>, decimals: number) => toDecimal(toBigInt(value)).shiftedBy(-decimals);

// Units and forms

export function fromWei(value: Maybe<Numeric> = 0, unit: Unit = 'ether'): string {
  return fromTokenMinimalUnit(value, unitDecimals[unit]);
}

export function toWei(value: string | number, unit: Unit = 'ether'): bigint {
  return parseAmount(plainText(value), unitDecimals[unit]);
}

export function toGwei(value: Maybe<Numeric>, unit: Unit = 'ether'): number {
  return inUnit(value, unitDecimals[unit]).times(1e9).toNumber();
}

export function renderWei(value: Maybe<Numeric>): string {
  return isEmpty(value) ? '0' : toDecimal(toBigInt(value)).toString();
}

/** Exact decimal text without needless zeros. */
export function fromTokenMinimalUnit(value: Maybe<Numeric>, decimals: number | string): string {
  return formatUnits(toBigInt(value), Number(decimals) || 0);
}

export function fromTokenMinimalUnitString(value: string, decimals: number | string): string {
  if (typeof value !== 'string') throw new TypeError('minimalInput must be a string');
  return fromTokenMinimalUnit(value, decimals);
}

const plainText = (value: unknown) => (typeof value === 'string' ? value : toDecimal(value).toFixed());

export function toTokenMinimalUnit(amount: string | number | Decimal, decimals: number | string): bigint {
  const text = plainText(amount);
  const places = Number(decimals) || 0;
  const refuse = (reason: string) => {
    throw new Error(`[number] while converting number ${text} to token minimal util, ${reason}`);
  };
  if (text.replace('-', '') === '.') refuse('invalid value');
  const [, fraction = '', ...rest] = text.split('.');
  if (rest.length) refuse(' too many decimal points');
  if (fraction.length > places) refuse('too many decimal places');
  return text === '' ? 0n : parseAmount(text, places);
}

/** Hexadecimal digits of the minimal units; a surplus fraction is dropped. */
export function calcTokenValueToSend(amount: Maybe<Numeric>, decimals: number | string): string | 0 {
  if (isEmpty(amount)) return 0;
  return toBigInt(toDecimal(amount).shiftedBy(Number(decimals) || 0)).toString(16);
}

export function fiatNumberToWei(fiat: string | number, conversionRate: Maybe<Numeric>): bigint | '0x0' {
  const wei = divideFiat(fiat, toDecimal(conversionRate), 18);
  return wei ?? '0x0';
}

export function fiatNumberToTokenMinimalUnit(
  fiat: string | number,
  conversionRate: Maybe<Numeric>,
  exchangeRate: Maybe<Numeric>,
  decimals: number | string,
): bigint {
  const rate = toDecimal(conversionRate).times(toDecimal(exchangeRate));
  return divideFiat(fiat, rate, Number(decimals) || 0) ?? 0n;
}

/** Converts fiat to minimal units. Returns undefined if the amount or the rate is missing or zero. */
function divideFiat(fiat: string | number, rate: Decimal, decimals: number): bigint | undefined {
  const amount = toDecimal(fiat);
  if (!amount.isFinite() || amount.isZero() || !rate.isFinite() || rate.isZero()) return undefined;
  return BigInt(amount.shiftedBy(decimals).idiv(rate).toFixed());
}

// Big integers, hexadecimal and plain text

export const BNToHex = toHex;

export function hexToBN(value: string): bigint {
  return toBigInt(addHexPrefix(value));
}

export function isBN(value: unknown): value is bigint {
  return typeof value === 'bigint';
}

export function toBN(value: Numeric): bigint {
  return toBigInt(value);
}

/** The whole part of any number, exactly. */
export function safeNumberToBN(value: Maybe<Numeric>): bigint {
  return toBigInt(typeof value === 'string' ? fastSplit(value) : value);
}

/** The text before the first separator, unless nothing stands before it. */
export function fastSplit(text: string, separator = '.'): string {
  const end = text.indexOf(separator);
  return end > 0 ? text.slice(0, end) : text;
}

export function addHexPrefix<Value>(value: Value): Value | string {
  if (typeof value !== 'string' || /^-?0x/.test(value)) return value;
  if (/^-?0X/.test(value)) return value.replace('0X', '0x');
  return value.startsWith('-') ? `-0x${value.slice(1)}` : `0x${value}`;
}

export function toHexadecimal<Value>(value: Value): Value | string {
  if (!value || String(value).startsWith('0x')) return value;
  const integer = /^\s*([+-]?\d+)/.exec(typeof value === 'number' ? plainText(value) : String(value))?.[1];
  return integer === undefined ? 'NaN' : BigInt(integer).toString(16);
}

export function isPrefixedFormattedHexString(value: unknown): boolean {
  return typeof value === 'string' && /^0x[1-9a-f]+[0-9a-f]*$/i.test(value);
}

export function isDecimal(value: string | number): boolean {
  return Number.isFinite(parseFloat(String(value))) && !Number.isNaN(Number(value));
}

/** Truncates to the native coin's 18 decimals. */
export function handleWeiNumber(text: string): string {
  const [whole, fraction] = text.split('.');
  return fraction ? `${whole}.${fraction.slice(0, 18)}` : whole;
}

export function renderNumber(text: string): string {
  const point = text.indexOf('.');
  return point < 0 ? text : text.slice(0, point + 6);
}

export function getCurrencySymbol(code: string): string {
  return symbolOf(code) ?? code;
}

export function addCurrencySymbol(amount: string | number, code: string): string {
  const text = code === 'usd' && toDecimal(amount).isFinite() ? toDecimal(amount).toFixed(2) : amount;
  const symbol = symbolOf(code) ?? symbolOf(String(code).toLowerCase());
  return symbol ? `${symbol}${text}` : `${text} ${code}`;
}

// Display

export function renderFromWei(value: Maybe<Numeric>, decimals = 5): string {
  return isEmpty(value) ? '0' : renderRounded(inUnit(value, 18), decimals);
}

export function renderFromTokenMinimalUnit(
  value: Maybe<Numeric>,
  tokenDecimals: number | string,
  decimals = 5,
): string {
  return renderRounded(inUnit(value, Number(tokenDecimals) || 0), decimals);
}

export function renderFiatAddition(
  a: string | number,
  b: string | number,
  code: string,
  decimals = 5,
): string {
  const text = renderRounded(toDecimal(a).plus(toDecimal(b)), decimals);
  const symbol = symbolOf(code);
  return symbol ? `${symbol}${text}` : `${text} ${code}`;
}

export function renderFiat(value: string | number, code: string, decimals = 5): string {
  const amount = toDecimal(value);
  const text = amount.isFinite() ? inDigits(round(amount, decimals)) : '0';
  const symbol = symbolOf(code);
  return symbol ? `${symbol}${text}` : `${text} ${String(code).toUpperCase()}`;
}

export function renderToGwei(value: Maybe<Numeric>, unit: Unit = 'ether'): number {
  return orZero(round(inUnit(value, unitDecimals[unit]).times(1e9), 0));
}

export function weiToFiatNumber(value: Maybe<Numeric>, conversionRate: Maybe<Numeric>, decimals = 5): number {
  return floor(inUnit(value, 18).times(toDecimal(conversionRate)), decimals);
}

export function balanceToFiatNumber(
  balance: Maybe<Numeric>,
  conversionRate: Maybe<Numeric>,
  exchangeRate: Maybe<Numeric>,
  decimals = 5,
): number {
  return floor(toDecimal(balance).times(toDecimal(conversionRate)).times(toDecimal(exchangeRate)), decimals);
}

const floor = (value: Decimal, decimals: number) => orZero(value.dp(decimals, Decimal.ROUND_FLOOR));

/** Returns undefined without a rate: no value is better than a wrong one. */
export function weiToFiat(
  value: Maybe<Numeric>,
  conversionRate: Maybe<Numeric>,
  code: string,
): string | undefined {
  if (!conversionRate) return undefined;
  const symbol = symbolOf(code);
  if (!isBN(value)) return symbol ? `${symbol}0` : `0.00 ${code}`;
  const amount = weiToFiatNumber(value, conversionRate, code === 'usd' ? 2 : 5);
  return symbol ? `${symbol}${amount}` : `${amount} ${code}`;
}

export function balanceToFiat(
  balance: Maybe<Numeric>,
  conversionRate: Maybe<Numeric>,
  exchangeRate: Maybe<Numeric>,
  code: string,
): string | undefined {
  if (balance === undefined || balance === null || !exchangeRate) return undefined;
  return addCurrencySymbol(balanceToFiatNumber(balance, conversionRate, exchangeRate), code);
}

// Comparisons

export function isZero(value: unknown): boolean {
  return String(value) === '0';
}

export const gt = (a: unknown, b: unknown) => toDecimal(a).gt(toDecimal(b));
export const lt = (a: unknown, b: unknown) => toDecimal(a).lt(toDecimal(b));
export const gte = (a: unknown, b: unknown) => toDecimal(a).gte(toDecimal(b));
export const lte = (a: unknown, b: unknown) => toDecimal(a).lte(toDecimal(b));
