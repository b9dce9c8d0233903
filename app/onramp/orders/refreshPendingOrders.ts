/*
 * Brings all unsettled purchases up to date in one round. Open callbacks are claimed and pending
 * orders go through processOrder, side by side. A changed order is written to the store, and one
 * that has just settled is reported.
 */
import { track } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import { FIAT_ORDER_PROVIDERS, FIAT_ORDER_STATES } from 'app/store/onRampConstants';
import {
  getOpenCallbacks,
  getPendingOrders,
  updateFiatOrder,
  type FiatOrder,
} from 'app/store/slices/fiatOrders';
import { store } from 'app/store/store';
import { trackOnRampEvent } from '../flow/onRampAnalytics';
import { getAggregatorAnalyticsPayload, getAnalyticsPayload } from './analyticsPayloads';
import { claimOrder } from './claimOrder';
import { notifyOf } from './notifications';
import { processOrder } from './processOrder';

/**
 * The round in progress, which all callers share. It is cleared even after a failure, or no later
 * round could begin.
 */
let round: Promise<unknown> | undefined;

/** Asks the providers about all pending orders and open callbacks at once. While a round waits, no other begins. */
export const refreshPendingOrders = () => (round ??= askAll().finally(() => (round = undefined)));

function askAll() {
  const state = store.getState();
  // Each claim catches its own failure, so one of them cannot reject the whole round.
  const claims = getOpenCallbacks(state).map(callback =>
    claimOrder(callback).catch(error => AppLogger.error(error, 'FiatOrders::claimOrder failed')),
  );
  // These orders come from the state read before the claims began, so an order claimed now is
  // first followed in the next round.
  return Promise.all([...claims, ...getPendingOrders(state).map(follow)]);
}

async function follow(order: FiatOrder): Promise<void> {
  const refreshed = await processOrder(order);
  // Read again after the wait, since `order` dates from the start of the round. The provider is
  // compared too, as an id need only be unique within one provider.
  const stored = store
    .getState()
    .fiatOrders.orders.find(({ provider, id }) => provider === order.provider && id === order.id);
  // It may have settled, or have gone with the wallet, while the answer was on its way.
  if (stored?.state !== FIAT_ORDER_STATES.PENDING || refreshed === order) return;
  store.dispatch(updateFiatOrder(refreshed));
  // `stored` was read before the update and is pending here, so another state means that the order
  // has settled just now. This is what keeps the report from being sent twice.
  if (refreshed.state !== stored.state) reportSettled(refreshed);
}

function reportSettled(order: FiatOrder): void {
  if (order.provider === FIAT_ORDER_PROVIDERS.AGGREGATOR) {
    const [name, params] = getAggregatorAnalyticsPayload(order);
    if (name) trackOnRampEvent(name, params);
  } else {
    const [name, params] = getAnalyticsPayload(order);
    if (name) track(name, params);
    notifyOf(order);
  }
}
