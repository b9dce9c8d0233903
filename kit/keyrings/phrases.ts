import { entropyToMnemonic, validateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english';
import { randomBytes as systemRandomBytes } from '@noble/hashes/utils';

/** A new recovery phrase of 12 words. */
export const createPhrase = (randomBytes: (length: number) => Uint8Array = systemRandomBytes): string =>
  entropyToMnemonic(randomBytes(16), wordlist);

/** Normalises a typed recovery phrase for key derivation. Throws if it is invalid. */
export function readPhrase(text: string): string {
  const phrase = String(text).normalize('NFKD').trim().toLowerCase().split(/\s+/).join(' ');
  if (!validateMnemonic(phrase, wordlist)) throw new Error('This is not a valid recovery phrase');
  return phrase;
}
