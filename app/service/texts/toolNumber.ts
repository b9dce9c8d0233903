import { toDecimal } from 'kit/units/Decimal';

/** A number as plain decimal text, without an exponent. False for an exponent that cannot be read. */
export function toolNumber(value: number | string): string | false {
  const text = String(value).replace('+', '');
  if (!/e/i.test(text)) return text;
  return /^-?\d+(\.\d+)?e-?\d{1,3}$/i.test(text) && toDecimal(text).toFixed();
}
