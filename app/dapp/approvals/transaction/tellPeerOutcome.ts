import { strings } from 'app/i18n/strings';
import { parseRequester } from '../../parseRequester';
import { showPeerNotice } from '../showPeerNotice';

/** Shows the notice for a transaction of a WalletConnect peer; a page shows the outcome itself. */
export function tellPeerOutcome(origin: string, isSent: boolean): void {
  if (parseRequester(origin).kind !== 'peer') return;
  if (isSent) showPeerNotice(strings('notifications.wc_sent_tx_title'));
  else showPeerNotice(strings('notifications.wc_sent_tx_rejected_title'), 'rejected');
}
