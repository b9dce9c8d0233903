/*
 * Checks how recovery phrases are counted, cleaned, validated and found inside other text, and how
 * one is read out of an encrypted vault backup. Most phrases here repeat one word, and a different
 * last word makes the checksum valid.
 */
import { VaultEncryptor } from 'app/engine/VaultEncryptor';
import {
  failedSeedPhraseRequirements,
  holdsPhrase,
  isValidMnemonic,
  parseSeedPhrase,
  parseVaultValue,
} from './phrases';

const words = (count: number) => Array(count).fill('test').join(' ');

test('phrases have 12, 15, 18, 21 or 24 words', () => {
  const accepted = Array.from({ length: 30 }, (_, count) => count).filter(
    count => !failedSeedPhraseRequirements(words(count)),
  );
  expect(accepted).toEqual([12, 15, 18, 21, 24]);
  // The count splits at each blank, so a doubled one adds an empty thirteenth word, and 13 is not
  // divisible by 3.
  expect(failedSeedPhraseRequirements(words(12).replace(' ', '  '))).toBe(true);
});

test('a phrase as typed becomes plain words', () => {
  expect(parseSeedPhrase('  Apple, BANANA\ncherry ')).toBe('apple banana cherry');
  expect(parseSeedPhrase()).toBe('');
  // `\w` matches no dots and no Japanese script, so no word is left.
  expect(parseSeedPhrase('... リンゴ')).toBe('');
  expect(isValidMnemonic(`${words(11)} junk`)).toBe(true);
  expect(isValidMnemonic(words(12))).toBe(false);
});

test('a hint that holds a phrase is known, however it is written', () => {
  const phrase = `${words(11)} junk`.split(' ');
  expect(holdsPhrase(`Mine: ${phrase.map((word, index) => `${index + 1}. ${word.toUpperCase()}`)}`)).toBe(
    true,
  );
  expect(
    holdsPhrase('in the blue box under the old table at the house of my uncle, behind the winter coats'),
  ).toBe(false);
});

test('a vault backup gives its phrase to whoever has the password', async () => {
  const mnemonic = `${words(11)} junk`;
  const backup = await new VaultEncryptor().encrypt('secret', [{ type: 'HD Key Tree', data: { mnemonic } }]);
  expect(await parseVaultValue('secret', backup)).toBe(mnemonic);
  expect(await parseVaultValue('wrong', backup)).toBeUndefined();
  const odd = await new VaultEncryptor().encrypt('secret', [{ data: { mnemonic: [1, 2] } }]);
  // The odd backup opens, but its mnemonic is an array. The others fail at the braces, the parsing
  // or the check for the four fields.
  for (const text of [odd, mnemonic, '{}', '{nonsense}', backup.replace('"lib"', '"bil"')])
    expect(await parseVaultValue('secret', text)).toBeUndefined();
});
