import { phone } from './phone';

const { ERROR_CODE } = jest.requireActual<typeof import('react-native-keychain')>(
  'react-native-keychain/lib/commonjs/enums',
);

interface Options {
  service: string;
  accessControl?: string;
}

/** The phone asks both before it stores a protected password and before it gives one back. */
function ask(accessControl?: string): void {
  if (accessControl && !phone.givesFinger) throw new Error('code: 13, msg: Cancel');
}

export { ERROR_CODE };
export const setGenericPassword = async (username: string, password: string, options: Options) => {
  ask(options.accessControl);
  phone.keychain.set(options.service, { username, password, options });
  return { service: options.service, storage: 'KeystoreAESGCM' };
};
export const getGenericPassword = async ({ service }: Options) => {
  const entry = phone.keychain.get(service);
  ask((entry?.options as Options | undefined)?.accessControl);
  return entry ? { service, username: entry.username, password: entry.password } : false;
};
export const resetGenericPassword = async ({ service }: Options) => {
  phone.keychain.delete(service);
  return true;
};
export const getSupportedBiometryType = async () => phone.biometry;
export const isPasscodeAuthAvailable = async () => phone.passcode;
export const getSecurityLevel = async () => 'SECURE_HARDWARE';
