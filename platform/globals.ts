import { webCrypto } from './webCrypto';

// Libraries for keys and signatures look for this when they are loaded, and the phone's engine lacks it. It only
// passes calls on, so that the hundred modules behind it are not evaluated until one comes.
const crypto: typeof webCrypto = {
  get subtle() {
    return webCrypto.subtle;
  },
  getRandomValues: array => webCrypto.getRandomValues(array),
};
if (!('crypto' in globalThis)) Object.defineProperty(globalThis, 'crypto', { value: crypto, configurable: true });
