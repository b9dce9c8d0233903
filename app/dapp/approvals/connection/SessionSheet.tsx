/*
 * Shows the shared connect view for a WalletConnect peer, which goes under the host parsed from
 * its origin where its title is absent or empty, and on confirming emits the peer's id from within
 * the callback given to `confirm`, logging a failure of that promise.
 */
import { AppLogger } from 'app/engine/AppLogger';
import { parseRequester } from '../../parseRequester';
import { SESSION_APPROVED, sessionHub } from '../../walletConnect/sessionHub';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';
import { ConnectApprovalView } from './ConnectApprovalView';

/** A WalletConnect peer's request for a session. */
export function SessionSheet({ request, confirm, reject }: ApprovalSheetProps<'WALLET_CONNECT_SESSION'>) {
  const { page, origin, data } = request;
  return (
    <ConnectApprovalView
      currentPageInformation={{ ...page, origin, title: page?.title || parseRequester(origin).host }}
      onConfirm={() =>
        void confirm(() => sessionHub.emit(SESSION_APPROVED, data.peerId)).catch(AppLogger.error)
      }
      onCancel={reject}
    />
  );
}
