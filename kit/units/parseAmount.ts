/** The text is no amount, or has more decimals than the unit can hold. */
class AmountError extends Error {
  override name = 'AmountError';
}

/**
 * The exact number of minimal units of an amount. Surplus decimals are refused rather than rounded.
 *
 * @example parseAmount('1.5', 18) // 1500000000000000000n
 */
export function parseAmount(text: string, decimals: number): bigint {
  const match = /^(-?)(\d*)(?:\.(\d*))?$/.exec(text);
  if (!match || !/\d/.test(text)) throw new AmountError(`"${text}" is not an amount`);
  const [, sign, whole, fraction = ''] = match;
  if (fraction.length > decimals) throw new AmountError(`"${text}" has more than ${decimals} decimals`);
  const units = BigInt(whole + fraction.padEnd(decimals, '0'));
  return sign ? -units : units;
}
