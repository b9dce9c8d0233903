import { BigNumber } from 'bignumber.js';

/** Decimals of any size. Quotients are carried to 20 places, halves rounded up. */
export const Decimal = BigNumber.clone({
  DECIMAL_PLACES: 20,
  ROUNDING_MODE: BigNumber.ROUND_HALF_UP,
  STRICT: false,
});
export type Decimal = BigNumber;

/** Converts a number of any representation to a `Decimal`. Invalid input becomes NaN. */
export function toDecimal(value: unknown): Decimal {
  if (BigNumber.isBigNumber(value)) return new Decimal(value);
  switch (typeof value) {
    case 'bigint':
      return new Decimal(value.toString());
    case 'number':
      return new Decimal(value);
    case 'string':
      return new Decimal(value.trim().replace(/^(-?)0X/, '$10x'));
    default:
      return new Decimal(NaN);
  }
}
