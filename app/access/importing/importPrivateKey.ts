import { importAccountFromPrivateKey } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { flush } from 'app/store/store';

/** Gives the key's address once it is on disk: whoever is told that it is imported may throw their copy away. */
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
