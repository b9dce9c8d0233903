import type { CoinBalance } from 'app/store/slices/cell';
import { toDecimal } from 'kit/units/Decimal';

/** What the BNB and the LMR are worth in US dollars; a coin without a price counts nothing. "--" while no balance is known. */
export function totalValue({ bnb, pricebnb = 0, lmr, pricelmr = 0 }: CoinBalance): string {
  if (bnb === undefined && lmr === undefined) return '--';
  return toDecimal(bnb ?? 0)
    .times(pricebnb)
    .plus(toDecimal(lmr ?? 0).times(pricelmr))
    .toFixed(5);
}
