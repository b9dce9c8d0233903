import { showActionSheet } from 'app/components/UI/sheets/ActionSheet';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { Collectible } from 'kit/controllers/CollectiblesController';
import { alert } from 'platform/alert';

const [REFRESH, REMOVE, CANCEL] = [0, 1, 2];

/** Asks whether to refresh a collectible's metadata or remove it from the list, and does so. */
export async function offerCollectibleOptions({ address, tokenId }: Collectible): Promise<void> {
  const { CollectiblesController } = Engine.context;
  const choice = await showActionSheet({
    title: strings('wallet.collectible_action_title'),
    options: ['wallet.refresh_metadata', 'wallet.remove', 'wallet.cancel'].map(key => strings(key)),
    destructiveIndex: REMOVE,
    cancelIndex: CANCEL,
  });
  if (choice === REFRESH)
    await CollectiblesController.addCollectible(address, tokenId).catch(error =>
      AppLogger.log('The collectible was not refreshed', error),
    );
  if (choice === REMOVE) {
    CollectiblesController.removeAndIgnoreCollectible(address, tokenId);
    alert(strings('wallet.collectible_removed_title'), strings('wallet.collectible_removed_desc'));
  }
}
