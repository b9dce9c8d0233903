import { Engine } from 'app/engine/Engine';
import { ServiceApi } from 'app/service/ServiceApi';
import { recreateVault } from '../vault';

/** The marketplace turned the new password down, or could not be reached. */
export class PasswordRefused extends Error {
  override readonly name = 'PasswordRefused';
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
  if (!('success' in reply) || reply.success !== true)
    throw new PasswordRefused(reply instanceof Error ? '' : reply.message);
  try {
    await recreateVault(password, newPassword, selectedAddress);
  } catch (error) {
    await ServiceApi.updatePwd(selectedAddress, newPassword, password);
    throw error;
  }
}
