import { Engine } from 'app/engine/Engine';
import type { SyncPayload } from 'app/engine/syncWallet';
import { strings } from 'app/i18n/strings';
import { StorageKeys } from 'app/StorageKeys';
import { store } from 'app/store/store';
import { confirm } from 'platform/alert';
import { keyValueStore } from 'platform/storage';
import { PasswordKeychain } from '../PasswordKeychain';
import { passwordRequirementsMet } from '../passwords';
import { replaceWallet } from '../replaceWallet';

/** What the extension sends: its secrets, and beside them what the engine takes as it is. */
export interface ExtensionWallet extends Omit<SyncPayload, 'seed' | 'pass' | 'importedAccounts'> {
  udata: { pwd: string; seed: string; importedAccounts?: string[] };
}

async function keptPassword(): Promise<string | undefined> {
  if (!store.getState().user.passwordSet) return undefined;
  return (await PasswordKeychain.getGenericPassword().catch(() => null))?.password;
}

async function wantsBiometry(): Promise<boolean> {
  if (!(await PasswordKeychain.getSupportedBiometryType().catch(() => null))) return false;
  const biometrics = strings('sync_with_extension.biometrics');
  const text = (name: string) => strings(`sync_with_extension.${name}`, { biometrics });
  const yes = await confirm(text('allow_biometrics_title'), text('allow_biometrics_desc'), {
    ok: text('warning_ok_button'),
    cancel: text('warning_cancel_button'),
  });
  if (!yes) await keyValueStore.setItem(StorageKeys.BIOMETRY_CHOICE_DISABLED, StorageKeys.TRUE);
  return yes;
}

/**
 * Replaces the wallet with the extension's. A password in the phone's keychain takes precedence over the extension's.
 */
export async function importSyncedWallet({ udata, ...payload }: ExtensionWallet): Promise<void> {
  const { pwd, seed, importedAccounts } = udata;
  const pass = (await keptPassword()) ?? pwd;
  // The log-in screen would reject this password, which would lock the user out.
  if (!passwordRequirementsMet(pass)) throw new Error('The password of the extension is too short');
  const withBiometry = pass === pwd && (await wantsBiometry());
  await replaceWallet(() => Engine.sync({ ...payload, seed, importedAccounts, pass }), {
    phraseBackedUp: false,
  });
  if (withBiometry) await PasswordKeychain.keepGenericPassword(pass, 'BIOMETRICS');
}
