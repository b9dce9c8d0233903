import { Engine } from 'app/engine/Engine';
import { StorageKeys } from 'app/engine/StorageKeys';
import { store } from 'app/store/store';
import { keyValueStore } from 'platform/storage';
import { PasswordKeychain, type KeychainType } from '../PasswordKeychain';
import { recreateVault, rememberWallet, walletCreated } from '../vault';

export const vaultExists = (): boolean => !!Engine.context.KeyringController.state.vault;

/** Keeps the password as the user wishes; anything kept before is gone in any case. */
async function keepPassword(password: string, unlockBy?: KeychainType): Promise<void> {
  await PasswordKeychain.resetGenericPassword();
  if (!unlockBy) return;
  await PasswordKeychain.setGenericPassword(password, unlockBy);
  if (unlockBy === PasswordKeychain.TYPES.BIOMETRICS)
    await keyValueStore.setItem(StorageKeys.BIOMETRY_CHOICE_DISABLED, StorageKeys.TRUE);
}

/** The wallet is this phone's own, not that of an account of the marketplace. */
async function forgetAccount(): Promise<void> {
  await keyValueStore.setItem('login_type', '');
  await keyValueStore.setItem('login_email', '');
}

/** The keychain may refuse, so it comes first: after a failure the phone holds what it held before. */
async function withPassword(password: string, unlockBy: KeychainType | undefined, make: () => Promise<void>) {
  try {
    await keepPassword(password, unlockBy);
    await make();
    await forgetAccount();
  } catch (error) {
    await PasswordKeychain.resetGenericPassword().catch(() => undefined);
    throw error;
  }
}

/** A wallet with a new recovery phrase, in place of any that there was. */
export const createWallet = (password: string, unlockBy?: KeychainType): Promise<void> =>
  withPassword(password, unlockBy, async () => {
    const putBack = rememberWallet();
    try {
      await Engine.resetState();
      await Engine.context.KeyringController.createNewVaultAndKeychain(password);
      await walletCreated({ phraseBackedUp: false });
    } catch (error) {
      await putBack().catch(() => undefined);
      throw error;
    }
  });

/** Gives the wallet that is there, and that had no password of its own, one. */
export const protectWallet = (password: string, unlockBy?: KeychainType): Promise<void> =>
  withPassword(password, unlockBy, async () => {
    await recreateVault('', password, Engine.context.PreferencesController.state.selectedAddress);
    await walletCreated({ phraseBackedUp: store.getState().user.seedphraseBackedUp });
  });
