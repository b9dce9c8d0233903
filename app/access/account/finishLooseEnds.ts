import { settlePasswordChange } from '../password/changePassword';
import { dropInstalledWallets } from './preparedWallets';

/** Finishes what a kill or a lost answer has left open. It needs the password that has just opened the vault. */
export async function finishLooseEnds(password: string): Promise<void> {
  await Promise.all([dropInstalledWallets(), settlePasswordChange(password)]);
}
