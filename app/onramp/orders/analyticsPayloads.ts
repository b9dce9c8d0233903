/*
 * Builds the analytics event, name and parameters, for an order that has reached a final state.
 * For any other state both payload functions give an empty list, so the caller unpacks an
 * undefined name and sends nothing. legacyOrderParams also serves the event sent when a purchase
 * is submitted.
 */
import type { EventParams } from 'app/analytics/Analytics';
import { anonymous } from 'app/analytics/track';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import type { OnRampEvent } from '../flow/onRampAnalytics';
import { aggregatorData } from './aggregatorOrders';

const isSettled = (state: string) => state === 'COMPLETED' || state === 'FAILED' || state === 'CANCELLED';

export const legacyOrderParams = (order: FiatOrder) =>
  anonymous({
    fiat_amount: order.amount,
    fiat_currency: order.currency,
    crypto_currency: order.cryptocurrency,
    crypto_amount: order.cryptoAmount,
    fee_in_fiat: order.fee,
    fee_in_crypto: order.cryptoFee,
    order_id: order.id,
    fiat_amount_in_usd: order.amountInUSD,
    'on-ramp_provider': order.provider,
  });

/** The event for a settled order of Wyre, Transak or MoonPay. */
export function getAnalyticsPayload(order: FiatOrder): [OnRampEvent?, EventParams?] {
  const { state } = order;
  // The state becomes part of the event name: COMPLETED gives ONRAMP_PURCHASE_COMPLETED_LEGACY.
  return isSettled(state) ? [`ONRAMP_PURCHASE_${state}_LEGACY`, legacyOrderParams(order)] : [];
}

/** The event for a settled order of the aggregator. */
export function getAggregatorAnalyticsPayload(order: FiatOrder): [OnRampEvent?, EventParams?] {
  const { state } = order;
  if (!isSettled(state)) return [];
  const data = aggregatorData(order);
  // The rate is fiat per unit of crypto after fees: amount 100, cryptoFee 5 and cryptoAmount 0.05
  // give 95 / 0.05 = 1900. Amounts and rate are sent for completed orders only.
  return [
    `ONRAMP_PURCHASE_${state}`,
    {
      currency_source: order.currency,
      currency_destination: order.cryptocurrency,
      chain_id_destination: order.network,
      payment_method_id: data?.paymentMethod?.id,
      provider_onramp: data?.provider?.name,
      ...(state === 'COMPLETED' && {
        // The fiat amount, in spite of its name: analytics has always received it so.
        crypto_out: order.amount,
        total_fee: order.fee,
        exchange_rate: (Number(order.amount) - Number(order.cryptoFee)) / Number(order.cryptoAmount),
      }),
    },
  ];
}
