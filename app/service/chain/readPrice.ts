import { readAmount } from 'app/engine/readAmount';
import { strings } from 'app/i18n/strings';
import { UnfinishedError } from './sendAndWait';

/** A price in LMR in minimal units. Throws unless it is an amount above 0. A comma could stand for anything. */
export function readPrice(text: string): bigint {
  if (text.includes(',')) throw new UnfinishedError(strings('transaction.amount_with_comma'));
  const price = readAmount(text, 18);
  if (!price) throw new UnfinishedError(strings('borvik.data_is_invalid_or_empty'));
  return price;
}
