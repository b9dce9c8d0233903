import { PasswordKeychain } from 'app/access/PasswordKeychain';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { StorageKeys } from 'app/engine/StorageKeys';
import { LOGIN_DATA, LOGIN_EMAIL } from 'app/service/accountSession';
import { keyValueStore } from 'platform/storage';

/** Signs the e-mail account out and takes the selected account off this phone. */
export async function disconnect(): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  const { selectedAddress } = PreferencesController.state;
  // An account that cannot be removed keeps nobody signed in.
  if (selectedAddress) await KeyringController.removeAccount(selectedAddress).catch(AppLogger.error);
  await keyValueStore.removeItem(LOGIN_DATA);
  await keyValueStore.removeItem(LOGIN_EMAIL);
  await keyValueStore.setItem(StorageKeys.BIOMETRY_CHOICE_DISABLED, StorageKeys.TRUE);
  await PasswordKeychain.resetGenericPassword();
}
