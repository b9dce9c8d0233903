/*
 * Converts amounts between number bases, denominations and currencies, and does arithmetic and
 * comparisons on them. An input is read into a Decimal, shifted to ETH, multiplied or divided by
 * the rate, shifted to the target denomination, rounded, and only then written out. The arithmetic
 * functions compute first and send their result down the same path, so denomination and rate apply
 * once, to the result.
 */
import { BigNumber } from 'bignumber.js';
import { Decimal, toDecimal } from './Decimal';

type NumericBase = 'hex' | 'dec' | 'BN';
export type Denomination = 'WEI' | 'GWEI' | 'ETH';
export type Amount = string | number | bigint | Decimal;

interface ConversionOptions {
  fromNumericBase?: NumericBase;
  toNumericBase?: NumericBase;
  fromCurrency?: string | null;
  toCurrency?: string | null;
  fromDenomination?: Denomination;
  toDenomination?: Denomination | (string & {});
  numberOfDecimals?: number;
  /** Price of one `fromCurrency` in `toCurrency`. */
  conversionRate?: number | string | null;
  invertConversionRate?: boolean;
}

/**
 * Must agree with `write`: text when a base is asked for, a Decimal otherwise.
 */
type Result<Options extends ConversionOptions> = Options extends { toNumericBase: NumericBase }
  ? string
  : Decimal;

/**
 * `decimals` is the power of ten between the unit and ETH, `keep` how many decimals survive in
 * that unit. 1 WEI is 1e-18 ETH, which rounds to 0 at 9 decimals.
 */
const denominations: Record<string, { decimals: number; keep: number }> = {
  WEI: { decimals: 18, keep: 0 },
  GWEI: { decimals: 9, keep: 9 },
  ETH: { decimals: 0, keep: 9 },
};

function readHex(value: Amount): Decimal {
  const text = String(typeof value === 'bigint' ? value.toString(16) : value);
  // The prefix goes but the sign stays: '-0x1f' becomes '-1f', which is -31. A bare '0x' leaves
  // nothing and counts as 0.
  return new Decimal(text.replace(/^(-?)0x/i, '$1') || '0', 16);
}

function read(value: Amount, base?: NumericBase): Decimal {
  // A BigNumber has no base left to interpret, so results from `calculate` pass through whatever
  // `fromNumericBase` says.
  if (BigNumber.isBigNumber(value)) return value;
  if (base === 'hex' || base === 'BN') return readHex(value);
  return toDecimal(value);
}

/**
 * Brings an amount from one form, denomination and currency to another, exactly until the last rounding.
 *
 * @example conversionUtil('0x5208', { fromNumericBase: 'hex', toNumericBase: 'dec' }) // '21000'
 */
export function conversionUtil<const Options extends ConversionOptions>(
  value: Amount | null | undefined,
  options: Options,
): Result<Options> {
  // The default replaces undefined but not null. With `toCurrency` left out, both sides are equal
  // and no rate is needed.
  const { fromCurrency = null, toCurrency = fromCurrency, conversionRate, invertConversionRate } = options;
  const { fromNumericBase, toNumericBase, fromDenomination, toDenomination, numberOfDecimals } = options;

  let amount = read(value || '0', fromNumericBase);
  if (amount.isNaN()) throw new Error(`"${String(value)}" is not a number`);
  // The rate prices a whole coin, so this shift must come first: 5e17 WEI become 0.5, which a rate
  // of 2000 turns into 1000.
  if (fromDenomination) amount = amount.shiftedBy(-denominations[fromDenomination].decimals);

  if (fromCurrency !== toCurrency) {
    if (conversionRate === undefined || conversionRate === null)
      throw new Error(
        `Converting from ${fromCurrency} to ${toCurrency} requires a conversionRate, but one was not provided`,
      );
    const rate = toDecimal(conversionRate);
    amount = invertConversionRate ? amount.div(rate) : amount.times(rate);
  }

  // A name that the table lacks leaves the amount unshifted.
  const target = toDenomination && denominations[toDenomination];
  if (target) amount = amount.shiftedBy(target.decimals).dp(target.keep, BigNumber.ROUND_HALF_UP);
  // Ties go towards zero here, but away from zero in the step before: 0.125 at 2 decimals gives
  // 0.12.
  if (numberOfDecimals) amount = amount.dp(numberOfDecimals, BigNumber.ROUND_HALF_DOWN);

  return write(amount, toNumericBase) as Result<Options>;
}

function write(amount: Decimal, base?: NumericBase): string | Decimal {
  if (!base) return amount;
  // `toFixed` without an argument writes no exponent, which `BigInt` could not read. Hexadecimal
  // comes out without `0x`: 21000 gives '5208'.
  if (base === 'dec') return amount.toFixed();
  return amount.isInteger() ? BigInt(amount.toFixed()).toString(16) : amount.toString(16);
}

interface ArithmeticOptions extends ConversionOptions {
  /** Bases in which the operands are written; 10 unless told. */
  aBase?: 10 | 16;
  bBase?: 10 | 16;
}

const operand = (value: Amount, base: 10 | 16 = 10) => read(value, base === 16 ? 'hex' : 'dec');

function calculate<const Options extends ArithmeticOptions>(
  result: Decimal,
  { aBase: _a, bBase: _b, ...options }: Options,
) {
  return conversionUtil(result, options) as Result<Options>;
}

export function addCurrencies<const Options extends ArithmeticOptions>(
  a: Amount,
  b: Amount,
  options: Options,
) {
  return calculate(operand(a, options.aBase).plus(operand(b, options.bBase)), options);
}

export function subtractCurrencies<const Options extends ArithmeticOptions>(
  a: Amount,
  b: Amount,
  options: Options,
) {
  return calculate(operand(a, options.aBase).minus(operand(b, options.bBase)), options);
}

export function multiplyCurrencies<const Options extends ArithmeticOptions>(
  a: Amount,
  b: Amount,
  options: Options,
) {
  // The denomination belongs to the product: 21000 times 1e9 from WEI is 2.1e13 WEI, or 0.000021
  // ETH. One factor is therefore the amount and the other a bare count.
  return calculate(operand(a, options.aBase).times(operand(b, options.bBase)), options);
}

interface Comparable extends ConversionOptions {
  value: Amount;
}

export function conversionGreaterThan(a: Comparable, b: Comparable): boolean {
  // Without a base both sides stay Decimals and compare by size. Each follows its own options, so
  // the caller must bring both to the same currency and denomination.
  const amount = ({ value, ...options }: Comparable) =>
    conversionUtil(value, { ...options, toNumericBase: undefined }) as unknown as Decimal;
  return amount(a).gt(amount(b));
}
