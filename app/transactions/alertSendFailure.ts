import { track } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { SigningCancelledError } from 'kit/keyrings/QRExchange';
import { isUserRejection } from 'kit/rpc/errors';
import { alert } from 'platform/alert';

/** Tells the user why a transaction was not sent, unless they said no themselves, here or on their hardware wallet. */
export function alertSendFailure(error: unknown, view: string): void {
  if (error instanceof SigningCancelledError) {
    track('QR_HARDWARE_TRANSACTION_CANCELED');
  } else if (!isUserRejection(error)) {
    alert(strings('transactions.transaction_error'), explainFailure(error), [
      { text: strings('navigation.ok') },
    ]);
    void AppLogger.error(error, `error while trying to send transaction (${view})`);
  }
}
