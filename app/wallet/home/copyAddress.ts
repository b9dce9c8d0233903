import { copyAccountToClipboard } from 'app/accounts/copyAccountToClipboard';
import { track } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import { protectWalletModalVisible } from 'app/store/slices/user';
import { store } from 'app/store/store';

/** The note that says "copied" has gone by then. */
const REMINDER_DELAY = 2000;

/** Copies the address. Since funds may follow, it then reminds the user of a backup that is still missing. */
export async function copyAddress(address: string): Promise<void> {
  try {
    await copyAccountToClipboard(address);
  } catch (error) {
    return AppLogger.error(error, 'Error while copying the address');
  }
  setTimeout(() => store.dispatch(protectWalletModalVisible()), REMINDER_DELAY);
  track('WALLET_COPIED_ADDRESS');
}
