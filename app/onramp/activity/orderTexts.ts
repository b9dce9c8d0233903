import { addCurrencySymbol, renderNumber } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import { getProviderName, type FiatOrder } from 'app/store/slices/fiatOrders';
import { toDecimal, type Decimal } from 'kit/units/Decimal';

/** In place of what the provider has not told yet. */
const UNKNOWN = '...';

export const providerName = ({ provider, data }: FiatOrder) => getProviderName(provider, data ?? undefined);

export const purchaseTitle = ({ cryptocurrency = '' }: FiatOrder) =>
  strings('fiat_on_ramp.purchased_currency', { currency: cryptocurrency });

export const boughtAmount = ({ cryptoAmount, cryptocurrency = '' }: FiatOrder) =>
  `${cryptoAmount ? renderNumber(toDecimal(cryptoAmount).toFixed()) : UNKNOWN} ${cryptocurrency}`;

export const paidAmount = ({ amount, currency }: FiatOrder) =>
  Number.isFinite(parseFloat(`${amount}`)) && currency ? addCurrencySymbol(amount!, currency) : UNKNOWN;

/** What the coins cost, the fee, and both together; nothing until both are known. */
export function priceLines({ amount, fee, currency = '' }: FiatOrder) {
  if (!Number.isFinite(amount) || !Number.isFinite(fee)) return undefined;
  const text = (money: Decimal) => addCurrencySymbol(money.toNumber().toLocaleString(), currency);
  const total = toDecimal(amount);
  return { amount: text(total.minus(fee!)), fee: text(toDecimal(fee)), total: text(total) };
}
