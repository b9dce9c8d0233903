import { LOGIN_DATA } from 'app/service/accountSession';
import { store } from 'app/store/store';
import { keyValueStore } from 'platform/storage';
import { hasNoWallet, vaultExists } from '../vault';

/** The first screen before any password is given: the log-in if the phone has a wallet or an account, else onboarding. */
export async function findEntryRoute(): Promise<'Login' | 'OnboardingRootNav'> {
  return !hasNoWallet() || (await keyValueStore.getItem(LOGIN_DATA)) ? 'Login' : 'OnboardingRootNav';
}

/** Whether there is a password to come back with after a lock: the vault's, or else the account's. */
export const hasPassword = async (): Promise<boolean> =>
  vaultExists() ? store.getState().user.passwordSet : (await findEntryRoute()) === 'Login';
