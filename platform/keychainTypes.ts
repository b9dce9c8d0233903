/** What must happen before the phone gives a password back. */
export const ACCESS_CONTROL = {
  BIOMETRY_ANY: 'BiometryAny',
  BIOMETRY_CURRENT_SET: 'BiometryCurrentSet',
  DEVICE_PASSCODE: 'DevicePasscode',
  BIOMETRY_ANY_OR_DEVICE_PASSCODE: 'BiometryAnyOrDevicePasscode',
  BIOMETRY_CURRENT_SET_OR_DEVICE_PASSCODE: 'BiometryCurrentSetOrDevicePasscode',
} as const;

/** When an entry can be read at all. */
export const ACCESSIBLE = {
  WHEN_UNLOCKED: 'AccessibleWhenUnlocked',
  AFTER_FIRST_UNLOCK: 'AccessibleAfterFirstUnlock',
  ALWAYS: 'AccessibleAlways',
  WHEN_PASSCODE_SET_THIS_DEVICE_ONLY: 'AccessibleWhenPasscodeSetThisDeviceOnly',
  WHEN_UNLOCKED_THIS_DEVICE_ONLY: 'AccessibleWhenUnlockedThisDeviceOnly',
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 'AccessibleAfterFirstUnlockThisDeviceOnly',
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

export const BIOMETRY_TYPE = {
  FINGERPRINT: 'Fingerprint',
  FACE: 'Face',
  IRIS: 'Iris',
} as const;

type ValueOf<T> = T[keyof T];
export type AccessControl = ValueOf<typeof ACCESS_CONTROL>;
export type Accessible = ValueOf<typeof ACCESSIBLE>;
export type SecurityLevel = ValueOf<typeof SECURITY_LEVEL>;
export type BiometryType = ValueOf<typeof BIOMETRY_TYPE>;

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
