import type { AbstractMessageManager } from 'kit/controllers/AbstractMessageManager';
import type { TypedMessageParams } from 'kit/controllers/TypedMessageManager';
import type { ApprovalQueue } from './ApprovalQueue';
import type { SignType } from './ApprovalRequest';
import { listen } from './listen';

type Manager = Pick<AbstractMessageManager, 'hub' | 'state' | 'getMessage' | 'rejectMessage'> & {
  subscribe(listener: () => void): () => void;
};

/** Queues the signature requests of one manager. Returns a function that unsubscribes. */
export function followMessages(queue: ApprovalQueue, manager: Manager, signType: SignType): () => void {
  const take = ({ meta, ...messageParams }: TypedMessageParams) => {
    const id = messageParams.vexelId!;
    const stop = manager.subscribe(() => {
      if (manager.getMessage(id)) return;
      stop();
      queue.remove(id);
    });
    queue.add({
      id,
      kind: 'SIGN_MESSAGE',
      origin: messageParams.origin ?? '',
      page: meta,
      data: { signType, messageParams },
      refuse: () => manager.rejectMessage(id),
    });
  };
  for (const { id, messageParams } of Object.values(manager.state.unapprovedMessages))
    take({ ...messageParams, vexelId: id });
  return listen(manager.hub, 'unapprovedMessage', take);
}
