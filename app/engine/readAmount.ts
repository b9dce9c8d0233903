import { parseAmount } from 'kit/units/parseAmount';

/** Nobody can tell whether "1,200" is a little more than one or twelve hundred. */
const UNCLEAR = /^\s*[1-9]\d{0,2},\d{3}\s*$/;

/**
 * The minimal units of an amount that the user typed, exactly; nothing when it is none: negative, with more decimals
 * than the asset has, "1e3", hexadecimal, unclear. Blanks do not count, and a comma may stand for the point.
 */
export function readAmount(
  text: string | undefined,
  decimals: number | string | undefined,
): bigint | undefined {
  const typed = (text ?? '').replace(/\s/g, '');
  const plain = typed.replace(',', '.');
  try {
    return UNCLEAR.test(typed) || plain.startsWith('-')
      ? undefined
      : parseAmount(plain, Number(decimals) || 0);
  } catch {
    return undefined;
  }
}

/** The key of the text that tells why `readAmount` gave nothing: `usual`, or how to write what is unclear. */
export const amountProblem = (text: string, usual: string): string =>
  UNCLEAR.test(text) ? 'transaction.amount_with_comma' : usual;
