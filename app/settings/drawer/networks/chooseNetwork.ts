import { EventTracking } from 'app/components/UI/EventTracking';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { isSafeChainId, knownNetworks, MAINNET, RPC, type CustomNetwork } from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { store } from 'app/store/store';
import { dropTrailingSlash } from '../../networks/dropTrailingSlash';

export type NetworkChoice = typeof MAINNET | CustomNetwork;

const HISTORY_DELAY = 1000;

/** Under this key the wallet remembers that it has explained a network. */
export const networkKey = (network: NetworkChoice): string =>
  network === MAINNET ? network : dropTrailingSlash(network.rpcUrl);

const report = (params: Record<string, unknown>) =>
  EventTracking.trackEvent(EventTracking.ANALYTICS_EVENTS.NETWORK_SWITCHED, {
    ...params,
    source: 'Settings',
  });

/** Moves the wallet to the user's choice. False, and no move, when its saved chain id cannot be signed with. */
export function chooseNetwork(network: NetworkChoice): boolean {
  if (network === MAINNET) {
    switchNetwork(network);
    if (store.getState().privacy.thirdPartyApiMode)
      setTimeout(() => Engine.refreshTransactionHistory().catch(AppLogger.error), HISTORY_DELAY);
    report({ network_name: network, chain_id: String(knownNetworks.mainnet.chainId) });
    return true;
  }
  const chainId = parseInt(String(network.chainId), 10);
  if (!isSafeChainId(chainId)) return false;
  switchNetwork({ ...network, chainId });
  report({
    network_name: RPC,
    // The rest of a node's address often holds a key.
    rpc_url: new URL(network.rpcUrl).host,
    chain_id: String(chainId),
    symbol: network.ticker,
    block_explorer_url: network.rpcPrefs?.blockExplorerUrl,
  });
  return true;
}
