import { hasPeerLeft, openQuestions } from '../../rpc/openQuestions';
import { showSessionEnd } from '../showPeerNotice';
import type { ApprovalQueue } from './ApprovalQueue';

/**
 * Ends the requests of a WalletConnect session with it. A page that has left may have taken the user along, so its
 * requests stay, and their sheets say so. Returns how to stop.
 */
export function followDepartures(queue: ApprovalQueue): () => void {
  const endOrphans = () => queue.refuseAll(({ id }) => hasPeerLeft(id));
  const stops = [
    openQuestions.subscribe(() => {
      const [shown] = queue.requests;
      const { answering } = queue.state.get();
      if (shown && shown !== answering && hasPeerLeft(shown.id)) showSessionEnd(shown);
      endOrphans();
    }),
    // A transaction may arrive after its session's end.
    queue.state.subscribe(endOrphans),
  ];
  return () => stops.forEach(stop => stop());
}
