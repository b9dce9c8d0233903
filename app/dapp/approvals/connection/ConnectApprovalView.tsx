import { strings } from 'app/i18n/strings';
import { ApprovalFrame } from '../parts/ApprovalFrame';
import { Question } from '../parts/Question';
import { type PageInformation, RequestOriginHeader } from '../parts/RequestOriginHeader';
import { SigningAccountCard } from '../parts/SigningAccountCard';
import { showPeerNotice } from '../showPeerNotice';
import { useRequestEvents } from '../useRequestEvents';

interface ConnectApprovalViewProps {
  currentPageInformation: PageInformation;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Asks whether a page or a WalletConnect peer may see the account. */
export function ConnectApprovalView(props: ConnectApprovalViewProps) {
  const { currentPageInformation: page } = props;
  const track = useRequestEvents('CONNECT_REQUEST_STARTED', page);

  const connect = () => {
    props.onConfirm();
    track('CONNECT_REQUEST_COMPLETED');
    showPeerNotice(page.origin ?? '', strings('notifications.wc_connected_title', { title: page.title }));
  };
  const cancel = () => {
    track('CONNECT_REQUEST_CANCELLED');
    props.onCancel();
  };

  return (
    <ApprovalFrame
      testID="account-approval-modal-container"
      cancelText={strings('accountApproval.cancel')}
      confirmText={strings('accountApproval.connect')}
      cancelTestID="connect-cancel-button"
      confirmTestID="connect-approve-button"
      onCancelPress={cancel}
      onConfirmPress={connect}
    >
      <RequestOriginHeader currentPageInformation={page} />
      <Question title={strings('accountApproval.action')}>{strings('accountApproval.warning')}</Question>
      <SigningAccountCard />
    </ApprovalFrame>
  );
}
