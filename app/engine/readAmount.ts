import { parseAmount } from 'kit/units/parseAmount';

/**
 * The minimal units of an amount that the user typed, exactly; nothing when it is none: negative, with more decimals
 * than the asset has, "1e3", hexadecimal. Blanks do not count, and a comma may stand for the point: but nobody can
 * tell whether "1,200" is a little more than one or twelve hundred.
 */
export function readAmount(
  text: string | undefined,
  decimals: number | string | undefined,
): bigint | undefined {
  const typed = (text ?? '').replace(/\s/g, '');
  if (/^[1-9]\d{0,2},\d{3}$/.test(typed)) return undefined;
  const plain = typed.replace(',', '.');
  try {
    return plain.startsWith('-') ? undefined : parseAmount(plain, Number(decimals) || 0);
  } catch {
    return undefined;
  }
}
