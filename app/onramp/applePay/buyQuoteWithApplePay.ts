/*
 * Runs an Apple Pay purchase from a quote to a finished order. `buyQuoteWithApplePay` notes the
 * buyer, has `pay` fetch the sheet's request and submit the approved payment, then hands the
 * resulting order to `finishPurchase`. Whatever `pay` throws ends in the one catch, as a
 * failed-order notice and a log entry.
 */
import { AppLogger } from 'app/engine/AppLogger';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { FIAT_ORDER_STATES } from 'app/store/onRampConstants';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { store } from 'app/store/store';
import type { QuoteRecord } from '../client/records';
import { SDK } from '../client/SDK';
import { aggregatorOrderToFiatOrder } from '../orders/aggregatorOrders';
import { finishPurchase } from '../orders/finishPurchase';
import { notifyOf } from '../orders/notifications';
import { layOver } from '../orders/orderProcessor';
import { messageOf } from '../parts/messageOf';
import { ABORTED, applePayLabels, payInSheet } from './payInSheet';

async function pay({ id, crypto }: QuoteRecord) {
  if (!id) throw new Error('Quote does not support Apple Pay');
  return payInSheet(
    await SDK.getApplePayRequestInfo(id, applePayLabels(crypto?.symbol)),
    async details => {
      // Throwing here makes `payInSheet` complete the sheet with 'fail' and rethrow, so a refusal
      // reaches the buyer through the same catch as a lost connection.
      const { success, order, error } = await SDK.purchaseWithApplePay(id, details);
      if (!success) throw new Error(error);
      return order;
    },
    'FiatOnRampAgg::ApplePay',
  );
}

/** The whole purchase of a quote in the system's payment sheet. A failure is told to the user, never thrown. */
export async function buyQuoteWithApplePay(navigation: ScreenNavigation, quote: QuoteRecord): Promise<void> {
  const state = store.getState();
  // Read before the sheet opens, so an account or network switched during the payment does not
  // change the buyer laid over the order.
  const buyer = { account: selectedAddressSelector(state), network: chainIdSelector(state) };
  try {
    const order = await pay(quote);
    if (order === ABORTED) return;
    if (!order) return void AppLogger.error('FiatOnRampAgg::ApplePay empty order response');
    finishPurchase(navigation, layOver(buyer, aggregatorOrderToFiatOrder(order)), { isApplePayQuote: true });
  } catch (error) {
    notifyOf({ state: FIAT_ORDER_STATES.FAILED, cryptocurrency: quote.crypto?.symbol }, messageOf(error));
    void AppLogger.error(error, 'FiatOrders::WyreApplePayProcessor Error');
  }
}
