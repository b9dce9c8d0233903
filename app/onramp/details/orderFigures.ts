/*
 * Derives the texts for tokens, unit price, net, fees and total from one order. The stored amount
 * already includes the fee, so the net is what remains after subtracting it.
 */
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { toDecimal, type Decimal } from 'kit/units/Decimal';
import { aggregatorData } from '../orders/aggregatorOrders';
import { fiatText, tokenAmountText } from '../parts/amountTexts';

const UNKNOWN = '...';

/** The amounts of an aggregator order as texts, with dots for what the provider has not told yet. */
export function orderFigures(order: FiatOrder) {
  const { amount, cryptoFee, cryptoAmount, cryptocurrency, currency, currencySymbol = '' } = order;
  const data = aggregatorData(order);
  const fiatDecimals = data?.fiatCurrency?.decimals;
  const tokenDecimals = data?.cryptoCurrency?.decimals;

  // Missing amounts are counted as 0 below, so zero reads as unknown here. The finite check
  // catches the rate when the token amount is 0 and the division has no usable result.
  const money = (value: Decimal) =>
    currency && fiatDecimals !== undefined && value.isFinite() && value.isGreaterThan(0)
      ? currencySymbol + fiatText(value, currency, fiatDecimals)
      : UNKNOWN;

  const total = toDecimal(amount ?? 0);
  const fees = toDecimal(cryptoFee ?? 0);
  // For an amount of 100, a fee of 5 and 0.05 tokens, the net is 95 and the rate 95 / 0.05 = 1900
  // per token.
  const net = total.minus(fees);
  const rate = money(net.dividedBy(toDecimal(cryptoAmount ?? 0)));
  return {
    tokens:
      cryptoAmount && cryptocurrency && tokenDecimals !== undefined
        ? `${tokenAmountText(cryptoAmount, tokenDecimals)} ${cryptocurrency}`
        : UNKNOWN,
    rate: cryptocurrency && rate !== UNKNOWN ? `1 ${cryptocurrency} @ ${rate}` : UNKNOWN,
    net: money(net),
    fees: money(fees),
    total: money(total),
  };
}
