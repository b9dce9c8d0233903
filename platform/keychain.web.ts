import {
  type BiometryType,
  type KeychainEntry,
  type KeychainOptions,
  PasscodeNotSetError,
  type SecurityLevel,
} from './keychainTypes';

export * from './keychainTypes';

/** A browser has no keychain: passwords live in memory, until the page is left. */
const entries = new Map<string, KeychainEntry>();

export async function setPassword(password: string, options: KeychainOptions): Promise<void> {
  if (options.accessControl) throw new PasscodeNotSetError();
  const { service, username = service } = options;
  entries.set(service, { service, username, password });
}

export const getPassword = async ({ service }: KeychainOptions): Promise<KeychainEntry | null> =>
  entries.get(service) ?? null;

export async function resetPassword({ service }: Pick<KeychainOptions, 'service'>): Promise<boolean> {
  entries.delete(service);
  return true;
}

export const supportedBiometry = async (): Promise<BiometryType | null> => null;

export const securityLevel = async (): Promise<SecurityLevel | null> => null;
