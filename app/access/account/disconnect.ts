import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import { PasswordKeychain } from '../PasswordKeychain';
import { endSession } from './session';

/** Signs the e-mail account out and locks the wallet, which keeps all of its accounts. */
export async function disconnect(): Promise<void> {
  await endSession();
  await PasswordKeychain.resetGenericPassword();
  await Engine.context.KeyringController.setLocked();
  await keyValueStore.setItem(StorageKeys.BIOMETRY_CHOICE_DISABLED, StorageKeys.TRUE).catch(AppLogger.error);
}
