/*
 * Wraps Node's `crypto` in objects shaped for the script, each made by calling its factory.
 * Buffers cross a border both ways: `view` reads what the script passes in, and `handIn` copies
 * results into the engine's context. `Hash`, `KeyObjectHandle` and a cipher keep state between
 * calls, so `createHash`, `init` or `createCipher` must come first.
 */
import crypto from 'node:crypto';
import { promisify } from 'node:util';
import type { ScriptEngine } from '../ScriptEngine';

interface CipherOptions {
  isCipher: boolean;
  cipherType: crypto.CipherGCMTypes;
  cipherKey: ArrayBuffer;
  iv: ArrayBuffer;
}

/**
 * Shares the memory instead of copying it, which lets `randomFillSync` fill the script's own
 * buffer.
 */
const view = (buffer: ArrayBuffer) => Buffer.from(buffer);

/** The native objects below the cryptography package, by name. They compute for real, so the vault is a true one. */
export function nativeCrypto(engine: ScriptEngine): Record<string, () => object> {
  // A small Node buffer may be a slice of a larger pool; the copy made by `bytes` has a buffer of
  // exact length.
  const handIn = (bytes: Uint8Array) => engine.bytes(bytes).buffer;
  return {
    Utils: () => ({
      stringToBuffer: (text: string, encoding: BufferEncoding) => handIn(Buffer.from(text, encoding)),
      bufferToString: (buffer: ArrayBuffer, encoding: BufferEncoding, start?: number, end?: number) =>
        view(buffer).toString(encoding, start, end),
    }),
    Random: () => ({
      randomFillSync(buffer: ArrayBuffer, offset: number, size: number) {
        crypto.randomFillSync(view(buffer), offset, size);
        return buffer;
      },
    }),
    Hash() {
      let hash: crypto.Hash;
      return {
        createHash: (algorithm: string) => (hash = crypto.createHash(algorithm)),
        update: (data: string | ArrayBuffer) => hash.update(typeof data === 'string' ? data : view(data)),
        digest: () => handIn(hash.digest()),
      };
    },
    KeyObjectHandle() {
      let key: ArrayBuffer;
      return {
        // A copy, so that later changes to `data` do not reach the key.
        init: (_type: number, data: ArrayBuffer) => Boolean((key = data.slice(0))),
        exportKey: () => key.slice(0),
        getSymmetricKeySize: () => key.byteLength,
      };
    },
    Pbkdf2: () => ({
      pbkdf2: async (
        password: ArrayBuffer,
        salt: ArrayBuffer,
        rounds: number,
        length: number,
        hash: string,
      ) => handIn(await promisify(crypto.pbkdf2)(view(password), view(salt), rounds, length, hash)),
    }),
    CipherFactory: () => ({
      createCipher({ isCipher, cipherType, cipherKey, iv }: CipherOptions) {
        const create = isCipher ? crypto.createCipheriv : crypto.createDecipheriv;
        const cipher = create(cipherType, view(cipherKey), view(iv));
        return {
          update: (data: ArrayBuffer) => handIn(cipher.update(view(data))),
          // In GCM, decryption needs `setAuthTag` before this and throws here if the tag does not
          // match; encryption has its tag only afterwards.
          final: () => handIn(cipher.final()),
          getAuthTag: () => handIn((cipher as crypto.CipherGCM).getAuthTag()),
          setAuthTag: (tag: ArrayBuffer) => (cipher as crypto.DecipherGCM).setAuthTag(view(tag)),
        };
      },
    }),
  };
}
