import { EventTracking } from 'app/analytics/EventTracking';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { isMainnetByChainId, KEYSTONE_TX_CANCELED } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { removeFavoriteCollectible } from 'app/store/slices/collectibles';
import type { TransactionState } from 'app/store/slices/transaction';
import { store } from 'app/store/store';
import { submitTransaction } from 'app/transactions/submitTransaction';
import { alert } from 'platform/alert';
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
    const { message = String(error) } = error as Partial<Error>;
    if (message.startsWith(KEYSTONE_TX_CANCELED)) {
      EventTracking.trackEvent(EventTracking.ANALYTICS_EVENTS.QR_HARDWARE_TRANSACTION_CANCELED);
    } else {
      alert(strings('transactions.transaction_error'), message, [{ text: strings('navigation.ok') }]);
      void AppLogger.error(error, 'error while trying to send transaction (Confirm)');
    }
    return false;
  }
}
