import { AppLogger } from 'app/engine/AppLogger';
import { LOGIN_DATA, LOGIN_EMAIL, LOGIN_TYPE, type LoginData } from 'app/service/accountSession';
import { AUTH_TOKEN, getAccessTokenKey } from 'app/service/readAccessTokenHeader';
import { StorageKeys } from 'app/StorageKeys';
import { forgetAccountData } from 'app/store/slices/cell';
import { setSignLoginedIn } from 'app/store/slices/kelda';
import { flush, store } from 'app/store/store';
import { keyValueStore } from 'platform/storage';

/** A log-in that the back end has accepted. It takes effect on this phone only with `keepSession`. */
export interface Session {
  reply: LoginData;
  /** As it was typed. */
  email: string;
}

/** The tokens of sign-ins by signature, in the app and on the marketplace's web pages. */
async function forgetTokens(): Promise<void> {
  const isToken = (key: string) => key === AUTH_TOKEN || key.startsWith(getAccessTokenKey(''));
  for (const key of (await keyValueStore.getAllKeys()).filter(isToken)) await keyValueStore.removeItem(key);
}

/**
 * Signs out. The account's data is cleared from the store first, so that an app kill cannot leave it for the next user.
 */
export async function endSession(): Promise<void> {
  store.dispatch(forgetAccountData());
  store.dispatch(setSignLoginedIn(false));
  // A failed write, for example on a full disk, must not prevent signing out.
  await flush().catch(AppLogger.error);
  await forgetTokens();
  await keyValueStore.removeItem(LOGIN_DATA);
  await keyValueStore.removeItem(LOGIN_EMAIL);
}

/** Only for a phone whose vault is open, or that has none. */
export async function keepSession({ reply, email }: Session): Promise<void> {
  await endSession();
  await keyValueStore.setItem(StorageKeys.EXISTING_USER, StorageKeys.TRUE);
  await keyValueStore.setItem(LOGIN_TYPE, 'email');
  await keyValueStore.setItem(LOGIN_EMAIL, email);
  // Written last, because this entry is what authenticates requests.
  await keyValueStore.setItem(LOGIN_DATA, JSON.stringify(reply));
}
