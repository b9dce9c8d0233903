import { PasswordKeychain } from 'app/access/PasswordKeychain';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { LOGIN_DATA, LOGIN_EMAIL } from 'app/service/accountSession';
import { StorageKeys } from 'app/StorageKeys';
import { flush } from 'app/store/store';
import { KeyringTypes } from 'kit/keyrings/KeyringTypes';
import { keyValueStore } from 'platform/storage';

/** Signs the e-mail account out, takes the selected account out of the wallet and locks the rest. */
export async function disconnect(): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  const { selectedAddress } = PreferencesController.state;
  try {
    // The warning speaks of the recovery phrase, which would not bring an imported key back.
    if (
      selectedAddress &&
      (await KeyringController.getAccountKeyringType(selectedAddress)) !== KeyringTypes.simple
    )
      await KeyringController.removeAccount(selectedAddress);
    await flush();
  } catch (error) {
    // An account that cannot be removed keeps nobody signed in.
    void AppLogger.error(error);
  }
  await keyValueStore.removeItem(LOGIN_DATA);
  await keyValueStore.removeItem(LOGIN_EMAIL);
  await keyValueStore.setItem(StorageKeys.BIOMETRY_CHOICE_DISABLED, StorageKeys.TRUE);
  await PasswordKeychain.resetGenericPassword();
  await KeyringController.setLocked();
}
