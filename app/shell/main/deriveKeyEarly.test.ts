/*
 * Counts the seed derivations of a real keyring controller, to show that the key is derived after
 * an unlock and not by the signature. Vault encryption is replaced by plain JSON.
 */
import { Engine } from 'app/engine/Engine';
import { KeyringController } from 'kit/controllers/KeyringController';
import { deriveSeed } from 'kit/keyrings/deriveSeed';
import { deriveKeyEarly } from './deriveKeyEarly';

jest.mock('app/engine/Engine', () => ({ Engine: {} }));

const PHRASE = `${'test '.repeat(11)}junk`;
const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

it('has the key ready before the first signature after each unlock', async () => {
  const seeds: Promise<Uint8Array>[] = [];
  const pbkdf2 = () => {
    seeds.push(deriveSeed(PHRASE));
    return seeds.at(-1)!;
  };
  const encryptor = {
    encrypt: async (_: string, value: unknown) => JSON.stringify(value),
    decrypt: async (_: string, text: string) => JSON.parse(text),
  };
  const keyring = new KeyringController({}, { encryptor, pbkdf2 });
  // Must precede deriveKeyEarly, which reads Engine.context as soon as it is called.
  Object.assign(Engine, {
    context: { KeyringController: keyring, PreferencesController: { state: { selectedAddress: ADDRESS } } },
  });
  await keyring.createNewVaultAndRestore('secret', PHRASE);
  const stop = deriveKeyEarly();
  // One derivation has already happened before the loop. The first round goes from 1 to 2 and the
  // second from 2 to 3, with no increase on signing.
  for (const derivations of [2, 3]) {
    await keyring.setLocked();
    await keyring.submitPassword('secret');
    expect(seeds).toHaveLength(derivations - 1);
    // Slightly longer than the 1000 ms that deriveKeyEarly waits after an unlock.
    await new Promise(resolve => setTimeout(resolve, 1100));
    expect(seeds).toHaveLength(derivations);
    await keyring.signPersonalMessage({ data: 'hi', from: ADDRESS });
    expect(seeds).toHaveLength(derivations);
  }
  stop();
});
