/*
 * Finds a custom network by its decimal chain id and shapes it for the switch question and for
 * analytics.
 */
import { Engine } from 'app/engine/Engine';
import { type CustomNetwork, findByChain } from 'app/engine/networks';
import { withoutCredentials } from 'kit/rpc/HttpNode';
import type { NetworkToSwitchTo } from '../ApprovalTypes';

export const findCustomNetwork = (decimalChainId: string): CustomNetwork | undefined =>
  findByChain(decimalChainId, Engine.context.PreferencesController.state.frequentRpcList);

export const switchQuestion = (network: CustomNetwork, chainId: string): NetworkToSwitchTo => ({
  type: 'switch',
  chainId,
  chainName: network.nickname || withoutCredentials(network.rpcUrl),
  rpcUrl: network.rpcUrl,
  ticker: network.ticker,
});

/**
 * The URL goes out without its credentials here, whereas the switch question carries the full
 * `rpcUrl` and strips it only where it stands in for a missing nickname.
 */
export const analyticsOf = (network: CustomNetwork) => ({
  rpc_url: withoutCredentials(network.rpcUrl),
  symbol: network.ticker,
  block_explorer_url: network.rpcPrefs?.blockExplorerUrl,
  network_name: 'rpc',
});
