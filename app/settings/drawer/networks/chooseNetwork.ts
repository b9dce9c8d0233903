import { track } from 'app/analytics/track';
import { isSafeChainId, knownNetworks, MAINNET, RPC, type CustomNetwork } from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { dropTrailingSlash } from '../../networks/dropTrailingSlash';
import { switchToMainnet } from '../../networks/switchToMainnet';

export type NetworkChoice = typeof MAINNET | CustomNetwork;

/** Under this key the wallet remembers that it has explained a network. */
export const networkKey = (network: NetworkChoice): string =>
  network === MAINNET ? network : dropTrailingSlash(network.rpcUrl);

const report = (params: Record<string, unknown>) =>
  track('NETWORK_SWITCHED', {
    ...params,
    source: 'Settings',
  });

/** Moves the wallet to the user's choice. False, and no move, when its saved chain id cannot be signed with. */
export function chooseNetwork(network: NetworkChoice): boolean {
  if (network === MAINNET) {
    switchToMainnet();
    report({ network_name: network, chain_id: String(knownNetworks.mainnet.chainId) });
    return true;
  }
  const chainId = parseInt(String(network.chainId), 10);
  if (!isSafeChainId(chainId)) return false;
  switchNetwork({ ...network, chainId });
  report({
    network_name: RPC,
    // Only the host is sent, since the rest of an RPC URL often contains an API key.
    rpc_url: new URL(network.rpcUrl).host,
    chain_id: String(chainId),
    symbol: network.ticker,
    block_explorer_url: network.rpcPrefs?.blockExplorerUrl,
  });
  return true;
}
