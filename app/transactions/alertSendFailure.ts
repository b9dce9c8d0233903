import { EventTracking } from 'app/analytics/EventTracking';
import { AppLogger } from 'app/engine/AppLogger';
import { KEYSTONE_TX_CANCELED } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { isUserRejection } from 'kit/rpc/errors';
import { alert } from 'platform/alert';

/** Tells the user why a transaction was not sent, unless they said no themselves, here or on their hardware wallet. */
export function alertSendFailure(error: unknown, view: string): void {
  const { message = String(error) } = error as Partial<Error>;
  if (message.startsWith(KEYSTONE_TX_CANCELED)) {
    EventTracking.trackEvent(EventTracking.ANALYTICS_EVENTS.QR_HARDWARE_TRANSACTION_CANCELED);
  } else if (!isUserRejection(error)) {
    alert(strings('transactions.transaction_error'), message, [{ text: strings('navigation.ok') }]);
    void AppLogger.error(error, `error while trying to send transaction (${view})`);
  }
}
