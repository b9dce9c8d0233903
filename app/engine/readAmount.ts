import { parseAmount } from 'kit/units/parseAmount';

/**
 * The minimal units of an amount that the user typed, exactly; nothing when it is none: negative, with more decimals
 * than the asset has, "1e3", hexadecimal. Blanks do not count, and a comma may stand for the point.
 */
export function readAmount(
  text: string | undefined,
  decimals: number | string | undefined,
): bigint | undefined {
  const plain = (text ?? '').replace(/\s/g, '').replace(',', '.');
  try {
    return plain.startsWith('-') ? undefined : parseAmount(plain, Number(decimals) || 0);
  } catch {
    return undefined;
  }
}
