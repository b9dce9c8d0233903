import { AppLogger } from 'app/engine/AppLogger';
import {
  addFiatCallback,
  removeFiatCallback,
  type FiatCallback,
  type FiatOrder,
} from 'app/store/slices/fiatOrders';
import { flush, store } from 'app/store/store';
import { SDK } from '../client/SDK';
import { aggregatorData, aggregatorInitialFiatOrder, processAggregatorOrder } from './aggregatorOrders';
import { keepOrder } from './keepOrder';

/** Lookups in progress, by callback URL, so that the checkout and the poller share one request. */
const underWay = new Map<string, Promise<FiatOrder | undefined>>();

/** The callback URL is the only record of a payment until its order is known, so it is saved to disk at once. */
export function keepCallback(callback: FiatCallback): void {
  store.dispatch(addFiatCallback(callback));
  flush().catch(AppLogger.error);
}

/**
 * Looks up the order of a callback and stores it in the callback's place. Undefined if the service knows no such order.
 * Rejects if the service fails; the callback is then kept and the poller retries.
 */
export function claimOrder(callback: FiatCallback): Promise<FiatOrder | undefined> {
  const { url } = callback;
  const claim = underWay.get(url) ?? askAndKeep(callback).finally(() => underWay.delete(url));
  underWay.set(url, claim);
  return claim;
}

async function askAndKeep({ providerId, url, account, network }: FiatCallback) {
  const id = await SDK.orders().getOrderIdFromCallback(providerId, url);
  const order = id
    ? await processAggregatorOrder(aggregatorInitialFiatOrder({ id, account, network }))
    : undefined;
  store.dispatch(removeFiatCallback(url));
  if (!order) return undefined;
  const bought = aggregatorData(order)?.cryptoCurrency;
  keepOrder(order, bought?.network?.chainId ? bought : undefined);
  return order;
}
