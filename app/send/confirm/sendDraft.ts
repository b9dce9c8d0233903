import { Engine } from 'app/engine/Engine';
import { isMainnetByChainId } from 'app/engine/networks';
import { removeFavoriteCollectible } from 'app/store/slices/collectibles';
import type { TransactionState } from 'app/store/slices/transaction';
import { store } from 'app/store/store';
import { alertSendFailure } from 'app/transactions/alertSendFailure';
import { submitTransaction } from 'app/transactions/submitTransaction';
import type { FeeFields } from '../fees/fees';

/**
 * Sends a draft with the fee and the nonce that the user saw. Says whether the node took it; of a failure the user is
 * told. `onSent` follows as soon as the node is known to have it, even if that is only after the failure.
 */
export async function sendDraft(
  { transaction: { to, value, data }, selectedAsset, assetType }: TransactionState,
  shown: FeeFields & { from: string; nonce?: number },
  onSent: () => void,
): Promise<boolean> {
  try {
    await submitTransaction({ to, value, data, ...shown }, assetType, ({ chainId }) => {
      const { address, tokenId } = selectedAsset;
      // On the main network the index service tells what an account holds.
      if (address && tokenId && !isMainnetByChainId(chainId)) {
        store.dispatch(
          removeFavoriteCollectible(shown.from, chainId!, { address, tokenId: String(tokenId) }),
        );
        Engine.context.CollectiblesController.removeCollectible(address, tokenId);
      }
      onSent();
    });
    return true;
  } catch (error) {
    alertSendFailure(error, 'Confirm');
    return false;
  }
}
