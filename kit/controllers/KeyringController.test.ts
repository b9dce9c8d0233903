import { recoverTypedDataAddress, verifyMessage } from 'viem';
import { WrongPasswordError } from '../keyrings/vaultErrors';
import { VexelKeyring } from '../keyrings/VexelKeyring';
import { type Encryptor, KeyringController, type KeyringState } from './KeyringController';
import { PreferencesController } from './PreferencesController';

/**
 * Eleven times "test" and then "junk" make twelve words. FIRST and SECOND are the addresses this
 * phrase yields first and second, so tests can name the next account beforehand.
 */
const PHRASE = `${'test '.repeat(11)}junk`;
const FIRST = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const SECOND = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const KEY = '4646464646464646464646464646464646464646464646464646464646464646';
const KEY_ADDRESS = '0x9d8A62f656a8d1615C1294fd71e9CFb3E4855A4F';
const XPUB =
  'xpub6BosfCnifzxcFwrSzQiqu2DBVTshkCXacvNsWGYJVVhhawA7d4R5WSWGFNbi8Aw6ZRc1brxMyWMzG3DSSSSoekkudhUd9yLb6qx39T9nMdj';

/** Readable on purpose: the tests look at what would be on disk. */
const encryptor: Encryptor = {
  encrypt: async (password, value) => JSON.stringify({ password, value }),
  decrypt: async (password, text) => {
    const vault = JSON.parse(text);
    // The controller passes this error on unchanged, which is why tests expect "Decrypt failed"
    // where the vault is decrypted and "Invalid password" where the password in memory is
    // compared.
    if (vault.password !== password) throw new WrongPasswordError('Decrypt failed');
    return vault.value;
  },
};

/**
 * A given state plays the part of saved data. Functions in wrapped replace those of the encryptor,
 * since they are spread last.
 */
function setUp(state?: KeyringState, wrapped: Partial<Encryptor> = {}) {
  const preferences = new PreferencesController();
  const keyring = new KeyringController(
    {
      removeIdentity: address => preferences.removeIdentity(address),
      syncIdentities: addresses => preferences.syncIdentities(addresses),
      updateIdentities: addresses => preferences.updateIdentities(addresses),
      setSelectedAddress: address => preferences.setSelectedAddress(address),
      setAccountLabel: (address, label) => preferences.setAccountLabel(address, label),
    },
    { encryptor: { ...encryptor, ...wrapped }, keyringTypes: [VexelKeyring] },
    state,
  );
  return { keyring, preferences };
}

it('makes a wallet, locks it, and opens it again from what was saved', async () => {
  const first = setUp();
  await first.keyring.createNewVaultAndKeychain('secret');
  const phrase = first.keyring.exportSeedPhrase('secret');
  expect(phrase.split(' ')).toHaveLength(12);
  await first.keyring.addNewAccount();
  await first.keyring.importAccountWithStrategy('privateKey', [KEY]);
  const accounts = await first.keyring.getAccounts();
  expect(accounts).toHaveLength(3);
  const qr = await first.keyring.getOrAddQRKeyring();
  qr.pair({ xfp: '12345678', xpub: XPUB, path: "m/44'/60'/0'" });
  qr.addAccount(0);
  // Pairing and adding directly on the keyring bypass the controller, so the vault does not hold
  // them yet. Restoring the keyring from its own serialized data goes through the controller's
  // change step, which encrypts all keyrings anew.
  await first.keyring.restoreQRKeyring(await qr.serialize());

  // The round trip through JSON leaves only what could be saved as text, and the new preferences
  // start without the first pair's names.
  const { keyring, preferences } = setUp(JSON.parse(JSON.stringify(first.keyring.state)));
  expect(keyring.isUnlocked()).toBe(false);
  await expect(keyring.signMessage({ data: `0x${'11'.repeat(32)}`, from: accounts[0] })).rejects.toThrow(
    'locked',
  );
  const unlocked = jest.fn();
  keyring.onUnlock(unlocked);
  await keyring.submitPassword('secret');
  expect(unlocked).toHaveBeenCalledTimes(1);
  // Accounts come in the order of their keyrings: two of the phrase, the imported one, then the
  // device's, which was added last.
  expect(await keyring.getAccounts()).toEqual([...accounts, qr.getAccounts()[0]]);
  expect(keyring.state.keyrings.map(one => one.type)).toEqual([
    'HD Key Tree',
    'Simple Key Pair',
    'QR Hardware Wallet Device',
  ]);
  expect(Object.values(preferences.state.identities).map(one => one.name)).toEqual([
    'Account 1',
    'Account 2',
    'Account 3',
    'Account 4',
  ]);
  expect(preferences.state.selectedAddress).toBe(accounts[0]);
  expect(keyring.exportSeedPhrase('secret')).toBe(phrase);

  const locked = jest.fn();
  keyring.onLock(locked);
  await keyring.setLocked();
  expect(locked).toHaveBeenCalledTimes(1);
  expect(keyring.isUnlocked()).toBe(false);
  // exportSeedPhrase throws synchronously and needs a wrapping function here, whereas
  // exportAccount returns a promise that rejects.
  expect(() => keyring.exportSeedPhrase('secret')).toThrow('locked');
  await expect(keyring.exportAccount('secret', accounts[0])).rejects.toThrow('locked');
});

it('restores a phrase in the place of any other wallet', async () => {
  const { keyring, preferences } = setUp();
  await keyring.createNewVaultAndKeychain('old');
  await keyring.createNewVaultAndRestore('new', PHRASE);
  expect(await keyring.getAccounts()).toEqual([FIRST]);
  // Restoring reports only the new keyring's accounts, so the identity of the old wallet has to
  // disappear.
  expect(Object.keys(preferences.state.identities)).toEqual([FIRST]);
  expect(await keyring.addNewAccount()).toBe(SECOND);
  expect(preferences.state.selectedAddress).toBe(FIRST);
  // verifyPassword decrypts the stored vault, so this shows that the vault itself was replaced,
  // not just the password in memory.
  await expect(keyring.verifyPassword('old')).rejects.toThrow('Decrypt failed');
  await keyring.verifyPassword('new');
});

it('gives every bad input its error and keeps what is stored', async () => {
  const { keyring, preferences } = setUp();
  await expect(keyring.submitPassword('any')).rejects.toThrow('Cannot unlock without a previous vault.');
  await keyring.createNewVaultAndRestore('secret', PHRASE);
  await keyring.importAccountWithStrategy('privateKey', [`0x${KEY}`]);
  const before = [keyring.state, preferences.state];

  await expect(keyring.createNewVaultAndRestore('x', 'no phrase at all')).rejects.toThrow('recovery phrase');
  // Decryption fails before the open keyrings are touched, so the wallet stays unlocked for the
  // checks below.
  await expect(keyring.submitPassword('wrong')).rejects.toThrow('Decrypt failed');
  expect(() => keyring.exportSeedPhrase('wrong')).toThrow(new Error('Invalid password'));
  await expect(keyring.exportAccount('wrong', FIRST)).rejects.toThrow(new Error('Invalid password'));
  // The phrase could derive SECOND, but an account counts as held only after it has been added.
  await expect(keyring.exportAccount('secret', SECOND)).rejects.toThrow('No keyring');
  // In turn: empty, not hexadecimal, zero, a number beyond the order of the secp256k1 curve, and
  // 63 digits instead of 64.
  for (const key of ['', 'hello', '0'.repeat(64), 'f'.repeat(64), KEY.slice(1)])
    await expect(keyring.importAccountWithStrategy('privateKey', [key])).rejects.toThrow('not a private key');
  // The key was imported with the prefix 0x and is refused without it, because duplicates are
  // found by the derived address.
  await expect(keyring.importAccountWithStrategy('privateKey', [KEY])).rejects.toThrow('already');
  await expect(keyring.removeAccount(SECOND)).rejects.toThrow('No keyring');

  expect([keyring.state, preferences.state]).toEqual(before);
  expect(await keyring.exportAccount('secret', KEY_ADDRESS.toLowerCase())).toBe(KEY);
});

it('takes back a change that cannot be written', async () => {
  let isFull = false;
  const encrypt: Encryptor['encrypt'] = async (password, value) => {
    if (isFull) throw new Error('disk full');
    return encryptor.encrypt(password, value);
  };
  const { keyring } = setUp(undefined, { encrypt });
  await keyring.createNewVaultAndRestore('secret', PHRASE);
  await keyring.importAccountWithStrategy('privateKey', [KEY]);
  const accounts = await keyring.getAccounts();
  isFull = true;
  // The account is already in the keyring when encryption fails, so the controller must
  // deserialize the keyring's earlier data to undo it.
  await expect(keyring.addNewAccount()).rejects.toThrow('disk full');
  await expect(keyring.removeAccount(KEY_ADDRESS)).rejects.toThrow('disk full');
  // Here nothing needs undoing: the new vault is encrypted before the new keyring takes the old
  // one's place.
  await expect(keyring.createNewVaultAndKeychain('other')).rejects.toThrow('disk full');
  expect(await keyring.getAccounts()).toEqual(accounts);
  isFull = false;
  // SECOND shows that the failed attempt used up no account; a leftover would make this the third
  // address.
  expect(await keyring.addNewAccount()).toBe(SECOND);
});

it('adds as many accounts as were asked for at once', async () => {
  const { keyring } = setUp();
  await keyring.createNewVaultAndRestore('secret', PHRASE);
  // The controller's lock runs the changes one after another, so each call sees the accounts added
  // before it. FIRST and three different addresses give 4.
  const added = await Promise.all([
    keyring.addNewAccount(),
    keyring.addNewAccount(),
    keyring.addNewAccount(),
  ]);
  expect(new Set([FIRST, ...added]).size).toBe(4);
});

it('removes accounts but never the phrase', async () => {
  const { keyring, preferences } = setUp();
  await keyring.createNewVaultAndRestore('secret', PHRASE);
  await keyring.importAccountWithStrategy('privateKey', [KEY]);
  await keyring.removeAccount(FIRST);
  expect(await keyring.getAccounts()).toEqual([KEY_ADDRESS]);
  expect(preferences.state.selectedAddress).toBe(KEY_ADDRESS);
  await keyring.removeAccount(KEY_ADDRESS);
  // An imported keyring is dropped once it is empty, but the phrase's keyring stays with no
  // accounts.
  expect(keyring.state.keyrings).toEqual([{ type: 'HD Key Tree', accounts: [] }]);
  expect(keyring.exportSeedPhrase('secret')).toBe(PHRASE);
  expect(await keyring.addNewAccount()).toBe(FIRST);
});

it('holds an address once, by the phrase or by its imported key', async () => {
  const { keyring } = setUp();
  await keyring.createNewVaultAndRestore('secret', PHRASE);
  const known = await keyring.addNewAccount();
  const key = await keyring.exportAccount('secret', known);
  await keyring.removeAccount(known);
  await keyring.importAccountWithStrategy('privateKey', [key]);
  const next = await keyring.addNewAccount();
  // The phrase passes over the known address, as the imported keyring holds it now, and adds the
  // one after it.
  expect(await keyring.getAccounts()).toEqual([FIRST, next, known]);

  // Earlier versions could write it twice.
  const records = (await encryptor.decrypt('secret', keyring.state.vault!)) as { data: object }[];
  const [phrase, imported] = records;
  // Gives the phrase's record the indexes 0 and 1 again, so that the known address is in both
  // records.
  const accounts = [FIRST, known].map((address, index) => ({ address, index }));
  const vault = await encryptor.encrypt('secret', [
    { ...phrase, data: { ...phrase.data, accounts } },
    imported,
  ]);
  const earlier = setUp({ vault, keyrings: [] }).keyring;
  await earlier.submitPassword('secret');
  // Removal has to go through both keyrings; stopping at the first match would leave the imported
  // copy listed.
  await earlier.removeAccount(known);
  expect(await earlier.getAccounts()).toEqual([FIRST]);
});

it('keeps keyrings of a kind that it does not know', async () => {
  const { keyring } = setUp();
  await keyring.createNewVaultAndRestore('secret', PHRASE);
  const records = (await encryptor.decrypt('secret', keyring.state.vault!)) as object[];
  const vault = await encryptor.encrypt('secret', [...records, { type: 'From later', data: 7 }]);
  const later = setUp({ vault, keyrings: [] }).keyring;
  await later.submitPassword('secret');
  // Adding an account writes the vault from the keyrings in memory plus the unknown records, while
  // changing the password re-encrypts the decrypted records as they are. The foreign record must
  // survive both ways.
  await later.addNewAccount();
  await later.changePassword('secret', 'other');
  expect(await encryptor.decrypt('other', later.state.vault!)).toContainEqual({
    type: 'From later',
    data: 7,
  });
});

it('signs messages for whoever can check them', async () => {
  const { keyring } = setUp();
  await keyring.createNewVaultAndRestore('secret', PHRASE);
  const signature = (await keyring.signPersonalMessage({ data: 'hi', from: FIRST })) as `0x${string}`;
  expect(await verifyMessage({ address: FIRST, message: 'hi', signature })).toBe(true);
  const data = {
    domain: { name: 'Shop' },
    types: { EIP712Domain: [{ name: 'name', type: 'string' }], Order: [{ name: 'items', type: 'string[]' }] },
    primaryType: 'Order',
    message: { items: ['tea'] },
  } as const;
  // Covers typed data given as JSON text and a sender in lower case, which the controller matches
  // regardless of case.
  const typed = await keyring.signTypedMessage(
    { data: JSON.stringify(data), from: FIRST.toLowerCase() },
    'V4',
  );
  expect(await recoverTypedDataAddress({ ...data, signature: typed })).toBe(FIRST);
  const qr = await keyring.getOrAddQRKeyring();
  qr.pair({ xfp: '12345678', xpub: XPUB, path: "m/44'/60'/0'" });
  const device = qr.addAccount(0);
  // Both calls must give the same object, or a subscriber could watch a store that receives no
  // requests.
  expect(await keyring.getQRKeyringState()).toBe(await keyring.getQRKeyringState());
  await expect(keyring.exportAccount('secret', device)).rejects.toThrow('hardware');
});
