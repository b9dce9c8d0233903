/** What must happen before the phone gives a password back. */
export const ACCESS_CONTROL = {
  BIOMETRY_CURRENT_SET: 'BiometryCurrentSet',
  DEVICE_PASSCODE: 'DevicePasscode',
} as const;

/** When an entry can be read at all. */
export const ACCESSIBLE = {
  WHEN_UNLOCKED_THIS_DEVICE_ONLY: 'AccessibleWhenUnlockedThisDeviceOnly',
} as const;

export const AUTHENTICATION_TYPE = {
  DEVICE_PASSCODE_OR_BIOMETRICS: 'AuthenticationWithBiometricsDevicePasscode',
  BIOMETRICS: 'AuthenticationWithBiometrics',
} as const;

export const SECURITY_LEVEL = {
  SECURE_SOFTWARE: 'SECURE_SOFTWARE',
  SECURE_HARDWARE: 'SECURE_HARDWARE',
  ANY: 'ANY',
} as const;

/** The phone has no screen lock that could protect a password. */
export class PasscodeNotSetError extends Error {
  constructor() {
    super('Passcode not set.');
  }
}

type ValueOf<T> = T[keyof T];
export type AccessControl = ValueOf<typeof ACCESS_CONTROL>;
type Accessible = ValueOf<typeof ACCESSIBLE>;
export type SecurityLevel = ValueOf<typeof SECURITY_LEVEL>;
export type BiometryType = 'Fingerprint' | 'Face' | 'Iris';

export interface KeychainOptions {
  /** Each service keeps one password. */
  service: string;
  username?: string;
  accessible?: Accessible;
  /** Without it the password is given back without a prompt. */
  accessControl?: AccessControl;
  authenticationPrompt?: { title?: string; subtitle?: string; description?: string; cancel?: string };
}

export interface KeychainEntry {
  service: string;
  username: string;
  password: string;
}
