/** Browsers offer `subtle` on https and localhost only. */
export const webCrypto: Pick<Crypto, 'subtle' | 'getRandomValues'> = globalThis.crypto;
