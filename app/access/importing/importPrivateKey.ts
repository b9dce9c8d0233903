import { Engine } from 'app/engine/Engine';
import { importAccountFromPrivateKey } from 'app/engine/keyrings';
import { flush } from 'app/store/store';

/**
 * Resolves with the key's address only once the vault is on disk, since the user may then discard their copy of the
 * key.
 */
export async function importPrivateKey(key: string): Promise<string> {
  const address = await importAccountFromPrivateKey(key);
  try {
    await flush();
  } catch (error) {
    await Engine.context.KeyringController.removeAccount(address);
    throw error;
  }
  return address;
}
