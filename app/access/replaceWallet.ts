import { Engine } from 'app/engine/Engine';
import { flush } from 'app/store/store';
import { PasswordKeychain } from './PasswordKeychain';
import { walletCreated } from './vault';

/** All that a new wallet takes the place of. */
const replaced = [
  'KeyringController',
  'PreferencesController',
  'TokensController',
  'CollectiblesController',
  'TokenBalancesController',
  'TokenRatesController',
  'TransactionController',
] as const;

/** The result puts the present wallet back; locked, if another vault has been in its place. */
function rememberWallet(): () => Promise<void> {
  const { context } = Engine;
  const { KeyringController, NetworkController } = context;
  const { vault } = KeyringController.state;
  const { provider } = NetworkController.state;
  const states = replaced.map(name => context[name].state);
  return async () => {
    if (KeyringController.state.vault !== vault) await KeyringController.setLocked();
    // The state of a phone without a wallet names no vault, and would leave the new one in place.
    KeyringController.update({ vault });
    replaced.forEach((name, index) => context[name].update(states[index] as object));
    if (NetworkController.state.provider !== provider) {
      NetworkController.update({ provider });
      NetworkController.refreshNetwork();
    }
    await flush();
  };
}

/** Puts the wallet that `makeVault` makes in the place of any that there was. After a failure the old one is back. */
export async function replaceWallet(
  makeVault: () => Promise<unknown>,
  options: { phraseBackedUp: boolean },
): Promise<void> {
  const putBack = rememberWallet();
  try {
    await PasswordKeychain.resetGenericPassword();
    await Engine.resetState();
    await makeVault();
    await walletCreated(options);
  } catch (error) {
    await putBack().catch(() => undefined);
    throw error;
  }
}

/** The same for the wallet of a phrase. */
export const restoreWallet = (password: string, phrase: string, options: { phraseBackedUp: boolean }) =>
  replaceWallet(() => Engine.context.KeyringController.createNewVaultAndRestore(password, phrase), options);
