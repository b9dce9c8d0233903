import { askToRemove } from 'app/components/UI/sheets/askToRemove';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';
import { currentHolder } from '../currentHolder';

/** Asks, and then takes a token off the account's list until the user imports it again. */
export async function hideToken(address: string): Promise<void> {
  const holder = currentHolder();
  const isAgreed = await askToRemove(
    strings('wallet.remove_token_title'),
    strings('wallet.remove'),
    strings('wallet.cancel'),
  );
  if (!isAgreed || !holder.isCurrent()) return;
  try {
    Engine.context.TokensController.removeAndIgnoreToken(address);
    alert(strings('wallet.token_removed_title'), strings('wallet.token_removed_desc'));
  } catch (error) {
    void AppLogger.log('Error while trying to remove token', error, address);
    alert(strings('wallet.token_removal_issue_title'), strings('wallet.token_removal_issue_desc'));
  }
}
