import { Engine } from 'app/engine/Engine';
import { VaultEncryptor } from 'app/engine/VaultEncryptor';
import { StorageKeys } from 'app/StorageKeys';
import { rootStorage } from 'app/store/rootStorage';
import { setLockTime } from 'app/store/slices/settings';
import { persistor, store } from 'app/store/store';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { keyValueStore } from 'platform/storage';
import { replaceWallet, restoreWallet } from './replaceWallet';
import { getSeedPhrase, recreateVault, recreateVaultWithSamePassword } from './vault';

const PHRASE = `${'test '.repeat(11)}junk`;
const KEY = '4646464646464646464646464646464646464646464646464646464646464646';
const OTHER_KEY = '4747474747474747474747474747474747474747474747474747474747474747';
const XPUB =
  'xpub6BosfCnifzxcFwrSzQiqu2DBVTshkCXacvNsWGYJVVhhawA7d4R5WSWGFNbi8Aw6ZRc1brxMyWMzG3DSSSSoekkudhUd9yLb6qx39T9nMdj';

const keyrings = () => Engine.context.KeyringController.state.keyrings;
const preferences = () => Engine.context.PreferencesController.state;
const savedVault = () => store.getState().engine.backgroundState.KeyringController.vault;

/** Three accounts of the phrase, two imported keys, and one account of a QR hardware wallet. */
async function makeFullWallet(password: string) {
  const { KeyringController, PreferencesController } = Engine.context;
  await KeyringController.createNewVaultAndRestore(password, PHRASE);
  await KeyringController.addNewAccount();
  await KeyringController.addNewAccount();
  await KeyringController.importAccountWithStrategy('privateKey', [KEY]);
  await KeyringController.importAccountWithStrategy('privateKey', [OTHER_KEY]);
  const qr = await KeyringController.getOrAddQRKeyring();
  qr.pair({ xfp: '12345678', xpub: XPUB, path: "m/44'/60'/0'" });
  qr.addAccount(0);
  await KeyringController.restoreQRKeyring(await qr.serialize());
  const [, second] = await KeyringController.getAccounts();
  PreferencesController.setAccountLabel(second, 'Savings');
  PreferencesController.setSelectedAddress(second);
  return second;
}

beforeAll(() => persistor.start());

test('a new password keeps every kind of account, their names and the selected one', async () => {
  const { KeyringController } = Engine.context;
  const second = await makeFullWallet('old password');
  const before = { keyrings: keyrings(), identities: preferences().identities };
  expect(before.keyrings.flatMap(one => one.accounts)).toHaveLength(6);

  await recreateVault('old password', 'new password', second);
  await KeyringController.setLocked();
  await expect(KeyringController.submitPassword('old password')).rejects.toThrow();
  await KeyringController.submitPassword('new password');
  expect({ keyrings: keyrings(), identities: preferences().identities }).toEqual(before);
  expect(preferences().identities[second].name).toBe('Savings');
  expect(preferences().selectedAddress).toBe(second);
  const imported = before.keyrings[1].accounts[0];
  expect(await KeyringController.exportAccount('new password', imported)).toBe(KEY);

  await recreateVaultWithSamePassword('new password', imported);
  expect(preferences().selectedAddress).toBe(before.keyrings[0].accounts[0]);
});

test('a failure leaves the old vault', async () => {
  const second = await makeFullWallet('old password');
  const before = savedVault();
  await expect(recreateVault('wrong password', 'new password', second)).rejects.toThrow('Decrypt failed');
  expect(savedVault()).toBe(before);

  const encrypt = jest
    .spyOn(VaultEncryptor.prototype, 'encrypt')
    .mockRejectedValueOnce(new Error('No memory'));
  await expect(recreateVault('old password', 'new password', second)).rejects.toThrow('No memory');
  encrypt.mockRestore();
  expect(savedVault()).toBe(before);

  const write = jest.spyOn(rootStorage, 'setItem').mockRejectedValueOnce(new Error('Disk full'));
  await expect(recreateVault('old password', 'new password', second)).rejects.toThrow('Disk full');
  write.mockRestore();
  const { KeyringController } = Engine.context;
  await KeyringController.setLocked();
  await KeyringController.submitPassword('old password');
  expect(keyrings().flatMap(one => one.accounts)).toHaveLength(6);
});

test.each([
  { wallet: 'open', staysOpen: true },
  { wallet: 'locked before', staysOpen: false },
  { wallet: 'locked meanwhile', staysOpen: false },
])('a new wallet that is turned away gives way to the old one, $wallet', async ({ wallet, staysOpen }) => {
  const { KeyringController } = Engine.context;
  await makeFullWallet('old password');
  if (wallet === 'locked before') await KeyringController.setLocked();
  const before = { keyrings: keyrings(), preferences: preferences() };
  const failing = async () => {
    if (wallet === 'locked meanwhile') await KeyringController.setLocked();
    await KeyringController.createNewVaultAndKeychain('new password');
    throw new Error('Turned away');
  };
  await expect(replaceWallet(failing, { phraseBackedUp: false })).rejects.toThrow('Turned away');
  expect(KeyringController.isUnlocked()).toBe(staysOpen);
  expect({ keyrings: keyrings(), preferences: preferences() }).toEqual(before);

  if (!staysOpen) await KeyringController.submitPassword('old password');
  // This writes the vault anew from the keys in memory, so they have to be the old ones.
  await KeyringController.addNewAccount();
  expect(await getSeedPhrase('old password')).toBe(PHRASE);
  expect(await KeyringController.getAccounts()).toHaveLength(7);
});

test('a wrong password is known wherever it is asked for', async () => {
  const { KeyringController } = Engine.context;
  await KeyringController.createNewVaultAndRestore('password', PHRASE);
  const [address] = await KeyringController.getAccounts();
  const failures = [
    () => getSeedPhrase('wrong'),
    () => KeyringController.exportAccount('wrong', address),
    () => KeyringController.submitPassword('wrong'),
  ];
  for (const fail of failures) await expect(fail()).rejects.toThrow(WrongPasswordError);

  await KeyringController.setLocked();
  await expect(getSeedPhrase('wrong')).rejects.toThrow(WrongPasswordError);
  expect(await getSeedPhrase('password')).toBe(PHRASE);
  expect(KeyringController.isUnlocked()).toBe(false);
});

test('once a wallet exists, the app starts at the log-in and locks by itself', async () => {
  await keyValueStore.setItem(StorageKeys.SEED_PHRASE_HINTS, '{"manualBackup":"old"}');
  await restoreWallet('password', PHRASE, { phraseBackedUp: false });
  expect(await keyValueStore.getItem(StorageKeys.EXISTING_USER)).toBe('true');
  expect(await keyValueStore.getItem(StorageKeys.SEED_PHRASE_HINTS)).toBeNull();
  const { settings, user } = store.getState();
  expect(settings.lockTime).toBe(30_000);
  expect(user).toMatchObject({ passwordSet: true, userLoggedIn: true, backUpSeedphraseVisible: true });
});

test('a new wallet that cannot be saved leaves the old one with its lock time and its need of a backup', async () => {
  await restoreWallet('old password', PHRASE, { phraseBackedUp: false });
  store.dispatch(setLockTime(5000));
  const before = savedVault();
  const write = jest.spyOn(rootStorage, 'setItem').mockRejectedValue(new Error('Disk full'));
  await expect(restoreWallet('new password', PHRASE, { phraseBackedUp: true })).rejects.toThrow('Disk full');
  write.mockRestore();
  expect(savedVault()).toBe(before);
  expect(store.getState()).toMatchObject({
    user: { seedphraseBackedUp: false },
    settings: { lockTime: 5000 },
  });
});
