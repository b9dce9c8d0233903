import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { restore } from 'app/store/restoreAction';
import { clearHosts } from 'app/store/slices/privacy';
import { persistor, store } from 'app/store/store';
import { endPeerSessions } from './endPeerSessions';
import { forgetChange } from './password/unsettledChange';
import { PasswordKeychain } from './PasswordKeychain';
import { accountsOfPhrase, markWallet, noteNewWallet } from './vault';

/** The controllers whose state is replaced together with the vault. */
const replaced = [
  'PreferencesController',
  'TokensController',
  'CollectiblesController',
  'TokenBalancesController',
  'TokenRatesController',
  'TransactionController',
] as const;

/** Takes a snapshot of the current wallet, and returns a function that restores it. */
function rememberWallet(): () => Promise<void> {
  const { context } = Engine;
  const { KeyringController, NetworkController } = context;
  const bringVaultBack = KeyringController.rememberVault();
  const { provider } = NetworkController.state;
  const states = replaced.map(name => context[name].state);
  const { user, settings, privacy } = store.getState();
  return async () => {
    await bringVaultBack();
    replaced.forEach((name, index) => context[name].update(states[index] as object));
    if (NetworkController.state.provider !== provider) {
      NetworkController.update({ provider });
      NetworkController.refreshNetwork();
    }
    store.dispatch(restore({ user, settings, privacy }));
  };
}

/**
 * Puts the wallet that `makeVault` makes in the place of any that there was. The disk holds the old one or the new one,
 * never a mix. After a failure the old one is back.
 */
export async function replaceWallet(
  makeVault: () => Promise<unknown>,
  options: { phraseBackedUp: boolean },
): Promise<void> {
  await PasswordKeychain.resetGenericPassword();
  // WalletConnect sessions were approved for the old wallet. They end first, so that they never learn the new address.
  await endPeerSessions();
  await persistor.saveWhole(async () => {
    // Sites were approved for the old wallet, and must ask again before they see the new one.
    store.dispatch(clearHosts());
    await Engine.resetState();
    await makeVault();
    markWallet(options);
  }, rememberWallet());
  // Not before: until then the old wallet may need it.
  await forgetChange().catch(AppLogger.error);
  await noteNewWallet();
}

/** The same for the wallet of a phrase. If it is the phone's own one, all of the phrase's accounts stay. */
export function restoreWallet(password: string, phrase: string, options: { phraseBackedUp: boolean }) {
  const known = accountsOfPhrase();
  return replaceWallet(
    () => Engine.context.KeyringController.createNewVaultAndRestore(password, phrase, known),
    options,
  );
}
