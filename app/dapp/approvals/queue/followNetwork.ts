import type { NetworkController } from 'kit/controllers/NetworkController';
import { questionOf } from '../../rpc/openQuestions';
import type { ApprovalQueue } from './ApprovalQueue';
import { isTransaction, type ApprovalRequest } from './ApprovalRequest';

/** The network on which a request means what its sheet says. Other requests mean the same on each. */
function networkOf(request: ApprovalRequest): string | undefined {
  if (isTransaction(request)) return request.data.chainId;
  const isTyped = 'signType' in request.data && request.data.signType === 'typed';
  return isTyped ? questionOf(request.id)?.chainId : undefined;
}

/**
 * Refuses what is for another network than the present one, whose name, tokens and fees a sheet shows. Returns how to
 * stop.
 */
export function followNetwork(
  queue: ApprovalQueue,
  controller: Pick<NetworkController, 'state' | 'subscribe'>,
): () => void {
  const refuseStrangers = () => {
    const { chainId } = controller.state.provider;
    queue.refuseAll(request => (networkOf(request) ?? chainId) !== chainId);
  };
  // A transaction may arrive after the network has changed.
  const stops = [controller.subscribe(refuseStrangers), queue.state.subscribe(refuseStrangers)];
  return () => stops.forEach(stop => stop());
}
