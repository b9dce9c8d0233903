import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { aesEncrypt } from 'platform/crypto';
import { VaultEncryptor } from './VaultEncryptor';

const VAULT =
  '{"cipher":"LQU+Pfy5loE7xevuqIwFQbZ4qmU+dcOQm2RwFV2iiCqJHtE9hMI41/7sB5T9",' +
  '"iv":"70b9896f5a0051f66c113bd6bae5d3d8","salt":"Sinb9m46Ts/OkjrhuNNcNQ==","lib":"original"}';

const encryptor = new VaultEncryptor();
const keyrings = [{ type: 'HD Key Tree', data: { mnemonic: 'jalapeño 病院', numberOfAccounts: 2 } }];

test('what goes in comes out, under a fresh salt each time', async () => {
  const first = await encryptor.encrypt('пароль', keyrings);
  const second = await encryptor.encrypt('пароль', keyrings);
  expect(await encryptor.decrypt('пароль', first)).toEqual(keyrings);
  const [a, b] = [JSON.parse(first), JSON.parse(second)];
  expect(Object.keys(a)).toEqual(['cipher', 'iv', 'salt', 'lib']);
  expect(a.salt).toMatch(/^.{22}==$/);
  for (const field of ['cipher', 'iv', 'salt']) expect(a[field]).not.toBe(b[field]);
});

// `VAULT` is a fixed sample. If this test fails, existing users can no longer open their wallets.
test('a vault written long ago opens', async () => {
  expect(await encryptor.decrypt('correct horse', VAULT)).toEqual({ password: 'battery staple' });
});

test('a wrong password and a damaged text are told apart from nothing else', async () => {
  const spoil = (change: object) => JSON.stringify({ ...JSON.parse(VAULT), ...change });
  await expect(encryptor.decrypt('correct horsE', VAULT)).rejects.toThrow(WrongPasswordError);
  await expect(encryptor.decrypt('correct horse', spoil({ cipher: 'AAAA' }))).rejects.toThrow(
    WrongPasswordError,
  );
  await expect(encryptor.decrypt('correct horse', spoil({ iv: '00' }))).rejects.toThrow(WrongPasswordError);
  await expect(encryptor.decrypt('correct horse', 'no vault')).rejects.toThrow(SyntaxError);
});

test('an envelope without a scheme is read the older way', async () => {
  const salt = 'c2FsdA==';
  const key = await encryptor._keyFromPassword('old', salt);
  const iv = new Uint8Array(16).fill(7);
  const cipher = Buffer.from(await aesEncrypt('CBC', key, iv, Buffer.from('["kept"]'))).toString('base64');
  const envelope = { cipher, iv: Buffer.from(iv).toString('hex'), salt };
  expect(await encryptor.decrypt('old', JSON.stringify(envelope))).toEqual(['kept']);
  // One of some 250 wrong passwords gives nonsense here instead of failing in the cipher.
  await expect(encryptor.decrypt('wrong 149', JSON.stringify(envelope))).rejects.toThrow(WrongPasswordError);
});
