import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { MAINNET, RPC } from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { store } from 'app/store/store';

/** The controllers take a moment to follow a new network. */
const HISTORY_DELAY = 1000;

/** Forgets a custom network. If it is the current one, the wallet moves to the main network first. */
export function removeNetwork(rpcUrl: string): void {
  const { NetworkController, PreferencesController } = Engine.context;
  const { type, rpcTarget } = NetworkController.state.provider;
  if (type === RPC && rpcTarget === rpcUrl) {
    switchNetwork(MAINNET);
    if (store.getState().privacy.thirdPartyApiMode)
      setTimeout(() => Engine.refreshTransactionHistory().catch(AppLogger.error), HISTORY_DELAY);
  }
  PreferencesController.removeFromFrequentRpcList(rpcUrl);
}
