/*
 * Joins a page's account request to the shared connect view: `origin` is spread in after `page`,
 * so the recorded one wins, and confirming goes through `acceptApproval`.
 */
import { acceptApproval } from '../acceptApproval';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';
import { ConnectApprovalView } from './ConnectApprovalView';

/** A page's request to see the account. */
export function ConnectSheet(props: ApprovalSheetProps<'CONNECT_ACCOUNTS'>) {
  const { page, origin } = props.request;
  return (
    <ConnectApprovalView
      currentPageInformation={{ ...page, origin }}
      onConfirm={() => acceptApproval(props)}
      onCancel={props.reject}
    />
  );
}
