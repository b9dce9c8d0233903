import { toDecimal } from './Decimal';

/**
 * Reads a whole number exactly: big integers, `0x` hexadecimal and decimal texts, and numbers. A fraction is
 * dropped, and nothing at all counts as 0.
 *
 * @example toBigInt('0x38') // 56n
 */
export function toBigInt(value: unknown): bigint {
  if (typeof value === 'bigint') return value;
  if (value === undefined || value === null || value === '' || value === '0x') return 0n;
  const decimal = toDecimal(value);
  if (!decimal.isFinite()) throw new Error(`"${String(value)}" is not a number`);
  return BigInt(decimal.toFixed(0, 1));
}
