import type { AskRecord } from 'app/service/records/orders';
import { toDecimal } from 'kit/units/Decimal';

/** The shown price may be rounded, but by no more than this. */
const TOLERANCE = 1.01;

/** What an offer costs in minimal units; nothing when it has no price, or would take more than the user is shown. */
export function priceToPay({
  price = '',
  priceRaw,
}: Pick<AskRecord, 'price' | 'priceRaw'>): bigint | undefined {
  if (!priceRaw || !/^\d+(\.\d+)?(e[+-]?\d{1,2})?$/i.test(price)) return undefined;
  const most = toDecimal(price).shiftedBy(18).times(TOLERANCE);
  return BigInt(priceRaw) > 0n && most.gte(priceRaw) ? BigInt(priceRaw) : undefined;
}
