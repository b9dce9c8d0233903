import { Decimal, toDecimal } from 'kit/units/Decimal';

/** A shown price may be rounded or some seconds old, but by no more than this. */
const TOLERANCE = 1.01;

/** The most that may be paid, in minimal units, for a price that the user was shown in LMR. */
export const mostToPay = (shown: string): bigint =>
  BigInt(toDecimal(shown).shiftedBy(18).times(TOLERANCE).toFixed(0, Decimal.ROUND_DOWN));

export const isAsShown = (amount: bigint | string, shown: string): boolean =>
  BigInt(amount) <= mostToPay(shown);
