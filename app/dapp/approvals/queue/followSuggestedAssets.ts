import type { SuggestedAsset, TokensController } from 'kit/controllers/TokensController';
import type { ApprovalQueue } from './ApprovalQueue';
import { listen } from './listen';

/** Queues suggested tokens; a new suggestion replaces the older one. Returns a function that unsubscribes. */
export function followSuggestedAssets(queue: ApprovalQueue, controller: TokensController): () => void {
  const take = (suggestion: SuggestedAsset) => {
    const { id, origin = '', meta } = suggestion;
    const stop = controller.subscribe(({ suggestedAssets }) => {
      if (suggestedAssets.some(one => one.id === id)) return;
      stop();
      queue.remove(id);
    });
    queue.refuseAll(one => one.kind === 'WATCH_ASSET');
    queue.add({
      id,
      kind: 'WATCH_ASSET',
      origin,
      page: meta,
      data: suggestion,
      refuse: () => controller.rejectWatchAsset(id),
    });
  };
  controller.state.suggestedAssets.forEach(take);
  return listen(controller.hub, 'pendingSuggestedAsset', take);
}
