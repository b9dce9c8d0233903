import { Engine } from 'app/engine/Engine';
import { store } from 'app/store/store';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { invalidParams, userRejected } from 'kit/rpc/errors';
import { alert } from 'platform/alert';
import { dialogs } from 'platform/alerts/dialogs';
import { activeChainId, toHexChainId } from './providerState';
import type { Requester } from './Requester';

export const rejectedByUser = () => userRejected('User rejected the request.');

export function requireActiveTab(requester: Requester): void {
  if (!requester.isActive()) throw rejectedByUser();
}

/** The selected account in lower case, for those who may see it, while the wallet is open. */
export function listPermittedAccounts({ approval, isWalletConnect }: Requester): string[] {
  const { KeyringController, PreferencesController } = Engine.context;
  const { selectedAddress } = PreferencesController.state;
  const isPermitted = isWalletConnect || approval?.check() || !store.getState().privacy.privacyMode;
  return isPermitted && selectedAddress && KeyringController.isUnlocked()
    ? [selectedAddress.toLowerCase()]
    : [];
}

/** Fails unless a request names the permitted account and, if it names a chain, the current one. */
export function checkActiveAccountAndChainId(request: {
  address: unknown;
  chainId?: unknown;
  activeAccounts: readonly string[];
}): void {
  const { address, chainId, activeAccounts } = request;
  if (typeof address !== 'string' || address.toLowerCase() !== activeAccounts[0]?.toLowerCase())
    throw invalidParams('Invalid parameters: must provide an Ethereum address.');
  if (chainId === undefined || chainId === null) return;
  const requested = toHexChainId(typeof chainId === 'object' ? '' : String(chainId));
  if (requested === activeChainId()) return;
  tellOfWrongChain(requested);
  throw invalidParams('Invalid parameters: active chainId is different than the one provided.');
}

/** How long further alerts are suppressed after one has been dismissed. */
const PEACE = 5000;
let lastDismissed = 0;

/** Rate-limited and with fixed wording, so that a page can neither stack alerts nor put its own text into them. */
function tellOfWrongChain(requested: string): void {
  if (dialogs.list().length || elapsedSince(lastDismissed) < PEACE) return;
  const received = /^0x[0-9a-f]{1,16}$/i.test(requested) ? requested : '?';
  alert(`Active chainId is ${activeChainId()} but received ${received}`, undefined, [
    { text: 'OK', onPress: () => void (lastDismissed = Date.now()) },
  ]);
}
