import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { StorageKeys } from 'app/StorageKeys';
import { setLockTime } from 'app/store/slices/settings';
import { logIn, passwordSet, seedphraseBackedUp, seedphraseNotBackedUp } from 'app/store/slices/user';
import { flush, store } from 'app/store/store';
import { KeyringTypes } from 'kit/keyrings/KeyringTypes';
import { keyValueStore } from 'platform/storage';
import type { VaultState } from './account/nextStep';

export const vaultExists = (): boolean => !!Engine.context.KeyringController.state.vault;

export function vaultState(): VaultState {
  if (!vaultExists()) return 'none';
  return Engine.context.KeyringController.isUnlocked() ? 'open' : 'locked';
}

/** The phone has no wallet of its own yet. An address without a vault is a wallet that was damaged. */
export const hasNoWallet = (): boolean =>
  !vaultExists() && !Engine.context.PreferencesController.state.selectedAddress;

/** Whether the account is in the vault; known while it is locked too. */
export const ownsAddress = (address?: string): boolean =>
  Engine.context.KeyringController.state.keyrings.some(({ accounts }) =>
    accounts.some(one => one.toLowerCase() === address?.toLowerCase()),
  );

/** The phone's accounts that its recovery phrase gives; known while the vault is locked too. */
export const accountsOfPhrase = (): string[] =>
  Engine.context.KeyringController.state.keyrings.find(({ type }) => type === KeyringTypes.hd)?.accounts ??
  [];

/** The recovery phrase. A locked wallet stays locked. */
export const getSeedPhrase = (password = ''): Promise<string> =>
  Engine.context.KeyringController.readSeedPhrase(password);

/**
 * Makes the vault anew under a password of its own, with everything that was in it: the accounts of the phrase,
 * imported keys, the QR hardware wallet. Resolves when it is on disk; after any failure the old vault stands.
 * `KeyringController.verifyPassword` tells beforehand whether all of it can be read.
 */
export async function recreateVault(
  password: string,
  newPassword: string,
  selectedAddress: string,
): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  await KeyringController.changePassword(password, newPassword);
  try {
    await flush();
  } catch (error) {
    await KeyringController.changePassword(newPassword, password);
    throw error;
  }
  const ofPhrase = accountsOfPhrase();
  const isOfPhrase = !ofPhrase.length || ofPhrase.includes(selectedAddress);
  PreferencesController.setSelectedAddress(isOfPhrase ? selectedAddress : ofPhrase[0]);
}

/** Brings a vault of an older form to the present one. */
export const recreateVaultWithSamePassword = (password = '', selectedAddress: string): Promise<void> =>
  recreateVault(password, password, selectedAddress);

/** Sets the store's flags for a wallet with a password. They must be saved in the same write as the vault. */
export function markWallet({ phraseBackedUp }: { phraseBackedUp: boolean }): void {
  store.dispatch(passwordSet());
  store.dispatch(setLockTime(AppDefaults.DEFAULT_LOCK_TIMEOUT));
  store.dispatch(phraseBackedUp ? seedphraseBackedUp() : seedphraseNotBackedUp());
  store.dispatch(logIn());
}

/** Updates the key-value store for a new wallet. The wallet is already saved, so a failure here is harmless. */
export async function noteNewWallet(): Promise<void> {
  try {
    await keyValueStore.removeItem(StorageKeys.SEED_PHRASE_HINTS);
    await keyValueStore.removeItem(StorageKeys.NEXT_MAKER_REMINDER);
    await keyValueStore.setItem(StorageKeys.EXISTING_USER, StorageKeys.TRUE);
    await keyValueStore.setItem(StorageKeys.ENCRYPTION_LIB, StorageKeys.ORIGINAL);
  } catch (error) {
    void AppLogger.error(error);
  }
}
