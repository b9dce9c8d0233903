import { HdKeyring } from 'kit/keyrings/HdKeyring';
import { pbkdf2 } from 'platform/crypto';

/** A phrase with its first account, apart from the phone's own vault. */
export async function keyringOfPhrase(phrase: string): Promise<{ keyring: HdKeyring; address: string }> {
  const keyring = new HdKeyring(pbkdf2);
  await keyring.deserialize({ mnemonic: phrase });
  return { keyring, address: await keyring.addAccount() };
}
