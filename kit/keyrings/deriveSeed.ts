import { pbkdf2Async } from '@noble/hashes/pbkdf2';
import { sha512 } from '@noble/hashes/sha2';

/** A PBKDF2 implementation. The phone passes a native one, which runs off the JavaScript thread. */
export type Pbkdf2 = (
  password: Uint8Array,
  salt: Uint8Array,
  iterations: number,
  bytes: number,
  hash: 'SHA-512',
) => Promise<Uint8Array>;

const defaultPbkdf2: Pbkdf2 = async (password, salt, iterations, bytes, hash) => {
  const subtle = globalThis.crypto?.subtle;
  if (!subtle) return pbkdf2Async(sha512, password, salt, { c: iterations, dkLen: bytes });
  const key = await subtle.importKey('raw', Uint8Array.from(password), 'PBKDF2', false, ['deriveBits']);
  const parameters = { name: 'PBKDF2', hash, iterations, salt: Uint8Array.from(salt) };
  return new Uint8Array(await subtle.deriveBits(parameters, key, bytes * 8));
};

/** The seed of a recovery phrase, as BIP-39 has it. */
export function deriveSeed(
  phrase: string,
  pbkdf2: Pbkdf2 = defaultPbkdf2,
  passphrase = '',
): Promise<Uint8Array> {
  const bytes = (text: string) => new TextEncoder().encode(text.normalize('NFKD'));
  return pbkdf2(bytes(phrase), bytes(`mnemonic${passphrase}`), 2048, 64, 'SHA-512');
}
