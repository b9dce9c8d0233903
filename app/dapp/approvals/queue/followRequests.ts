import type { EngineContext } from 'app/engine/createControllers';
import type { ApprovalQueue } from './ApprovalQueue';
import { followApprovals } from './followApprovals';
import { followMessages } from './followMessages';
import { followSessionRequests } from './followSessionRequests';
import { followSuggestedAssets } from './followSuggestedAssets';
import { followTransactions } from './followTransactions';

/** Feeds the queue from everything that can ask the user. Stopping refuses all that still waits. */
export function followRequests(
  queue: ApprovalQueue,
  context: EngineContext,
  getPageUrl: (origin: string) => string | undefined,
): () => void {
  const stops = [
    followApprovals(queue, context.ApprovalController),
    followMessages(queue, context.MessageManager, 'eth'),
    followMessages(queue, context.PersonalMessageManager, 'personal'),
    followMessages(queue, context.TypedMessageManager, 'typed'),
    followSessionRequests(queue),
    followSuggestedAssets(queue, context.TokensController),
    followTransactions(queue, context, getPageUrl),
  ];
  return () => {
    for (const stop of stops) stop();
    queue.refuseAll();
  };
}
