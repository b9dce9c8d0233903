import { ACCESS_CONTROL, getPassword, resetPassword, setPassword } from './keychain';
import { seal, unseal } from './sealing';
import { phone } from './testing/phone';

const service = 'test';

test('keeps one password for a service', async () => {
  expect(await getPassword({ service })).toBeNull();
  await setPassword('one', { service, username: 'me' });
  await setPassword('two', { service, username: 'me' });
  expect(await getPassword({ service })).toEqual({ service, username: 'me', password: 'two' });
  await resetPassword({ service });
  expect(await getPassword({ service })).toBeNull();
});

test.each([
  ['DEVICE_PASSCODE', { passcode: false }, 'Passcode not set.'],
  ['BIOMETRY_CURRENT_SET', { passcode: false, biometry: null }, 'Passcode not set.'],
  ['BIOMETRY_CURRENT_SET', { biometry: null }, 'No biometry is set up on this phone.'],
] as const)('never keeps a password without the %s that it was to have', async (control, lack, message) => {
  Object.assign(phone, lack);
  const kept = setPassword('secret', { service, accessControl: ACCESS_CONTROL[control] });
  await expect(kept).rejects.toThrow(message);
  expect(phone.keychain.size).toBe(0);
});

test('keeps a password behind a fingerprint up to Android 10, where the package denies every passcode', async () => {
  phone.passcode = false;
  await setPassword('secret', { service, accessControl: ACCESS_CONTROL.BIOMETRY_CURRENT_SET });
  expect(await getPassword({ service })).toMatchObject({ password: 'secret' });
});

test('sealed texts open on this phone only', async () => {
  const sealed = await seal('sessions', 'a secret ☃');
  expect(sealed).not.toBe(await seal('sessions', 'a secret ☃'));
  expect(await unseal('sessions', sealed)).toBe('a secret ☃');
  await expect(unseal('others', sealed)).rejects.toThrow();
  await expect(unseal('sessions', `${sealed.slice(0, -2)}00`)).rejects.toThrow();
});
