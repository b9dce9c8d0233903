import { track } from 'app/analytics/track';
import { Engine } from 'app/engine/Engine';
import { PRIVATENETWORK, RPC } from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { isNetworkOnboarded, showNetworkOnboardingAction } from 'app/store/slices/networkOnboarded';
import { store } from 'app/store/store';
import { dropTrailingSlash } from './dropTrailingSlash';
import { findNetwork, normalizeRpcUrl, type NetworkEntries } from './networkEntries';

/** Keeps a network that has passed every check, makes it current, and has it explained if it is new. */
export function saveNetwork(entries: NetworkEntries): void {
  const { PreferencesController } = Engine.context;
  const { nickname, blockExplorerUrl } = entries;
  // A kept network keeps its spelling, since that is what its entry is known by.
  const rpcUrl =
    findNetwork(entries.rpcUrl, PreferencesController.state.frequentRpcList)?.rpcUrl ??
    normalizeRpcUrl(entries.rpcUrl);
  const chainId = BigInt(entries.chainId).toString();
  const ticker = entries.ticker.toUpperCase();
  PreferencesController.addToFrequentRpcList(rpcUrl, chainId, ticker, nickname, { blockExplorerUrl });
  switchNetwork({ rpcUrl, chainId, ticker, nickname });

  track('NETWORK_ADDED', {
    // Only the host is sent, since the rest of an RPC URL often contains an API key.
    rpc_url: new URL(rpcUrl).host,
    chain_id: chainId,
    source: 'Settings',
    symbol: ticker,
    block_explorer_url: blockExplorerUrl,
    network_name: RPC,
  });

  const networkUrl = dropTrailingSlash(entries.rpcUrl);
  store.dispatch(
    showNetworkOnboardingAction({
      networkUrl,
      networkType: nickname || entries.rpcUrl,
      nativeToken: ticker || PRIVATENETWORK,
      showNetworkOnboarding: !isNetworkOnboarded(store.getState(), networkUrl),
    }),
  );
}
