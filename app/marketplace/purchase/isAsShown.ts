import { toDecimal } from 'kit/units/Decimal';

/** A shown price may be rounded or some seconds old, but by no more than this. */
const TOLERANCE = 1.01;

/** Whether an amount in minimal units stays within the price that the user was shown in LMR. */
export const isAsShown = (amount: bigint | string, shown: string): boolean =>
  toDecimal(shown).shiftedBy(18).times(TOLERANCE).gte(String(amount));
