import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { readSignedInEmail } from 'app/service/accountSession';
import { ServiceApi } from 'app/service/ServiceApi';
import { Lock } from 'kit/controllers/Lock';
import { accountHasPassword, type Answer } from '../account/accountHasPassword';
import { findPasswordFault } from '../account/findPasswordFault';
import { recreateVault, vaultExists } from '../vault';
import { askPassword } from './askPassword';
import { forgetChange, noteChange, readChange } from './unsettledChange';

/** The marketplace turned the new password down, or could not be reached. */
export class PasswordRefused extends Error {
  override readonly name = 'PasswordRefused';
}

/** Changes run one at a time, so that a slow request that settles the previous change cannot undo the next one. */
const changes = new Lock();

const selectedAddress = () => Engine.context.PreferencesController.state.selectedAddress;
const askAccountPassword = () =>
  askPassword(strings('kelda.wallet.account_password_differs'), strings('navigation.cancel'));

/**
 * Sets the same new password for the marketplace account and the wallet, where the phone has both. `password` is the
 * vault's, or the account's on a phone without a wallet. If the account's password differs, as after an import or a
 * change on another phone, the user is asked for that one too.
 */
export async function changePassword(
  password: string,
  newPassword: string,
  ask = askAccountPassword,
): Promise<void> {
  if (!vaultExists()) {
    const { changed, message } = await changeAtBackend(password, newPassword);
    if (changed !== 'yes') throw new PasswordRefused(message);
    return;
  }
  await Engine.context.KeyringController.verifyPassword(password);
  try {
    await changeBoth(password, password, newPassword);
  } catch (error) {
    const differs = error instanceof PasswordRefused && (await accountHasPassword(password)) === 'no';
    const accountPassword = differs ? await ask() : null;
    if (!accountPassword) throw error;
    await changeBoth(password, accountPassword, newPassword);
  }
}

/** After an interrupted password change, sets the account's password to the one that has unlocked the vault. */
export const settlePasswordChange = (vaultPassword: string): Promise<boolean> =>
  changes.run(() => settle(vaultPassword));

/** The back end is changed first, because only it can reject the password. Without an account it is not asked. */
const changeBoth = (password: string, accountPassword: string, newPassword: string) =>
  changes.run(async () => {
    const email = await readSignedInEmail();
    if (!email) return recreateVault(password, newPassword, selectedAddress());
    if (!(await settle(password))) throw new PasswordRefused('');
    await noteChange({ email, password, newPassword });
    const { changed, message } = await changeAtBackend(accountPassword, newPassword);
    if (changed === 'no') await forgetChange();
    if (changed !== 'yes') throw new PasswordRefused(message);
    try {
      await recreateVault(password, newPassword, selectedAddress());
    } catch (error) {
      await settle(password);
      throw error;
    }
    // The change has succeeded. If its record cannot be removed now, the next unlock settles it.
    await forgetChange().catch(AppLogger.error);
  });

/** Returns false if the back end gave no clear answer, so that the change is still unsettled. */
async function settle(vaultPassword: string): Promise<boolean> {
  const change = await readChange(vaultPassword);
  if (!change?.email || change.email !== (await readSignedInEmail())) return true;
  const other = vaultPassword === change.password ? change.newPassword : change.password;
  // An imported wallet may have a password that the account could never sign in with.
  const isFit = !findPasswordFault(vaultPassword);
  if (isFit && (await changeAtBackend(other, vaultPassword)).changed === 'unknown') return false;
  await forgetChange();
  return true;
}

async function changeAtBackend(from: string, to: string): Promise<{ changed: Answer; message?: string }> {
  const reply = await ServiceApi.updatePwd(selectedAddress(), from, to);
  // A network error's message may contain the URL, which holds both passwords.
  const { success, message } = reply instanceof Error ? { success: undefined, message: '' } : reply;
  if (success === true) return { changed: 'yes' };
  // An earlier request may have succeeded although its response was lost, so this checks whether the new password
  // works.
  const changed = await accountHasPassword(to);
  return { changed: changed === 'unknown' && success === false ? 'no' : changed, message };
}
