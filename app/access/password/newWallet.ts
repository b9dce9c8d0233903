import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { LOGIN_EMAIL, LOGIN_TYPE } from 'app/service/accountSession';
import { StorageKeys } from 'app/StorageKeys';
import { store } from 'app/store/store';
import { keyValueStore } from 'platform/storage';
import { PasswordKeychain, type KeychainType } from '../PasswordKeychain';
import { replaceWallet } from '../replaceWallet';
import { markWallet, noteNewWallet, recreateVault } from '../vault';

/** Keeps the password as the user wishes; anything kept before is gone in any case. */
async function keepPassword(password: string, unlockBy?: KeychainType): Promise<void> {
  await PasswordKeychain.resetGenericPassword();
  if (!unlockBy) return;
  await PasswordKeychain.setGenericPassword(password, unlockBy);
  if (unlockBy === PasswordKeychain.TYPES.BIOMETRICS)
    await keyValueStore.setItem(StorageKeys.BIOMETRY_CHOICE_DISABLED, StorageKeys.TRUE);
}

/**
 * Awaits the new wallet and clears the stored log-in type and e-mail. On failure, it removes the password from the
 * keychain.
 */
async function withoutAccount(making: Promise<void>): Promise<void> {
  try {
    await making;
  } catch (error) {
    await PasswordKeychain.resetGenericPassword();
    throw error;
  }
  // The wallet is there, whatever becomes of these.
  for (const key of [LOGIN_TYPE, LOGIN_EMAIL]) await keyValueStore.setItem(key, '').catch(AppLogger.error);
}

// Both functions below write to the keychain first, so that a refusal there leaves the existing wallet untouched.

/** A wallet with a new recovery phrase, in place of any that there was. */
export function createWallet(password: string, unlockBy?: KeychainType): Promise<void> {
  const makeVault = async () => {
    await keepPassword(password, unlockBy);
    await Engine.context.KeyringController.createNewVaultAndKeychain(password);
  };
  return withoutAccount(replaceWallet(makeVault, { phraseBackedUp: false }));
}

/** Sets a password on an existing wallet that has none. */
export function protectWallet(password: string, unlockBy?: KeychainType): Promise<void> {
  const protect = async () => {
    await keepPassword(password, unlockBy);
    await recreateVault('', password, Engine.context.PreferencesController.state.selectedAddress);
    markWallet({ phraseBackedUp: store.getState().user.seedphraseBackedUp });
    await noteNewWallet();
  };
  return withoutAccount(protect());
}
