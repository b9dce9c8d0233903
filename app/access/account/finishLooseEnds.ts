import { settlePasswordChange } from '../password/changePassword';
import { dropInstalledWallets } from './preparedWallets';

/**
 * Completes a registration or password change that an app kill or a lost response interrupted. It needs the password
 * that has just unlocked the vault.
 */
export async function finishLooseEnds(password: string): Promise<void> {
  await Promise.all([dropInstalledWallets(), settlePasswordChange(password)]);
}
