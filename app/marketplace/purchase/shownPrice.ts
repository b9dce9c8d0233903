import { Decimal, toDecimal } from 'kit/units/Decimal';

/** A shown price may be rounded or some seconds old, but by no more than this. */
const TOLERANCE = 1.01;

/** A price that the user was shown in LMR, in minimal units. */
export const unitsOf = (shown: string, times = 1): bigint =>
  BigInt(toDecimal(shown).shiftedBy(18).times(times).toFixed(0, Decimal.ROUND_DOWN));

/** The most that may be paid for it. */
export const mostToPay = (shown: string): bigint => unitsOf(shown, TOLERANCE);

export const isAsShown = (amount: bigint | string, shown: string): boolean =>
  BigInt(amount) <= mostToPay(shown);
