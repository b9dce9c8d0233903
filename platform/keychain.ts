import * as Keychain from 'react-native-keychain';
import { appState } from './appState';
import {
  ACCESS_CONTROL,
  type BiometryType,
  type KeychainEntry,
  type KeychainOptions,
  PasscodeNotSetError,
  type SecurityLevel,
} from './keychainTypes';

export * from './keychainTypes';

const explained = (error: unknown) =>
  (error as { code?: string } | null)?.code === Keychain.ERROR_CODE.PASSCODE_NOT_SET
    ? new PasscodeNotSetError()
    : error;

/** The package would keep the password unprotected where the phone lacks the protection that was asked for. */
async function checkProtection({ accessControl }: KeychainOptions) {
  if (!accessControl) return;
  const isBiometric = accessControl === ACCESS_CONTROL.BIOMETRY_CURRENT_SET;
  // A phone with a fingerprint has a passcode too, though the package knows of none up to Android 10.
  if (isBiometric && (await supportedBiometry())) return;
  if (!(await Keychain.isPasscodeAuthAvailable())) throw new PasscodeNotSetError();
  if (isBiometric) {
    throw Object.assign(new Error('No biometry is set up on this phone.'), {
      code: Keychain.ERROR_CODE.BIOMETRIC_NOT_ENROLLED,
    });
  }
}

/** Keeps one password for a service, in place of the one before. */
export async function setPassword(password: string, options: KeychainOptions): Promise<void> {
  await checkProtection(options);
  // The prompt would neither show nor answer, and the package would wait for it for ever.
  if (options.accessControl && appState() !== 'active') throw new Error('The app is in the background.');
  try {
    const username = options.username ?? options.service;
    const kept = await Keychain.setGenericPassword(username, password, options as Keychain.SetOptions);
    if (!kept) throw new Error('The phone did not keep the password.');
  } catch (error) {
    throw explained(error);
  }
}

/** May show the phone's prompt. Rejects when the user turns it away. */
export async function getPassword(options: KeychainOptions): Promise<KeychainEntry | null> {
  try {
    const entry = await Keychain.getGenericPassword(options as Keychain.GetOptions);
    return entry ? { service: entry.service, username: entry.username, password: entry.password } : null;
  } catch (error) {
    throw explained(error);
  }
}

export const resetPassword = ({ service }: Pick<KeychainOptions, 'service'>): Promise<boolean> =>
  Keychain.resetGenericPassword({ service });

/** The kind of biometry that this phone can ask for now, or null. */
export const supportedBiometry = async () =>
  (await Keychain.getSupportedBiometryType()) as BiometryType | null;

export const securityLevel = async () => (await Keychain.getSecurityLevel()) as SecurityLevel | null;
