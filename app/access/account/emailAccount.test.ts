import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { ServiceApi } from 'app/service/ServiceApi';
import { persistor } from 'app/store/store';
import { logIn, register } from './emailAccount';

const PHRASE = `${'test '.repeat(11)}junk`;
const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const entries = { email: 'a@example.org', password: 'password' };

const keyring = () => Engine.context.KeyringController;
const agree = async () => true;
const quiet = () => {};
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
  const registration = { ...entries, confirmation: 'password', code: '1', invitation: '' };
  expect(await register(registration, ask, quiet)).toBeUndefined();
  expect(await keyring().getAccounts()).toEqual(meanwhile);

  // Nor is the account's wallet lost.
  expect(await logIn(entries, agree, quiet)).toBe('backup');
});

test('no wallet is made with a password that the log-in screen would refuse', async () => {
  accountHas('');
  const bind = jest.spyOn(ServiceApi, 'bindAddress');
  await expect(logIn({ ...entries, password: 'short' }, agree, quiet)).rejects.toThrow('password length');
  expect(bind).not.toHaveBeenCalled();
});

test.each([
  ['its own', ADDRESS.toLowerCase(), [ADDRESS]],
  ['another', `0x${'12'.repeat(20)}`, []],
])('the account that a log-out removed comes back for its owner only: %s', async (_, bound, back) => {
  const second = await keyring().addNewAccount();
  await keyring().removeAccount(ADDRESS);
  await keyring().setLocked();
  accountHas(bound);
  expect(await logIn(entries, agree, quiet)).toBe('home');
  expect(await keyring().getAccounts()).toEqual([...back, second]);
  expect(Engine.context.PreferencesController.state.selectedAddress).toBe(back[0] ?? second);
});
