import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';

/** Tells the user that a WalletConnect peer, which they cannot see from here, has had its answer. */
export function showPeerNotice(title: string, outcome?: 'rejected'): void {
  afterInteractions(() =>
    TransactionNotifier.showSimpleNotification({
      status: outcome ? 'simple_notification_rejected' : 'simple_notification',
      duration: 5000,
      title,
      description: strings('notifications.wc_description'),
    }),
  );
}
