import { Engine } from 'app/engine/Engine';
import { StorageKeys } from 'app/StorageKeys';
import { passwordSet } from 'app/store/slices/user';
import { persistor, store } from 'app/store/store';
import { confirm } from 'platform/alert';
import { keyValueStore } from 'platform/storage';
import { phone } from 'platform/testing/phone';
import { PasswordKeychain } from '../PasswordKeychain';
import { importSyncedWallet, type ExtensionWallet } from './importSyncedWallet';

jest.mock('platform/alert');

const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const wallet = {
  udata: { pwd: 'desk password', seed: `${'test '.repeat(11)}junk` },
  accounts: { hd: [ADDRESS], simpleKeyPair: [] },
  preferences: { identities: {}, selectedAddress: ADDRESS },
  network: { provider: { type: 'mainnet' } },
  tokens: { allTokens: {}, allIgnoredTokens: {} },
  transactions: [],
} satisfies ExtensionWallet;

const kept = async () => (await PasswordKeychain.getGenericPassword())?.password;
const open = (password: string) => Engine.context.KeyringController.verifyPassword(password);

beforeEach(async () => {
  await persistor.start();
  PasswordKeychain.init('code');
  jest.mocked(confirm).mockReset();
  jest.spyOn(Engine.context.NetworkController, 'setProviderType').mockImplementation();
});

test.each([
  { yes: true, passcode: true, keeps: 'desk password', disabled: null },
  { yes: false, passcode: true, keeps: undefined, disabled: 'true' },
  { yes: true, passcode: false, keeps: undefined, disabled: null },
])('the finger is asked for: %j', async ({ yes, passcode, keeps, disabled }) => {
  Object.assign(phone, passcode ? {} : { passcode, biometry: null });
  jest.mocked(confirm).mockResolvedValue(yes);
  await importSyncedWallet(wallet);
  await open('desk password');
  expect(await kept()).toBe(keeps);
  expect(await keyValueStore.getItem(StorageKeys.BIOMETRY_CHOICE_DISABLED)).toBe(disabled);
});

test('a password that the phone keeps stays the password, and nothing is asked', async () => {
  store.dispatch(passwordSet());
  await PasswordKeychain.setGenericPassword('phone password', 'REMEMBER_ME');
  await importSyncedWallet(wallet);
  await open('phone password');
  expect(confirm).not.toHaveBeenCalled();
});
