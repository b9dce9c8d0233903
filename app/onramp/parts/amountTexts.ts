import { renderFiat, renderFromTokenMinimalUnit } from 'app/engine/numbers';
import { toDecimal, type Decimal } from 'kit/units/Decimal';

/** At most five decimals. Digits that the token does not have are cut first; a token that tells none keeps them. */
export function tokenAmountText(amount: number | string, decimals = 18): string {
  const [units] = toDecimal(amount).shiftedBy(decimals).toFixed().split('.');
  return renderFromTokenMinimalUnit(BigInt(units), decimals);
}

/** Such as "95.5 USD". */
export const fiatText = (amount: Decimal | number, code = '', decimals?: number): string =>
  renderFiat(toDecimal(amount).toFixed(), code, decimals);
