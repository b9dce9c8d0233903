import type { CoinBalance } from 'app/store/slices/cell';
import { toDecimal } from 'kit/units/Decimal';

/**
 * What the coins are worth in US dollars, to which USDT and BUSD are bound. A coin without a price counts nothing. "--"
 * while no balance is known.
 */
export function totalValue({
  bnb,
  lmr,
  usdt,
  busd,
  pricebnb = 0,
  pricelmr = 0,
}: Partial<CoinBalance>): string {
  if ([bnb, lmr, usdt, busd].every(balance => balance === undefined)) return '--';
  return toDecimal(bnb ?? 0)
    .times(pricebnb)
    .plus(toDecimal(lmr ?? 0).times(pricelmr))
    .plus(usdt ?? 0)
    .plus(busd ?? 0)
    .toFixed(5);
}
