import { track } from 'app/analytics/track';
import { sendEvent } from 'app/appEvents';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { store } from 'app/store/store';

/** Pages reload for the new account only when the sheet and the drawer have slid away. */
const QUIET_TIME = 1000;

/** Makes an account the wallet's selected one and tells everybody who shows something of it. */
export function switchAccount(address: string): void {
  const { AccountTrackerController, PreferencesController } = Engine.context;
  const number_of_accounts = Object.keys(AccountTrackerController.state.accounts).length;
  PreferencesController.setSelectedAddress(address);
  afterInteractions(() =>
    setTimeout(() => {
      if (store.getState().privacy.thirdPartyApiMode)
        Engine.refreshTransactionHistory().catch(AppLogger.error);
      sendEvent('user_change_account', 'drawer_new_account');
      track('SWITCHED_ACCOUNT', { number_of_accounts });
    }, QUIET_TIME),
  );
}
