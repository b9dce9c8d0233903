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

/**
 * A service may know of a payment only some time after it, or forget it for a while. So many answers are an hour of open
 * app. The clock would not do: it may jump, and the app may have been closed since the payment.
 */
const PATIENCE = 360;

/** How often the service has said in this run of the app that it knows no order, by callback URL. */
const timesUnknown = new Map<string, number>();

/** Lookups in progress, by callback URL, so that the checkout and the poller share one request. */
const underWay = new Map<string, Promise<FiatOrder | undefined>>();

/** The callback URL is the only record of a payment until its order is known, so it is saved to disk at once. */
export function keepCallback(callback: FiatCallback): void {
  store.dispatch(addFiatCallback(callback));
  flush().catch(AppLogger.error);
}

/**
 * Looks up the order of a callback and stores it in the callback's place. Undefined if the service knows no such order,
 * and rejects if the service fails; the poller then goes on asking, in the first case for a limited time.
 */
export function claimOrder(callback: FiatCallback): Promise<FiatOrder | undefined> {
  const { url } = callback;
  const claim = underWay.get(url) ?? askAndKeep(callback).finally(() => underWay.delete(url));
  underWay.set(url, claim);
  return claim;
}

async function askAndKeep({ providerId, url, account, network }: FiatCallback) {
  const id = await SDK.orders().getOrderIdFromCallback(providerId, url);
  if (!id) {
    const times = (timesUnknown.get(url) ?? 0) + 1;
    timesUnknown.set(url, times);
    if (times >= PATIENCE) store.dispatch(removeFiatCallback(url));
    return undefined;
  }
  const order = await processAggregatorOrder(aggregatorInitialFiatOrder({ id, account, network }));
  store.dispatch(removeFiatCallback(url));
  const bought = aggregatorData(order)?.cryptoCurrency;
  keepOrder(order, Number(bought?.network?.chainId) === Number(network) ? bought : undefined);
  return order;
}
