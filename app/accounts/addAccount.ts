import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { flush } from 'app/store/store';

/** Adds the next account of the recovery phrase and selects it. Gives its address once it is saved, else nothing. */
export async function addAccount(): Promise<string | undefined> {
  const { KeyringController, PreferencesController } = Engine.context;
  try {
    const address = await KeyringController.addNewAccount();
    PreferencesController.setSelectedAddress(address);
    await flush();
    return address;
  } catch (error) {
    void AppLogger.error(error, 'error while trying to add a new account');
    return undefined;
  }
}
