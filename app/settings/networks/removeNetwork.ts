import { Engine } from 'app/engine/Engine';
import { RPC } from 'app/engine/networks';
import { switchToMainnet } from './switchToMainnet';

/** Forgets a custom network. If it is the current one, the wallet moves to the main network first. */
export function removeNetwork(rpcUrl: string): void {
  const { NetworkController, PreferencesController } = Engine.context;
  const { type, rpcTarget } = NetworkController.state.provider;
  if (type === RPC && rpcTarget === rpcUrl) switchToMainnet();
  PreferencesController.removeFromFrequentRpcList(rpcUrl);
}
