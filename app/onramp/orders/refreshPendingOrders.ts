import { EventTracking } from 'app/analytics/EventTracking';
import { FIAT_ORDER_PROVIDERS, FIAT_ORDER_STATES } from 'app/store/onRampConstants';
import { getPendingOrders, updateFiatOrder, type FiatOrder } from 'app/store/slices/fiatOrders';
import { store } from 'app/store/store';
import { trackOnRampEvent } from '../flow/onRampAnalytics';
import { getAggregatorAnalyticsPayload, getAnalyticsPayload } from './analyticsPayloads';
import { notifyOf } from './notifications';
import { processOrder } from './processOrder';

let round: Promise<unknown> | undefined;

/** Asks the providers about all pending orders at once. While a round waits, no other begins. */
export const refreshPendingOrders = () =>
  (round ??= Promise.all(getPendingOrders(store.getState()).map(follow)).finally(() => (round = undefined)));

async function follow(order: FiatOrder): Promise<void> {
  const refreshed = await processOrder(order);
  const stored = store
    .getState()
    .fiatOrders.orders.find(({ provider, id }) => provider === order.provider && id === order.id);
  // It may have settled, or have gone with the wallet, while the answer was on its way.
  if (stored?.state !== FIAT_ORDER_STATES.PENDING || refreshed === order) return;
  store.dispatch(updateFiatOrder(refreshed));
  if (refreshed.state !== stored.state) reportSettled(refreshed);
}

function reportSettled(order: FiatOrder): void {
  if (order.provider === FIAT_ORDER_PROVIDERS.AGGREGATOR) {
    const [name, params] = getAggregatorAnalyticsPayload(order);
    if (name) trackOnRampEvent(name, params);
  } else {
    const [event, params] = getAnalyticsPayload(order);
    if (event) EventTracking.trackEvent(event, params);
    notifyOf(order);
  }
}
