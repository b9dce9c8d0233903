import { Engine } from 'app/engine/Engine';
import { ServiceApi } from 'app/service/ServiceApi';
import { rootStorage } from 'app/store/rootStorage';
import { flush, persistor } from 'app/store/store';
import { changePassword, PasswordRefused } from './changePassword';

const opens = (password: string) =>
  Engine.context.KeyringController.verifyPassword(password).then(
    () => true,
    () => false,
  );

beforeEach(async () => {
  await persistor.start();
  await Engine.context.KeyringController.createNewVaultAndKeychain('old password');
  await flush();
});
afterEach(() => jest.restoreAllMocks());

test('the back end hears of nothing unless the vault opens, and its refusal changes nothing', async () => {
  const update = jest.spyOn(ServiceApi, 'updatePwd').mockResolvedValue({ success: false, message: 'No' });
  await expect(changePassword('wrong password', 'new password')).rejects.toThrow('Decrypt failed');
  expect(update).not.toHaveBeenCalled();
  await expect(changePassword('old password', 'new password')).rejects.toEqual(new PasswordRefused('No'));
  expect(await opens('old password')).toBe(true);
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
