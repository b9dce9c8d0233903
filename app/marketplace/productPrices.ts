import { strings } from 'app/i18n/strings';
import type { InstitutionProduct, ServicePackage } from 'app/service/records/catalogue';
import { packageText, recordLanguage } from 'app/service/records/recordLanguage';
import { dollarText } from 'app/service/texts/figures';
import { toDecimal } from 'kit/units/Decimal';

export interface Prices {
  /** Before the discounts: 20 % for cash and 50 % for LMR. */
  list: string;
  cash: string;
  token: string;
  /** What tiles and titles name first: what is paid, and with what. */
  offer: string;
}

/** What a product of an institution costs in US dollars. Its record has the price with LMR. Empty without one. */
export function productPrices(product?: InstitutionProduct): Prices {
  const price = product?.productPrice;
  if (price === undefined) return { list: '', cash: '', token: '', offer: '' };
  const times = (factor: number) => dollarText(toDecimal(price).times(factor));
  const token = times(1);
  return { list: times(2), cash: times(1.6), token, offer: strings('borvik.with_lmr', { price: token }) };
}

/** The same of one of the marketplace's own packages, whose texts name the LMR as well. */
export function packagePrices(item: ServicePackage): Prices {
  // The prices to pay have no Korean form.
  const price = (name: 'lmrPrice1' | 'lmrPrice2' | 'lmrPrice3') =>
    packageText(item, name, recordLanguage().replace('ko', 'zh'));
  const token = price('lmrPrice2');
  return { list: price('lmrPrice1'), cash: price('lmrPrice3'), token, offer: token };
}
