import { track } from 'app/analytics/track';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { FIAT_ORDER_PROVIDERS } from 'app/store/onRampConstants';
import { chainIdSelector } from 'app/store/slices/engine';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { protectWalletModalNotVisible, protectWalletModalVisible } from 'app/store/slices/user';
import { store } from 'app/store/store';
import { closeFlow } from '../flow/closeFlow';
import { trackOnRampEvent } from '../flow/onRampAnalytics';
import { aggregatorData } from './aggregatorOrders';
import { legacyOrderParams } from './analyticsPayloads';
import { keepOrder, type BoughtToken } from './keepOrder';
import { notifyOf } from './notifications';

interface Ending {
  /** What was bought, for the wallet's list of tokens. */
  token?: BoughtToken;
  /** For a quote that was paid in the system's sheet. */
  isApplePayQuote?: boolean;
}

/** The end of every purchase, whoever sold: the order is kept, the flow closes, and user and analytics are told. */
export function finishPurchase(
  navigation: ScreenNavigation,
  order: FiatOrder,
  { token, isApplePayQuote = false }: Ending = {},
): void {
  keepOrder(order, token);
  store.dispatch(isApplePayQuote ? protectWalletModalNotVisible() : protectWalletModalVisible());
  closeFlow(navigation);
  notifyOf(order);
  if (order.provider === FIAT_ORDER_PROVIDERS.AGGREGATOR) trackSubmitted(order, isApplePayQuote);
  else track('ONRAMP_PURCHASE_SUBMITTED_LEGACY', legacyOrderParams(order));
}

function trackSubmitted(order: FiatOrder, isApplePay: boolean): void {
  const state = store.getState();
  const balance = state.engine.backgroundState.AccountTrackerController.accounts[order.account]?.balance;
  trackOnRampEvent('ONRAMP_PURCHASE_SUBMITTED', {
    provider_onramp: aggregatorData(order)?.provider?.name,
    chain_id_destination: chainIdSelector(state),
    is_apple_pay: isApplePay,
    ...(balance !== undefined && { has_zero_native_balance: Number(balance) === 0 }),
  });
}
