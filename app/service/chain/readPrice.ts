import { amountProblem, readAmount } from 'app/engine/readAmount';
import { strings } from 'app/i18n/strings';
import { UnfinishedError } from './sendAndWait';

/** A price in LMR in minimal units. Throws unless it is an amount above 0. */
export function readPrice(text: string): bigint {
  const price = readAmount(text, 18);
  if (price) return price;
  throw new UnfinishedError(strings(amountProblem(text, 'borvik.data_is_invalid_or_empty')));
}
