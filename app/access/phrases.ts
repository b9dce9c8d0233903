import { validateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english';
import { VaultEncryptor } from 'app/engine/VaultEncryptor';

/** True when the phrase has a number of words that no recovery phrase has. */
export function failedSeedPhraseRequirements(phrase: string): boolean {
  const words = phrase.split(/\s/).length;
  return words % 3 !== 0 || words < 12 || words > 24;
}

/** A phrase as people type or paste it, brought to lower-case words with single blanks. */
export const parseSeedPhrase = (text?: string): string =>
  (text ?? '').toLowerCase().match(/\w+/g)?.join(' ') ?? '';

/** Whether all words are in the BIP-39 list and the checksum is valid. */
export const isValidMnemonic = (phrase: string): boolean => validateMnemonic(phrase, wordlist);

/** Whether a text contains twelve BIP-39 words in a row, numbered or not. */
export function holdsPhrase(text: string): boolean {
  const known = (text.toLowerCase().match(/[a-z]+/g) ?? []).map(word =>
    wordlist.includes(word) ? 'x' : '-',
  );
  return known.join('').includes('x'.repeat(12));
}

/** The phrase inside a pasted vault backup, or nothing when the text is none or the password does not open it. */
export async function parseVaultValue(password: string, text: string): Promise<string | undefined> {
  if (!text.startsWith('{') || !text.endsWith('}')) return undefined;
  try {
    const { cipher, salt, iv, lib } = JSON.parse(text);
    if (!cipher || !salt || !iv || !lib) return undefined;
    const [keyring] = await new VaultEncryptor().decrypt<{ data: { mnemonic?: unknown } }[]>(password, text);
    return typeof keyring.data.mnemonic === 'string' ? keyring.data.mnemonic : undefined;
  } catch {
    return undefined;
  }
}
