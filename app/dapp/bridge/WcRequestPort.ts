/*
 * Translates what a bridge posts into calls on a WalletConnect session. An answer or an error goes
 * out under the id of its request. For a chain or account change the notification's params are
 * ignored, and the session gets the wallet's current chain and selected address together.
 */
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import type { ErrorRecord } from 'kit/rpc/engine/JsonRpcEngine';
import { activeChainId } from '../rpc/providerState';
import type { Port, PortMessage } from './Port';

interface WcRequestActions {
  approveRequest(answer: { id: number | string; result: unknown }): void;
  rejectRequest(answer: { id: number | string; error: ErrorRecord }): void;
  updateSession(session: { chainId: number; accounts: string[] }): void;
}

const { accountsChanged, chainChanged } = AppDefaults.NOTIFICATION_NAMES;

/** Turns what a bridge says into calls of a WalletConnect session, which has no form for other notifications. */
export class WcRequestPort implements Port {
  constructor(private readonly session: WcRequestActions) {}

  postMessage({ data }: PortMessage): void {
    // A notification has neither an error nor a result, so its method is read only after both
    // tests have failed.
    if ('error' in data) this.session.rejectRequest({ id: data.id, error: data.error });
    else if ('result' in data) this.session.approveRequest({ id: data.id, result: data.result });
    else if (data.method === chainChanged || data.method === accountsChanged)
      this.session.updateSession({
        chainId: Number(activeChainId()),
        accounts: [Engine.context.PreferencesController.state.selectedAddress],
      });
  }
}
