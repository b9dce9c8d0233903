import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { readLoginData } from 'app/service/accountSession';
import { ServiceApi } from 'app/service/ServiceApi';
import { setLockTime } from 'app/store/slices/settings';
import { passwordUnset } from 'app/store/slices/user';
import { persistor, store } from 'app/store/store';
import { fileStore, keyValueStore } from 'platform/storage';
import { unlock } from '../login/openWallet';
import { logIn, register, type User } from './emailAccount';
import { prepareWallet } from './preparedWallets';

const PHRASE = `${'test '.repeat(11)}junk`;
const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const entries = { email: 'a@example.org', password: 'password' };

const keyring = () => Engine.context.KeyringController;
const user = (answers: Partial<User> = {}): User => ({
  mayReplaceWallet: async () => true,
  askWalletPassword: async () => null,
  progress: () => {},
  hasLeft: () => false,
  ...answers,
});
const registration = { ...entries, confirmation: 'password', code: '1', invitation: '' };
const accountHas = (address: string) =>
  jest.spyOn(ServiceApi, 'userLogin').mockResolvedValue({ status: 0, data: { address } });

beforeEach(async () => {
  await Promise.all([persistor.start(), setLocale('en')]);
  await keyring().createNewVaultAndRestore('password', PHRASE);
});
afterEach(() => jest.restoreAllMocks());

test('a wallet that came while the back end took its time is not replaced unasked', async () => {
  let meanwhile: string[] = [];
  jest.spyOn(ServiceApi, 'userRegister').mockImplementation(async ({ address }) => {
    await keyring().createNewVaultAndKeychain('other password');
    meanwhile = await keyring().getAccounts();
    accountHas(address);
    return { status: 0 };
  });
  const ask = jest.fn().mockResolvedValueOnce(true).mockResolvedValue(false);
  expect(await register(registration, user({ mayReplaceWallet: ask }))).toBeUndefined();
  expect(await keyring().getAccounts()).toEqual(meanwhile);

  // Nor is the account's wallet lost.
  expect(await logIn(entries, user())).toEqual({ at: 'backup' });
});

test.each([
  [{ status: 1, message: 'Wrong password' }, /password is correct,Wrong password$/],
  [{ status: 1 }, /password is correct$/],
  [{ status: 503, message: 'Bad gateway' }, /cannot be reached/],
  [{}, /cannot be reached/],
])('a log-in answered with %j blames the password only after a refusal', async (reply, message) => {
  jest.spyOn(ServiceApi, 'userLogin').mockResolvedValue(reply);
  await expect(logIn(entries, user())).rejects.toThrow(message);
});

test.each([{ status: 0 }, { status: 0, data: {} }])(
  'a log-in answered with %j is not taken for an account without a wallet',
  async reply => {
    jest.spyOn(ServiceApi, 'userLogin').mockResolvedValue(reply);
    const bind = jest.spyOn(ServiceApi, 'bindAddress');
    await expect(logIn(entries, user())).rejects.toThrow('responded with an error');
    expect(bind).not.toHaveBeenCalled();
  },
);

test('signing in to an account of another wallet leaves the open one its pending payments', async () => {
  const pending = { id: '1', status: 'submitted', transaction: { from: ADDRESS }, time: 1 } as const;
  Engine.context.TransactionController.update({ transactions: [pending] });
  accountHas(`0x${'12'.repeat(20)}`);
  expect(await logIn(entries, user())).toEqual({ at: 'home' });
  expect(Engine.context.TransactionController.state.transactions).toEqual([pending]);
});

test('no wallet is made with a password that the log-in screen would refuse', async () => {
  accountHas('');
  const bind = jest.spyOn(ServiceApi, 'bindAddress');
  await expect(logIn({ ...entries, password: 'short' }, user())).rejects.toThrow('password length');
  expect(bind).not.toHaveBeenCalled();
});

test.each([
  ['its own', ADDRESS.toLowerCase(), [ADDRESS]],
  ['another', `0x${'12'.repeat(20)}`, []],
])(
  'the account that the log-out of an earlier version removed comes back for its owner only: %s',
  async (_, bound, back) => {
    const second = await keyring().addNewAccount();
    await keyring().removeAccount(ADDRESS);
    await keyring().setLocked();
    accountHas(bound);
    expect(await logIn(entries, user())).toEqual({ at: 'home' });
    expect(await keyring().getAccounts()).toEqual([...back, second]);
    expect(Engine.context.PreferencesController.state.selectedAddress).toBe(back[0] ?? second);
  },
);

test.each([
  ['an address of their own', `0x${'12'.repeat(20)}`, 'password', 'import'],
  ["the owner's address, and no password of the wallet", ADDRESS, null, 'import'],
  ["the owner's address, and a guess", ADDRESS, 'a good guess', 'The password was not correct'],
])("a stranger's log-in on a locked phone is not kept: %s", async (_, bound, answer, outcome) => {
  await keyring().setLocked();
  accountHas(bound);
  const stranger = user({ askWalletPassword: async () => answer });
  const result = await logIn({ ...entries, password: 'their password' }, stranger).then(
    arrival => arrival?.at,
    (error: Error) => error.message,
  );
  expect(result).toContain(outcome);
  expect(keyring().isUnlocked()).toBe(false);
  await unlock('password');
  expect(await readLoginData()).toBeUndefined();
});

test('an answer that comes after the user has left changes nothing, and loses no wallet', async () => {
  let hasLeft = false;
  jest.spyOn(ServiceApi, 'userRegister').mockImplementation(async ({ address }) => {
    hasLeft = true;
    accountHas(address);
    return { status: 0 };
  });
  const impatient = user({ hasLeft: () => hasLeft });
  expect(await register(registration, impatient)).toBeUndefined();
  expect(await logIn(entries, impatient)).toBeUndefined();
  expect([await keyring().getAccounts(), await readLoginData()]).toEqual([[ADDRESS], undefined]);
  expect(await logIn(entries, user())).toEqual({ at: 'backup' });
});

test('a wallet that an earlier version prepared is found', async () => {
  const { address } = await prepareWallet(entries.email, entries.password);
  await keyValueStore.setItem('prepared_wallets', (await fileStore.getItem('prepared_wallets'))!);
  await fileStore.removeItem('prepared_wallets');
  accountHas(address);
  await logIn(entries, user());
  expect(await keyring().getAccounts()).toEqual([address]);
  expect(await keyValueStore.getItem('prepared_wallets')).toBeNull();
});

test('a vault that an earlier version saved without its marks locks by itself again', async () => {
  store.dispatch(passwordUnset());
  store.dispatch(setLockTime(-1));
  await unlock('password');
  expect(store.getState()).toMatchObject({ user: { passwordSet: true }, settings: { lockTime: 30_000 } });
});
