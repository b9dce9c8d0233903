/*
 * Turns the state of a purchase into a short notice and shows it when the screen is at rest. The
 * texts and the status both follow from the state.
 */
import { renderNumber } from 'app/engine/numbers';
import { TransactionNotifier, type SimpleNotice } from 'app/engine/TransactionNotifier';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { toDecimal } from 'kit/units/Decimal';

type Purchase = Pick<FiatOrder, 'state' | 'cryptocurrency' | 'cryptoAmount'>;

const kinds: Record<string, [text: string, status: string] | undefined> = {
  FAILED: ['failed', 'error'],
  CANCELLED: ['cancelled', 'cancelled'],
  COMPLETED: ['completed', 'success'],
};

export function getNotificationDetails({ state, cryptocurrency, cryptoAmount }: Purchase): SimpleNotice {
  // A state missing from the table, PENDING among them, gets the pending texts.
  const [text, status] = kinds[state] ?? ['pending', 'pending'];
  // The symbol may be empty and the amount null or 0 while an order is young, so a general word
  // and an empty text stand in for them.
  const params = {
    currency: cryptocurrency || strings('fiat_on_ramp_aggregator.order_details.crypto'),
    amount: cryptoAmount ? renderNumber(toDecimal(cryptoAmount).toFixed()) : '',
  };
  return {
    duration: 5000,
    title: strings(`fiat_on_ramp.notifications.purchase_${text}_title`, params),
    description: strings(`fiat_on_ramp.notifications.purchase_${text}_description`, params),
    status,
  };
}

/** Tells the user where a purchase stands, once the screen has come to rest. */
export function notifyOf(purchase: Purchase, description?: string): void {
  // The notice is built at once and only its showing waits. An empty description leaves the
  // standard one in place.
  const notice = { ...getNotificationDetails(purchase), ...(description && { description }) };
  afterInteractions(() => TransactionNotifier.showSimpleNotification(notice));
}
