import type { ApprovalController } from 'kit/controllers/ApprovalController';
import { userRejected } from 'kit/rpc/errors';
import type { RequestData } from '../../rpc/ApprovalTypes';
import type { ApprovalQueue } from './ApprovalQueue';
import type { PageMeta } from './ApprovalRequest';

const kinds = ['CONNECT_ACCOUNTS', 'ADD_ETHEREUM_CHAIN', 'SWITCH_ETHEREUM_CHAIN'] as const;

/** Queues the requests to connect, to add a network and to switch to one. Returns a function that unsubscribes. */
export function followApprovals(queue: ApprovalQueue, controller: ApprovalController): () => void {
  const queued = new Set<string>();
  const take = () => {
    const pending = controller.state.pendingApprovals;
    for (const id of queued) {
      if (id in pending) continue;
      queued.delete(id);
      queue.remove(id);
    }
    for (const { id, origin, type, requestData } of Object.values(pending)) {
      const kind = kinds.find(one => one === type);
      if (!kind || queued.has(id)) continue;
      queued.add(id);
      queue.add({
        id,
        kind,
        origin,
        page: requestData.pageMeta as PageMeta | undefined,
        data: requestData as RequestData[typeof kind],
        refuse: () => controller.reject(id, userRejected('User rejected the request.')),
      });
    }
  };
  take();
  return controller.subscribe(take);
}
