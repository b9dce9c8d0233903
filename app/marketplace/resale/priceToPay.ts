import type { AskRecord } from 'app/service/records/orders';
import { isAsShown } from '../purchase/shownPrice';

/** What an offer costs in minimal units; nothing when it has no price, or would take more than the user is shown. */
export function priceToPay({
  price = '',
  priceRaw,
}: Pick<AskRecord, 'price' | 'priceRaw'>): bigint | undefined {
  if (!priceRaw || !/^\d+(\.\d+)?(e[+-]?\d{1,2})?$/i.test(price)) return undefined;
  return BigInt(priceRaw) > 0n && isAsShown(priceRaw, price) ? BigInt(priceRaw) : undefined;
}
