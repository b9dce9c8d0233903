import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { readSignedInEmail } from 'app/service/accountSession';
import { ServiceApi } from 'app/service/ServiceApi';
import { Lock } from 'kit/controllers/Lock';
import { accountHasPassword, type Answer } from '../account/accountHasPassword';
import { recreateVault, vaultExists } from '../vault';
import { askPassword } from './askPassword';
import { forgetChange, noteChange, readChange } from './unsettledChange';

/** The marketplace turned the new password down, or could not be reached. */
export class PasswordRefused extends Error {
  override readonly name = 'PasswordRefused';
}

/** A slow request that settles the last change must not undo the next one. */
const changes = new Lock();

const selectedAddress = () => Engine.context.PreferencesController.state.selectedAddress;
const askAccountPassword = () =>
  askPassword(strings('kelda.wallet.account_password_differs'), strings('navigation.cancel'));

/**
 * Gives the account of the marketplace and the wallet the same new password. `password` is the vault's, or the
 * account's on a phone without a wallet. An account that has another one, as after an import or a change on another
 * phone, makes it ask for that too.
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

/** After a change that was cut off, the password that has opened the vault becomes the account's too. */
export const settlePasswordChange = (vaultPassword: string): Promise<boolean> =>
  changes.run(() => settle(vaultPassword));

/** The back end first, because only it can say no. */
const changeBoth = (password: string, accountPassword: string, newPassword: string) =>
  changes.run(async () => {
    if (!(await settle(password))) throw new PasswordRefused('');
    const email = await readSignedInEmail();
    await noteChange({ email, password, newPassword });
    const { changed, message } = await changeAtBackend(accountPassword, newPassword);
    // Without a session there is no account that could have taken it.
    if (changed === 'no' || (changed === 'unknown' && !email)) await forgetChange();
    if (changed !== 'yes') throw new PasswordRefused(message);
    try {
      await recreateVault(password, newPassword, selectedAddress());
    } catch (error) {
      await settle(password);
      throw error;
    }
    // The change stands; a note that stays is settled at the next unlock.
    await forgetChange().catch(AppLogger.error);
  });

/** False while the back end leaves it open. */
async function settle(vaultPassword: string): Promise<boolean> {
  const change = await readChange(vaultPassword);
  if (!change || change.email !== (await readSignedInEmail())) return true;
  const other = vaultPassword === change.password ? change.newPassword : change.password;
  if ((await changeAtBackend(other, vaultPassword)).changed === 'unknown') return false;
  await forgetChange();
  return true;
}

async function changeAtBackend(from: string, to: string): Promise<{ changed: Answer; message?: string }> {
  const reply = await ServiceApi.updatePwd(selectedAddress(), from, to);
  // The text of a broken connection may hold the address, and with it both passwords.
  const { success, message } = reply instanceof Error ? { success: undefined, message: '' } : reply;
  if (success === true) return { changed: 'yes' };
  // A change whose answer got lost has taken place all the same, and can never be asked for again.
  const changed = await accountHasPassword(to);
  return { changed: changed === 'unknown' && success === false ? 'no' : changed, message };
}
