import { bytesToHex } from '@noble/hashes/utils';
import { deriveSeed } from './deriveSeed';
import { HdKeyring } from './HdKeyring';
import { createPhrase, readPhrase } from './phrases';

const ABANDON = `${'abandon '.repeat(11)}about`;
const TEST = `${'test '.repeat(11)}junk`;

const keyringOf = async (mnemonic: string, pbkdf2?: ConstructorParameters<typeof HdKeyring>[0]) => {
  const keyring = new HdKeyring(pbkdf2);
  await keyring.deserialize({ mnemonic });
  return keyring;
};

it('derives the seed of the BIP-39 vectors', async () => {
  expect(bytesToHex(await deriveSeed(ABANDON, undefined, 'TREZOR'))).toBe(
    'c55257c360c07c72029aebc1b53c05ed0362ada38ead3e3e9efa3708e53495531f09a6987599d18264c1e1c92f2cf141630c7a3c4ab7c81b2f001698e7463b04',
  );
});

it.each([
  [ABANDON, ['0x9858EfFD232B4033E47d90003D41EC34EcaEda94']],
  [
    TEST,
    [
      '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266',
      '0x70997970C51812dc3A010C7d01b50e0d17dc79C8',
      '0x3C44CdDdB6a900fa2b585dd299e03d12FA4293BC',
    ],
  ],
])('derives the accounts that every wallet has for "%s"', async (phrase, addresses) => {
  const keyring = await keyringOf(phrase);
  for (const address of addresses) expect(await keyring.addAccount()).toBe(address);
  expect(keyring.getAccounts()).toEqual(addresses);
});

it('opens without deriving anything, and derives once for all keys', async () => {
  const written = await keyringOf(TEST);
  await written.addAccount();
  await written.addAccount();
  const pbkdf2 = jest.fn((_password, _salt, iterations, bytes) => {
    expect([iterations, bytes]).toEqual([2048, 64]);
    return deriveSeed(TEST);
  });
  const keyring = new HdKeyring(pbkdf2);
  await keyring.deserialize(JSON.parse(JSON.stringify(await written.serialize())));
  expect(keyring.getAccounts()).toHaveLength(2);
  expect(pbkdf2).not.toHaveBeenCalled();
  expect(await keyring.exportAccount(keyring.getAccounts()[0].toLowerCase())).toBe(
    'ac0974bec39a17e36ba4a6b4d238ff944bacb478cbed5efcae784d7bf4f2ff80',
  );
  await keyring.exportAccount(keyring.getAccounts()[1]);
  expect(pbkdf2).toHaveBeenCalledTimes(1);
});

it('notices an address that is not the one of its key', async () => {
  const keyring = await keyringOf(TEST);
  const address = `0x${'12'.repeat(20)}`;
  await keyring.deserialize({ mnemonic: TEST, accounts: [{ index: 0, address }] });
  await expect(keyring.exportAccount(address)).rejects.toThrow('damaged');
});

it('gives no key of the phrase that it held before', async () => {
  const keyring = await keyringOf(TEST);
  const address = await keyring.addAccount();
  await keyring.exportAccount(address);
  await keyring.deserialize({ mnemonic: ABANDON, accounts: [{ index: 0, address }] });
  await expect(keyring.exportAccount(address)).rejects.toThrow('damaged');
});

it('reads phrases as people type them, and refuses what is none', () => {
  expect(readPhrase(`  ${TEST.toUpperCase().replaceAll(' ', ' \n ')} `)).toBe(TEST);
  expect(() => readPhrase(`${'test '.repeat(11)}test`)).toThrow('recovery phrase');
  expect(readPhrase(createPhrase()).split(' ')).toHaveLength(12);
  expect(createPhrase(() => new Uint8Array(16))).toBe(ABANDON);
});
