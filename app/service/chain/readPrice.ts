import { strings } from 'app/i18n/strings';
import { parseAmount } from 'kit/units/parseAmount';
import { UnfinishedError } from './sendAndWait';

/** A price in LMR in minimal units. Throws unless it is an amount above 0. */
export function readPrice(text: string): bigint {
  try {
    const price = parseAmount(text.trim(), 18);
    if (price > 0n) return price;
  } catch {
    // Told below.
  }
  throw new UnfinishedError(
    strings(text.includes(',') ? 'transaction.amount_with_comma' : 'borvik.data_is_invalid_or_empty'),
  );
}
