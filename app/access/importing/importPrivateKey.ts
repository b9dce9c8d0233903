import { saveAccount } from 'app/accounts/saveAccount';
import { importAccountFromPrivateKey } from 'app/engine/keyrings';

/**
 * Resolves with the key's address only once the vault is on disk, since the user may then discard their copy of the
 * key.
 */
export async function importPrivateKey(key: string): Promise<string> {
  const address = await importAccountFromPrivateKey(key);
  await saveAccount(address);
  return address;
}
