import { Engine } from 'app/engine/Engine';
import { PasswordKeychain } from '../PasswordKeychain';
import { rememberWallet, walletCreated } from '../vault';

/** Puts the wallet of a phrase in the place of any that there was. After a failure the old one is back. */
export async function restoreWallet(
  password: string,
  phrase: string,
  options: { phraseBackedUp: boolean },
): Promise<void> {
  const putBack = rememberWallet();
  try {
    await PasswordKeychain.resetGenericPassword();
    await Engine.resetState();
    await Engine.context.KeyringController.createNewVaultAndRestore(password, phrase);
    await walletCreated(options);
  } catch (error) {
    await putBack().catch(() => undefined);
    throw error;
  }
}
