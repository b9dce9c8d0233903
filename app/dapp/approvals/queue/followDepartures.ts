import { strings } from 'app/i18n/strings';
import { openQuestions, questionOf } from '../../rpc/openQuestions';
import { showPeerNotice } from '../showPeerNotice';
import type { ApprovalQueue } from './ApprovalQueue';
import type { ApprovalRequest } from './ApprovalRequest';

/** A page that has left may have taken the user along, so its request stays, and its sheet says so. */
function isOrphan({ id }: ApprovalRequest): boolean {
  const question = questionOf(id);
  return !!question?.hasLeft && question.requester.isWalletConnect;
}

/** Ends the requests of a WalletConnect session with it: nobody could take their answers. Returns how to stop. */
export function followDepartures(queue: ApprovalQueue): () => void {
  const endOrphans = () => queue.refuseAll(isOrphan);
  const stops = [
    openQuestions.subscribe(() => {
      const [shown] = queue.requests;
      const { answering } = queue.state.get();
      if (shown && shown !== answering && isOrphan(shown))
        showPeerNotice(shown.origin, strings('walletconnect_sessions.session_ended_title'), 'rejected');
      endOrphans();
    }),
    // A transaction may arrive after its session's end.
    queue.state.subscribe(endOrphans),
  ];
  return () => stops.forEach(stop => stop());
}
