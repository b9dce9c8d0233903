import { VaultEncryptor } from 'app/engine/VaultEncryptor';
import { fileStore } from 'platform/storage';

const KEY = 'unsettled_password_change';

/** A password change that the back end may have applied while the vault has not. */
interface UnsettledChange {
  /** Of the account that was signed in. */
  email?: string;
  password: string;
  newPassword: string;
}

/** Saves the change before the request is sent, encrypted once with each of the two passwords. */
export async function noteChange(change: UnsettledChange): Promise<void> {
  const copies = [change.password, change.newPassword].map(key => new VaultEncryptor().encrypt(key, change));
  await fileStore.setItem(KEY, JSON.stringify(await Promise.all(copies)));
}

/** The change that is noted, for whoever knows one of its passwords. */
export async function readChange(password: string): Promise<UnsettledChange | undefined> {
  const copies: string[] = JSON.parse((await fileStore.getItem(KEY)) || '[]');
  for (const copy of copies) {
    const change = await new VaultEncryptor().decrypt<UnsettledChange>(password, copy).catch(() => undefined);
    if (change) return change;
  }
  return undefined;
}

export const forgetChange = (): Promise<void> => fileStore.removeItem(KEY);
