import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { sleep } from 'kit/controllers/sleep';
import { KeyringTypes } from 'kit/keyrings/KeyringTypes';
import { query } from 'kit/rpc/query';

const MOST_ADDED = 20;

const TRIES = 4;

/** One lost answer must not hide the accounts that follow. */
async function hasFunds(address: string, tries = 1): Promise<boolean> {
  try {
    const balance = await query<string | null>(Engine.context.NetworkController.provider, 'getBalance', [
      address,
      'latest',
    ]);
    return BigInt(balance ?? 0) > 0n;
  } catch (error) {
    void AppLogger.error(error);
    if (tries === TRIES) throw error;
    await sleep(250 * 2 ** tries);
    return hasFunds(address, tries + 1);
  }
}

/** Adds the accounts of the phrase that hold coins, and the first one that holds none. */
export async function discoverFundedAccounts(): Promise<void> {
  const { KeyringController, PreferencesController } = Engine.context;
  const keyring = KeyringController.state.keyrings.find(({ type }) => type === KeyringTypes.hd);
  if (!keyring) throw new Error('VexelController - No HD Key Tree found');
  try {
    let last = keyring.accounts[keyring.accounts.length - 1];
    for (let added = 0; added < MOST_ADDED && (await hasFunds(last)); added++)
      last = await KeyringController.addNewAccountWithoutUpdate(keyring);
  } finally {
    // The selection is left alone: it is the first account, unless the user has chosen another meanwhile.
    PreferencesController.updateIdentities(await KeyringController.getAccounts());
  }
}
