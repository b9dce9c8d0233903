import { webCrypto } from './webCrypto';

// Libraries for keys and signatures look for this when they are loaded, and the phone's engine lacks it.
if (!('crypto' in globalThis)) {
  Object.defineProperty(globalThis, 'crypto', { value: webCrypto, configurable: true });
}
