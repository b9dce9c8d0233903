import type { InstitutionProduct, ServicePackage } from 'app/service/records/catalogue';
import { packageText, recordLanguage } from 'app/service/records/recordLanguage';
import { Decimal } from 'kit/units/Decimal';

/** What a product of an institution costs in US dollars, paid with LMR or in cash. Empty without a price. */
export function productPrices(product?: InstitutionProduct) {
  const price = product?.productPrice;
  const times = (factor: number) =>
    price === undefined ? '' : `$${new Decimal(price).times(factor).toFormat()}`;
  return { cash: times(1.6), token: times(1) };
}

/** The same of one of the marketplace's own packages, and its price before the discount. */
export function packagePrices(item: ServicePackage) {
  // The prices to pay have no Korean form.
  const price = (name: 'lmrPrice1' | 'lmrPrice2' | 'lmrPrice3') =>
    packageText(item, name, recordLanguage().replace('ko', 'zh'));
  return { list: price('lmrPrice1'), token: price('lmrPrice2'), cash: price('lmrPrice3') };
}
