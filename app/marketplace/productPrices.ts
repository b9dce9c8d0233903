import type { InstitutionProduct } from 'app/service/records/catalogue';
import { Decimal } from 'kit/units/Decimal';

/** In US dollars. The list price is twice the record's; cash takes 20 % off it and LMR 50 %. Empty without a price. */
export function productPrices(product?: InstitutionProduct) {
  const price = product?.productPrice;
  const times = (factor: number) => (price === undefined ? '' : new Decimal(price).times(factor).toFixed());
  return { list: times(2), cash: times(1.6), token: times(1) };
}
