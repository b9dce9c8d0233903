import { webCrypto } from './webCrypto';

export type AesMode = 'CBC' | 'GCM';

const bytesOf = (text: string | Uint8Array) =>
  (typeof text === 'string' ? new TextEncoder().encode(text) : text) as Uint8Array<ArrayBuffer>;

function subtle() {
  if (!webCrypto.subtle) {
    throw new Error(
      'This browser offers its cryptography only on https and on localhost: open the app there',
    );
  }
  return webCrypto.subtle;
}

export function randomBytes(length: number): Uint8Array {
  const bytes = new Uint8Array(length);
  webCrypto.getRandomValues(bytes);
  return bytes;
}

/** Derives a key of the given number of bytes, off the script thread. A text counts as UTF-8. */
export async function pbkdf2(
  password: string | Uint8Array,
  salt: Uint8Array,
  iterations: number,
  bytes: number,
  hash: 'SHA-256' | 'SHA-512',
): Promise<Uint8Array> {
  const key = await subtle().importKey('raw', bytesOf(password), 'PBKDF2', false, ['deriveBits']);
  const algorithm = { name: 'PBKDF2', salt: bytesOf(salt), iterations, hash };
  return new Uint8Array(await subtle().deriveBits(algorithm, key, bytes * 8));
}

const aes =
  (usage: 'encrypt' | 'decrypt') =>
  async (mode: AesMode, key: Uint8Array, iv: Uint8Array, data: Uint8Array): Promise<Uint8Array> => {
    const name = `AES-${mode}`;
    const aesKey = await subtle().importKey('raw', bytesOf(key), name, false, [usage]);
    return new Uint8Array(await subtle()[usage]({ name, iv: bytesOf(iv) }, aesKey, bytesOf(data)));
  };

/** GCM puts its tag of 16 bytes behind the data; CBC pads by PKCS #7. */
export const aesEncrypt = aes('encrypt');

/** Fails on a wrong key; damaged data is always noticed with GCM only. */
export const aesDecrypt = aes('decrypt');
