import { Engine } from 'app/engine/Engine';
import { isMainnetByChainId } from 'app/engine/networks';
import type { FeeFields } from 'app/fees/fees';
import { removeFavoriteCollectible } from 'app/store/slices/collectibles';
import type { TransactionState } from 'app/store/slices/transaction';
import { store } from 'app/store/store';
import { alertSendFailure } from 'app/transactions/alertSendFailure';
import { submitTransaction } from 'app/transactions/submitTransaction';

/**
 * Sends a draft with the fee and nonce that the user saw, as the transaction with this id. Returns whether it was sent, and
 * shows any error to the user.
 */
export async function sendDraft(
  { transaction: { to, value, data }, selectedAsset, assetType }: TransactionState,
  shown: FeeFields & { from: string; nonce?: number },
  id: string,
): Promise<boolean> {
  try {
    const { chainId } = await submitTransaction({ to, value, data, ...shown }, assetType, id);
    const { address, tokenId } = selectedAsset;
    // On Ethereum mainnet the NFT indexing service keeps the list up to date; elsewhere the NFT is removed here.
    if (address && tokenId && !isMainnetByChainId(chainId)) {
      store.dispatch(removeFavoriteCollectible(shown.from, chainId!, { address, tokenId: String(tokenId) }));
      Engine.context.CollectiblesController.removeCollectible(address, tokenId);
    }
    return true;
  } catch (error) {
    alertSendFailure(error, 'Confirm');
    return false;
  }
}
