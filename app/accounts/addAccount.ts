import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { saveAccount } from './saveAccount';

/** Adds the next account of the recovery phrase, selects it and says so. Gives its address once it is saved, else nothing. */
export async function addAccount(): Promise<string | undefined> {
  const { KeyringController, PreferencesController } = Engine.context;
  try {
    const address = await KeyringController.addNewAccount();
    await saveAccount(address);
    PreferencesController.setSelectedAddress(address);
    const account = PreferencesController.state.identities[address]?.name;
    showToast(strings('accounts.created', { account }), { type: 'success' });
    return address;
  } catch (error) {
    void AppLogger.error(error, 'error while trying to add a new account');
    showToast(strings('accounts.not_created'), { type: 'error' });
    return undefined;
  }
}
