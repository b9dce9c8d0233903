import { Analytics } from 'app/analytics/Analytics';
import { AuthenticationType } from 'app/analytics/analyticsEvents';
import { track } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import { VaultEncryptor } from 'app/engine/VaultEncryptor';
import { strings } from 'app/i18n/strings';
import { StorageKeys } from 'app/StorageKeys';
import { appState } from 'platform/appState';
import { untilReturn } from 'platform/inFront';
import * as keychain from 'platform/keychain';
import { keyValueStore } from 'platform/storage';

const SERVICE = 'com.vexel';
const USERNAME = 'vexel-user';

const { BIOMETRY_CHOICE, BIOMETRY_CHOICE_DISABLED, PASSCODE_CHOICE, PASSCODE_DISABLED, TRUE } = StorageKeys;

/** What the phone asks for before it gives the password back. */
const TYPES = { BIOMETRICS: 'BIOMETRICS', PASSCODE: 'PASSCODE', REMEMBER_ME: 'REMEMBER_ME' } as const;
export type KeychainType = keyof typeof TYPES;

interface Protection {
  accessControl?: keychain.AccessControl;
  userProperty: AuthenticationType;
  /** The storage keys to set and to remove once the password is stored. */
  set: string[];
  remove: string[];
}

const protections: Record<KeychainType, Protection> = {
  BIOMETRICS: {
    accessControl: keychain.ACCESS_CONTROL.BIOMETRY_CURRENT_SET,
    userProperty: AuthenticationType.BIOMETRIC,
    set: [BIOMETRY_CHOICE, PASSCODE_DISABLED],
    remove: [PASSCODE_CHOICE, BIOMETRY_CHOICE_DISABLED],
  },
  PASSCODE: {
    accessControl: keychain.ACCESS_CONTROL.DEVICE_PASSCODE,
    userProperty: AuthenticationType.PASSCODE,
    set: [PASSCODE_CHOICE, BIOMETRY_CHOICE_DISABLED],
    remove: [BIOMETRY_CHOICE, PASSCODE_DISABLED],
  },
  REMEMBER_ME: {
    userProperty: AuthenticationType.REMEMBER_ME,
    set: [PASSCODE_DISABLED, BIOMETRY_CHOICE_DISABLED],
    remove: [BIOMETRY_CHOICE, PASSCODE_CHOICE],
  },
};

interface Instance {
  isAuthenticating: boolean;
  encryptPassword(password: string): Promise<string>;
  decryptPassword(text: string): Promise<{ password: string }>;
}

/** The launch code is held in this closure, so that nothing can read it from the instance. */
function createInstance(code: string): Instance {
  const encryptor = new VaultEncryptor();
  let isAuthenticating = false;
  return Object.freeze({
    get isAuthenticating() {
      return isAuthenticating;
    },
    set isAuthenticating(value: boolean) {
      isAuthenticating = value;
    },
    encryptPassword: (password: string) => encryptor.encrypt(code, { password }),
    decryptPassword: (text: string) => encryptor.decrypt<{ password: string }>(code, text),
  });
}

let instance: Instance | undefined;
/** The password was to go. It is not given out any more, even if the phone failed to remove its copy. */
let isForgotten = false;

/** Runs what may show the phone's prompt, which takes the app out of the foreground. */
async function authenticate<Result>(task: (instance: Instance) => Promise<Result>): Promise<Result> {
  if (!instance) throw new Error('The keychain has no launch code yet');
  instance.isAuthenticating = true;
  try {
    return await task(instance);
  } finally {
    instance.isAuthenticating = false;
  }
}

const options = () => ({
  service: SERVICE,
  authenticationPrompt: {
    title: strings('authentication.auth_prompt_desc'),
    description: strings('authentication.fingerprint_prompt_desc'),
    cancel: strings('authentication.fingerprint_prompt_cancel'),
  },
});

async function reportHardware(): Promise<void> {
  if ((await keychain.securityLevel()) === keychain.SECURITY_LEVEL.SECURE_HARDWARE)
    track('ANDROID_HARDWARE_KEYSTORE');
}

/**
 * Keeps one copy of the wallet password in the phone's keychain, encrypted with the launch code, so that the wallet
 * opens without typing. The app empties it at every launch.
 */
export const PasswordKeychain = {
  TYPES,
  ACCESS_CONTROL: keychain.ACCESS_CONTROL,
  ACCESSIBLE: keychain.ACCESSIBLE,
  AUTHENTICATION_TYPE: keychain.AUTHENTICATION_TYPE,

  /** Only the first call has an effect. */
  init(code: string) {
    if (!instance) {
      instance = createInstance(code);
      reportHardware().catch(() => undefined);
    }
    return instance;
  },

  getInstance: () => instance,

  /** True while the password is being read or stored, since the phone may ask for a finger either time. */
  get isAuthenticating(): boolean {
    return instance?.isAuthenticating ?? false;
  },

  getSupportedBiometryType: () => keychain.supportedBiometry(),

  /** The stored password, or null. May show the phone's prompt; rejects when the user turns it away. */
  async getGenericPassword(): Promise<keychain.KeychainEntry | null> {
    if (!instance || isForgotten) return null;
    // A prompt that is asked for in the background neither shows nor answers, and the keychain waits for it for ever.
    if (appState() !== 'active') await untilReturn();
    return authenticate(async ({ decryptPassword }) => {
      const entry = await keychain.getPassword(options());
      if (!entry?.password) return null;
      const { password } = await decryptPassword(entry.password);
      return { ...entry, password };
    });
  },

  /** Stores the password, which may show the phone's prompt too. Without a `type`, it only removes a stored one. */
  async setGenericPassword(password: string, type?: KeychainType): Promise<boolean | undefined> {
    const protection = type && protections[type];
    Analytics.applyUserProperty(protection?.userProperty ?? AuthenticationType.PASSWORD);
    if (!protection) return PasswordKeychain.resetGenericPassword();
    await authenticate(async ({ encryptPassword }) =>
      keychain.setPassword(await encryptPassword(password), {
        ...options(),
        username: USERNAME,
        accessible: keychain.ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
        accessControl: protection.accessControl,
      }),
    );
    isForgotten = false;
    for (const key of protection.set) await keyValueStore.setItem(key, TRUE);
    for (const key of protection.remove) await keyValueStore.removeItem(key);
    return undefined;
  },

  /**
   * The same for a password that is in force already. What the phone refuses, as after a finger that it cannot read, is
   * not stored and has to be typed.
   */
  async keepGenericPassword(password: string, type?: KeychainType): Promise<void> {
    try {
      await PasswordKeychain.setGenericPassword(password, type);
    } catch (error) {
      void AppLogger.log('The keychain keeps no password', error);
      await PasswordKeychain.resetGenericPassword();
    }
  },

  /**
   * Forgets the stored password. False if the phone still has its copy, which is not read any more. It never rejects, so
   * that no keychain can hold up a lock, a log-out or a new wallet.
   */
  async resetGenericPassword(): Promise<boolean> {
    isForgotten = true;
    const steps = await Promise.allSettled([
      keychain.resetPassword({ service: SERVICE }),
      keyValueStore.removeItem(BIOMETRY_CHOICE),
      keyValueStore.removeItem(PASSCODE_CHOICE),
    ]);
    for (const step of steps)
      if (step.status === 'rejected') void AppLogger.error(step.reason, 'The keychain could not be emptied');
    return steps[0].status === 'fulfilled' && steps[0].value;
  },
};
