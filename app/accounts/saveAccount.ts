import { Engine } from 'app/engine/Engine';
import { flush } from 'app/store/store';

/** Saves the wallet with the account that was just added to it, or takes the account back. */
export async function saveAccount(address: string): Promise<void> {
  try {
    await flush();
  } catch (error) {
    await Engine.context.KeyringController.removeAccount(address);
    throw error;
  }
}
