import { toDecimal } from 'kit/units/Decimal';

type Figure = number | string | undefined;

/** An amount of coins as people write it: 50000.000 as 50,000. "--" while it is not known. */
export function amountText(amount: Figure): string {
  const value = toDecimal(amount);
  return value.isFinite() ? value.toFormat() : '--';
}

/** $600, $4.80 and $7,500. */
export function dollarText(amount: Figure): string {
  const value = toDecimal(amount).dp(2);
  return value.isFinite() ? `$${value.toFormat(value.isInteger() ? 0 : 2)}` : '--';
}
