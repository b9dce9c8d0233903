import { StorageKeys } from 'app/StorageKeys';
import { keyValueStore } from 'platform/storage';
import * as appState from 'platform/testing/appState';
import { phone } from 'platform/testing/phone';

type Keychain = typeof import('./PasswordKeychain').PasswordKeychain;

/** One run of the app, on the same phone as the others. */
function start(code?: string): Keychain {
  let keychain!: Keychain;
  jest.doMock('platform/testing/phone', () => ({ phone }));
  jest.doMock('platform/appState', () => appState);
  jest.isolateModules(() => {
    keychain = require('./PasswordKeychain').PasswordKeychain;
  });
  if (code) keychain.init(code);
  return keychain;
}

const flags = async () => {
  const { BIOMETRY_CHOICE, BIOMETRY_CHOICE_DISABLED, PASSCODE_CHOICE, PASSCODE_DISABLED } = StorageKeys;
  const names = { BIOMETRY_CHOICE, BIOMETRY_CHOICE_DISABLED, PASSCODE_CHOICE, PASSCODE_DISABLED };
  const set: string[] = [];
  for (const [name, key] of Object.entries(names))
    if ((await keyValueStore.getItem(key)) === 'true') set.push(name);
  return set;
};

test.each([
  ['BIOMETRICS', 'BiometryCurrentSet', ['BIOMETRY_CHOICE', 'PASSCODE_DISABLED']],
  ['PASSCODE', 'DevicePasscode', ['BIOMETRY_CHOICE_DISABLED', 'PASSCODE_CHOICE']],
  ['REMEMBER_ME', undefined, ['BIOMETRY_CHOICE_DISABLED', 'PASSCODE_DISABLED']],
] as const)('%s keeps the password behind %s', async (type, accessControl, expectedFlags) => {
  for (const key of Object.values(StorageKeys)) await keyValueStore.setItem(key, 'true');
  const keychain = start('code');
  await keychain.setGenericPassword('correct horse', type);
  const entry = phone.keychain.get('com.vexel')!;
  expect(entry.username).toBe('vexel-user');
  expect(entry.options).toMatchObject({ accessible: 'AccessibleWhenUnlockedThisDeviceOnly' });
  expect((entry.options as { accessControl?: string }).accessControl).toBe(accessControl);
  expect(entry.password).not.toContain('correct horse');
  expect(await flags()).toEqual(expectedFlags);
  expect((await keychain.getGenericPassword())?.password).toBe('correct horse');

  // Without a type nothing stays.
  await keychain.setGenericPassword('correct horse');
  expect(await keychain.getGenericPassword()).toBeNull();
  expect(await flags()).not.toContain('BIOMETRY_CHOICE');
  expect(await flags()).not.toContain('PASSCODE_CHOICE');
});

test('only the launch code of its run opens the password, and the first one counts', async () => {
  expect(await start().getGenericPassword()).toBeNull();
  const keychain = start('first');
  keychain.init('second');
  await keychain.setGenericPassword('correct horse', 'REMEMBER_ME');
  const other = start('second');
  const read = other.getGenericPassword();
  expect(other.isAuthenticating).toBe(true);
  await expect(read).rejects.toThrow('Decrypt failed');
  expect(other.isAuthenticating).toBe(false);
  expect((await start('first').getGenericPassword())?.password).toBe('correct horse');
});

test('a password that was to go is not given out, even if the phone fails to remove it', async () => {
  const keychain = start('code');
  await keychain.setGenericPassword('correct horse', 'REMEMBER_ME');
  const remove = jest.spyOn(phone.keychain, 'delete').mockImplementation(() => {
    throw new Error('Keychain is busy');
  });
  expect(await keychain.resetGenericPassword()).toBe(false);
  remove.mockRestore();
  expect(phone.keychain.size).toBe(1);
  expect(await keychain.getGenericPassword()).toBeNull();
  await keychain.setGenericPassword('other horse', 'REMEMBER_ME');
  expect((await keychain.getGenericPassword())?.password).toBe('other horse');
});

test('while the phone asks for a finger to store a password, the app knows it', async () => {
  const keychain = start('code');
  phone.givesFinger = false;
  const storing = keychain.setGenericPassword('correct horse', 'BIOMETRICS');
  expect(keychain.isAuthenticating).toBe(true);
  await expect(storing).rejects.toThrow('Cancel');
  expect(keychain.isAuthenticating).toBe(false);
});

test('in the background no finger is asked for, so that the automatic lock can come', async () => {
  const keychain = start('code');
  await keychain.setGenericPassword('correct horse', 'BIOMETRICS');
  await appState.setAppState('background');
  const reading = keychain.getGenericPassword();
  expect(keychain.isAuthenticating).toBe(false);
  await expect(keychain.setGenericPassword('other horse', 'BIOMETRICS')).rejects.toThrow('background');
  await appState.setAppState('active');
  expect((await reading)?.password).toBe('correct horse');
});

test('a phone without a screen lock refuses, and no choice is noted', async () => {
  Object.assign(phone, { passcode: false, biometry: null });
  await expect(start('code').setGenericPassword('correct horse', 'BIOMETRICS')).rejects.toThrow(
    new Error('Passcode not set.'),
  );
  expect(phone.keychain.size).toBe(0);
  expect(await flags()).toEqual([]);
});
