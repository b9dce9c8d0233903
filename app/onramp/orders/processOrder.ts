/*
 * Hands an order to the refresh function of its provider, so that callers need not know who sold
 * it. Callers may compare the result with what they passed in: the same object means that nothing
 * new was learned.
 */
import { AppLogger } from 'app/engine/AppLogger';
import { FIAT_ORDER_PROVIDERS } from 'app/store/onRampConstants';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { processMoonPayOrder } from '../legacy/providers/moonPay';
import { processTransakOrder } from '../legacy/providers/transak';
import { processWyreApplePayOrder } from '../legacy/providers/wyreOrders';
import { processAggregatorOrder } from './aggregatorOrders';
import { forLog } from './orderProcessor';

/** The order as its provider sees it now. Never fails: after any problem it is the same order. */
export async function processOrder(order: FiatOrder): Promise<FiatOrder> {
  switch (order.provider) {
    case FIAT_ORDER_PROVIDERS.WYRE_APPLE_PAY:
      return processWyreApplePayOrder(order);
    case FIAT_ORDER_PROVIDERS.TRANSAK:
      return processTransakOrder(order);
    case FIAT_ORDER_PROVIDERS.MOONPAY:
      return processMoonPayOrder(order);
    case FIAT_ORDER_PROVIDERS.AGGREGATOR:
      return processAggregatorOrder(order);
    default:
      // An order of a provider without a case stays as it is, so if pending it is logged again in
      // each round. forLog keeps its account and amounts out of the log.
      void AppLogger.error('FiatOrders::ProcessOrder unrecognized provider', { order: forLog(order) });
      return order;
  }
}
