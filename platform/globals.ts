import { webCrypto } from './webCrypto';

/**
 * What libraries expect of a script world and the phone's engine lacks. Nothing that exists is replaced, and
 * the native cryptography is loaded at its first use.
 */
const missing = {
  crypto: {
    getRandomValues: <T extends ArrayBufferView>(array: T) => webCrypto.getRandomValues(array as never),
    get subtle() {
      return webCrypto.subtle;
    },
  },
};

for (const [name, value] of Object.entries(missing)) {
  if (!(name in globalThis)) Object.defineProperty(globalThis, name, { value, configurable: true });
}
