import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { MAINNET } from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { store } from 'app/store/store';

/** The controllers take a moment to follow a new network. */
const HISTORY_DELAY = 1000;

/** Moves to the main network and, where outside services are allowed, looks for what has come in there. */
export function switchToMainnet(): void {
  switchNetwork(MAINNET);
  if (store.getState().privacy.thirdPartyApiMode)
    setTimeout(() => Engine.refreshTransactionHistory().catch(AppLogger.error), HISTORY_DELAY);
}
