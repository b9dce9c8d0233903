import { strings } from 'app/i18n/strings';
import { toDecimal } from 'kit/units/Decimal';

export interface AdviceBounds {
  /** The least that replaces a pending transaction. */
  floor?: unknown;
  isCancel?: boolean;
  /** The market's prices. */
  low?: string;
  high?: string;
}

/** The warning for a price in gwei, if any. Missing bounds are not checked. */
export function feeAdvice(
  field: 'gas_price' | 'max_fee' | 'max_priority_fee',
  value: string | number | undefined,
  { floor, isCancel, low, high }: AdviceBounds,
): string | undefined {
  const price = toDecimal(value);
  const key = `edit_gas_fee_eip1559.${field}`;
  if (price.lt(toDecimal(floor))) {
    const least = toDecimal(floor).toFixed();
    return isCancel
      ? strings(`${key}_cancel_low`, { cancel_value: least })
      : strings(`${key}_speed_up_low`, { speed_up_floor_value: least });
  }
  if (price.lt(toDecimal(low))) return strings(`${key}_low`);
  // The minimum for a replacement is never reported as too high.
  if (price.eq(toDecimal(floor))) return undefined;
  return price.gt(toDecimal(high).times(1.5)) ? strings(`${key}_high`) : undefined;
}
