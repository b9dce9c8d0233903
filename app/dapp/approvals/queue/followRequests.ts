import type { EngineContext } from 'app/engine/createControllers';
import type { ApprovalQueue } from './ApprovalQueue';
import { followApprovals } from './followApprovals';
import { followDepartures } from './followDepartures';
import { followMessages } from './followMessages';
import { followNetwork } from './followNetwork';
import { followSessionRequests } from './followSessionRequests';
import { followSuggestedAssets } from './followSuggestedAssets';
import { followTransactions } from './followTransactions';

/**
 * Feeds the queue from everything that can ask the user, and from what has asked before somebody listened. Stopping
 * refuses all that still waits.
 */
export function followRequests(queue: ApprovalQueue, context: EngineContext): () => void {
  const stops = [
    // The first, since it watches what comes on the screen.
    followSessionRequests(queue),
    followApprovals(queue, context.ApprovalController),
    followMessages(queue, context.MessageManager, 'eth'),
    followMessages(queue, context.PersonalMessageManager, 'personal'),
    followMessages(queue, context.TypedMessageManager, 'typed'),
    followSuggestedAssets(queue, context.TokensController),
    followTransactions(queue, context),
    followDepartures(queue),
    followNetwork(queue, context.NetworkController),
  ];
  return () => {
    for (const stop of stops) stop();
    queue.refuseAll();
  };
}
