import { Engine } from 'app/engine/Engine';
import { removeFavoriteCollectible } from 'app/store/slices/collectibles';
import { store } from 'app/store/store';
import { currentHolder } from '../currentHolder';

/** Early versions kept token ids as numbers. They become texts; one that has lost digits goes, and is found anew. */
export function convertTokenIds(): void {
  const { CollectiblesController: controller } = Engine.context;
  const { address, chainId } = currentHolder();
  for (const collectible of controller.state.collectibles)
    if (typeof collectible.tokenId === 'number' && !Number.isSafeInteger(collectible.tokenId)) {
      controller.removeCollectible(collectible.address, collectible.tokenId);
      store.dispatch(
        removeFavoriteCollectible(address, chainId, { ...collectible, tokenId: String(collectible.tokenId) }),
      );
    }

  const { allCollectibles, collectibles } = controller.state;
  if (collectibles.every(({ tokenId }) => typeof tokenId !== 'number')) return;
  // In place: taking one out and adding it again would lose it whenever the node does not answer.
  const converted = collectibles.map(one => ({ ...one, tokenId: String(one.tokenId) }));
  controller.update({
    allCollectibles: { ...allCollectibles, [address]: { ...allCollectibles[address], [chainId]: converted } },
  });
}
