import { Engine } from 'app/engine/Engine';
import { readLoginData } from 'app/service/accountSession';
import { isAccepted } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';
import { recreateVault } from '../vault';

/** The marketplace turned the new password down, or could not be reached. */
export class PasswordRefused extends Error {
  override readonly name = 'PasswordRefused';
}

/** A change whose answer got lost has taken place all the same, and can never be asked for again. */
async function accountHasPassword(passwd: string): Promise<boolean> {
  const email = (await readLoginData())?.data?.email;
  return !!email && isAccepted(await ServiceApi.userLogin({ email, passwd }));
}

/**
 * The account of the marketplace and the wallet share their password, so both change or neither. The marketplace is
 * asked first, once it is certain that the vault opens.
 */
export async function changePassword(password: string, newPassword: string): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  const { selectedAddress } = PreferencesController.state;
  await KeyringController.verifyPassword(password);
  const reply = await ServiceApi.updatePwd(selectedAddress, password, newPassword);
  const changed = 'success' in reply && reply.success === true;
  // The text of a broken connection may hold the address, and with it both passwords.
  if (!changed && !(await accountHasPassword(newPassword)))
    throw new PasswordRefused(reply instanceof Error ? '' : reply.message);
  try {
    await recreateVault(password, newPassword, selectedAddress);
  } catch (error) {
    if (changed) await ServiceApi.updatePwd(selectedAddress, newPassword, password);
    throw error;
  }
}
