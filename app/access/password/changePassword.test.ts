import { Engine } from 'app/engine/Engine';
import { ServiceApi } from 'app/service/ServiceApi';
import { rootStorage } from 'app/store/rootStorage';
import { flush, persistor } from 'app/store/store';
import { keyValueStore } from 'platform/storage';
import { unlock } from '../login/openWallet';
import { changePassword, PasswordRefused, settlePasswordChange } from './changePassword';

const opens = (password: string) =>
  Engine.context.KeyringController.verifyPassword(password).then(
    () => true,
    () => false,
  );

const signIn = () =>
  keyValueStore.setItem('login_data', JSON.stringify({ data: { email: 'a@example.org' } }));

beforeEach(async () => {
  await Promise.all([persistor.start(), signIn()]);
  await Engine.context.KeyringController.createNewVaultAndKeychain('old password');
  await flush();
});
afterEach(() => jest.restoreAllMocks());

test('the back end hears of nothing unless the vault opens, and its refusal changes nothing', async () => {
  const update = jest.spyOn(ServiceApi, 'updatePwd').mockResolvedValue({ success: false, message: 'No' });
  jest
    .spyOn(ServiceApi, 'userLogin')
    .mockImplementation(async ({ passwd }) => ({ status: passwd === 'old password' ? 0 : 1 }));
  await expect(changePassword('wrong password', 'new password')).rejects.toThrow('Decrypt failed');
  expect(update).not.toHaveBeenCalled();
  await expect(changePassword('old password', 'new password')).rejects.toEqual(new PasswordRefused('No'));
  expect(await opens('old password')).toBe(true);
  await expect(unlock('new password')).rejects.toThrow('Decrypt failed');
});

test('without an account, the back end hears of no password', async () => {
  await keyValueStore.removeItem('login_data');
  const update = jest.spyOn(ServiceApi, 'updatePwd');
  await changePassword('old password', 'new password');
  expect([await opens('old password'), await opens('new password')]).toEqual([false, true]);
  expect(update).not.toHaveBeenCalled();
});

test('when the phone cannot keep the new vault, the account gets its old password back', async () => {
  let atBackend = 'old password';
  jest.spyOn(ServiceApi, 'updatePwd').mockImplementation(async (_, old, next) => {
    const success = old === atBackend;
    if (success) atBackend = next;
    return { success };
  });
  jest.spyOn(rootStorage, 'setItem').mockRejectedValue(new Error('Disk full'));
  await expect(changePassword('old password', 'new password')).rejects.toThrow('Disk full');
  expect([atBackend, await opens('old password')]).toEqual(['old password', true]);
});

test.each([
  ['is settled when it answers again', 'old password', 'old password'],
  ['stays if the account could never sign in with the old one', 'old & password', 'new password'],
])('a change that the back end took just before it went silent %s', async (_, old, settled) => {
  await Engine.context.KeyringController.createNewVaultAndKeychain(old);
  const silence = Object.assign(new Error('No connection'), { status: '406' as const });
  const backend = { password: old, answers: 'no more after a change' };
  jest.spyOn(ServiceApi, 'userLogin').mockResolvedValue(silence);
  jest.spyOn(ServiceApi, 'updatePwd').mockImplementation(async (_address, from, to) => {
    if (backend.answers === 'no') return silence;
    if (from === backend.password) backend.password = to;
    if (backend.answers === 'yes') return { success: backend.password === to };
    backend.answers = 'no';
    return silence;
  });
  await expect(changePassword(old, 'new password')).rejects.toEqual(new PasswordRefused(''));
  // Another try must not make the phone forget which password the account may have.
  backend.answers = 'no';
  await expect(changePassword(old, 'third password')).rejects.toThrow(PasswordRefused);
  expect(backend.password).toBe('new password');

  backend.answers = 'yes';
  await settlePasswordChange(old);
  expect([backend.password, await opens(old)]).toEqual([settled, true]);
});
