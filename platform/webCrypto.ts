import QuickCrypto from 'react-native-quick-crypto';

/** The phone's native cryptography, under the names that browsers use. */
export const webCrypto = QuickCrypto as unknown as Pick<Crypto, 'subtle' | 'getRandomValues'>;
