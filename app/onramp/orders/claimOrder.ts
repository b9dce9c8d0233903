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

/** By address, so that the checkout and the poller share one question. */
const underWay = new Map<string, Promise<FiatOrder | undefined>>();

/** The address is the only trace of a payment until its order is known, so it must outlive the screen and the app. */
export function keepCallback(callback: FiatCallback): void {
  store.dispatch(addFiatCallback(callback));
  flush().catch(AppLogger.error);
}

/**
 * Asks which order a callback stands for, and keeps that order in its place. Gives nothing when the service knows of
 * none. Rejects when the service fails; the callback then stays, and the poller asks again.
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
