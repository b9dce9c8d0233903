import { toDecimal } from './Decimal';

/** What most texts are, and what `BigInt` reads by itself and far faster. */
const WHOLE = /^(0x[\da-f]+|\d+)$/i;

/**
 * Reads a whole number exactly: big integers, `0x` hexadecimal and decimal texts, and numbers. A fraction is
 * dropped, and nothing at all counts as 0.
 *
 * @example toBigInt('0x38') // 56n
 */
export function toBigInt(value: unknown): bigint {
  if (typeof value === 'bigint') return value;
  if (typeof value === 'string' && WHOLE.test(value)) return BigInt(value);
  if (value === undefined || value === null || value === '' || value === '0x') return 0n;
  const decimal = toDecimal(value);
  if (!decimal.isFinite()) throw new Error(`"${String(value)}" is not a number`);
  return BigInt(decimal.toFixed(0, 1));
}
