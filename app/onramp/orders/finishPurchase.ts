import { ANALYTICS_EVENTS_V2 } from 'app/analytics/analyticsEvents';
import { EventTracking } from 'app/analytics/EventTracking';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { FIAT_ORDER_PROVIDERS, NATIVE_ADDRESS, NETWORK_NATIVE_SYMBOL } from 'app/store/onRampConstants';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { addFiatOrder, type FiatOrder } from 'app/store/slices/fiatOrders';
import { protectWalletModalNotVisible, protectWalletModalVisible } from 'app/store/slices/user';
import { flush, store } from 'app/store/store';
import { closeFlow } from '../flow/closeFlow';
import { trackOnRampEvent } from '../flow/onRampAnalytics';
import { aggregatorData } from './aggregatorOrders';
import { legacyOrderParams } from './analyticsPayloads';
import { notifyOf } from './notifications';

interface Token {
  address?: string;
  symbol: string;
  decimals?: number;
}

interface Ending {
  /** What was bought, for the wallet's list of tokens. */
  token?: Token;
  /** For a quote that was paid in the system's sheet. */
  isApplePayQuote?: boolean;
}

/** The end of every purchase, whoever sold: the order is kept, the flow closes, and user and analytics are told. */
export function finishPurchase(
  navigation: ScreenNavigation,
  order: FiatOrder,
  { token, isApplePayQuote = false }: Ending = {},
): void {
  store.dispatch(addFiatOrder(order));
  // Money has been paid, and nothing else in the wallet would tell of it: the order is saved at once.
  flush().catch(AppLogger.error);
  if (token)
    addBoughtToken(order, token).catch(error =>
      AppLogger.error(error, 'FiatOrders::finishPurchase error while adding the token'),
    );
  store.dispatch(isApplePayQuote ? protectWalletModalNotVisible() : protectWalletModalVisible());
  closeFlow(navigation);
  notifyOf(order);
  if (order.provider === FIAT_ORDER_PROVIDERS.AGGREGATOR) trackSubmitted(order, isApplePayQuote);
  else
    EventTracking.trackEvent(ANALYTICS_EVENTS_V2.ONRAMP_PURCHASE_SUBMITTED_LEGACY, legacyOrderParams(order));
}

async function addBoughtToken({ account, network }: FiatOrder, { address, symbol, decimals }: Token) {
  const state = store.getState();
  const chainId = chainIdSelector(state);
  // The controller lists tokens for the selected account and chain, whichever these are by now.
  if (account !== selectedAddressSelector(state) || Number(network) !== Number(chainId)) return;
  if (!address || decimals === undefined) return;
  if (address === NATIVE_ADDRESS || symbol === NETWORK_NATIVE_SYMBOL[chainId]) return;
  const { TokensController } = Engine.context;
  if (!TokensController.state.tokens.some(listed => toLowerCaseEquals(listed.address, address)))
    await TokensController.addToken(address, symbol, decimals);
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
