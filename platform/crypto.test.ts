import { aesDecrypt, aesEncrypt, pbkdf2, randomBytes } from './crypto';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');
const bytes = (text: string) => new Uint8Array(Buffer.from(text, 'hex'));

// RFC 7914, section 11, and the seed of a published BIP-39 phrase.
test.each([
  ['passwd', 'salt', 1, 'SHA-256', '55ac046e56e3089fec1691c22544b605f94185216dde0465e68b9d57c20dacbc'],
  [
    `${'abandon '.repeat(11)}about`,
    'mnemonicTREZOR',
    2048,
    'SHA-512',
    'c55257c360c07c72029aebc1b53c05ed0362ada38ead3e3e9efa3708e53495531f09a6987599d18264c1e1c92f2cf141630c7a3c4ab7c81b2f001698e7463b04',
  ],
] as const)('derives the published key of %s', async (password, salt, rounds, hash, expected) => {
  const key = await pbkdf2(password, new TextEncoder().encode(salt), rounds, expected.length / 2, hash);
  expect(hex(key).startsWith(expected)).toBe(true);
});

// The GCM specification's test case 14, and NIST SP 800-38A, F.2.5 (its padding block left out).
test.each([
  [
    'GCM',
    '00'.repeat(32),
    '00'.repeat(12),
    '00'.repeat(16),
    'cea7403d4d606b6e074ec5d3baf39d18d0d1c8a799996bf0265b98b5d48ab919',
  ],
  [
    'CBC',
    '603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4',
    '000102030405060708090a0b0c0d0e0f',
    '6bc1bee22e409f96e93d7e117393172a',
    'f58c4c04d6e5f1ba779eabfb5f7bfbd6',
  ],
] as const)('encrypts a published text with AES-%s', async (mode, key, iv, plain, expected) => {
  const sealed = await aesEncrypt(mode, bytes(key), bytes(iv), bytes(plain));
  expect(hex(sealed).startsWith(expected)).toBe(true);
  expect(hex(await aesDecrypt(mode, bytes(key), bytes(iv), sealed))).toBe(plain);
  await expect(aesDecrypt(mode, bytes('11'.repeat(32)), bytes(iv), sealed)).rejects.toThrow();
});

test('random bytes differ', () => {
  expect(randomBytes(16)).toHaveLength(16);
  expect(hex(randomBytes(16))).not.toBe(hex(randomBytes(16)));
});
