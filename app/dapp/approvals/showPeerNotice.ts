import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { parseRequester } from '../parseRequester';
import type { ApprovalKind, ApprovalRequest } from './queue/ApprovalRequest';

const refusals: { [Kind in ApprovalKind]?: string } = {
  WALLET_CONNECT_SESSION: 'notifications.wc_connected_rejected_title',
  SIGN_MESSAGE: 'notifications.wc_signed_rejected_title',
  TRANSACTION: 'notifications.wc_sent_tx_rejected_title',
  TOKEN_APPROVE: 'notifications.wc_sent_tx_rejected_title',
};

/** Tells the user what a WalletConnect peer has heard, since they cannot see it from here. A page shows it itself. */
export function showPeerNotice(origin: string, title: string, outcome?: 'rejected'): void {
  if (parseRequester(origin).kind !== 'peer') return;
  afterInteractions(() =>
    TransactionNotifier.showSimpleNotification({
      status: outcome ? 'simple_notification_rejected' : 'simple_notification',
      duration: 5000,
      title,
      description: strings('notifications.wc_description'),
    }),
  );
}

/** For a request that the user has refused, and for no other that has ended. */
export function showPeerRefusal({ kind, origin }: ApprovalRequest): void {
  const title = refusals[kind];
  if (title) showPeerNotice(origin, strings(title), 'rejected');
}

/** For a request that its peer has left before the answer. */
export const showSessionEnd = ({ origin }: ApprovalRequest): void =>
  showPeerNotice(origin, strings('walletconnect_sessions.session_ended_title'), 'rejected');
