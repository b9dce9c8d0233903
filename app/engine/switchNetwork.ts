import { Engine } from 'app/engine/Engine';
import type { CustomNetwork } from 'app/engine/networks';
import type { BuiltInNetwork } from 'kit/controllers/NetworksChainId';

/** Makes a network current. */
export function switchNetwork(network: BuiltInNetwork | CustomNetwork): void {
  const { NetworkController } = Engine.context;
  if (typeof network === 'string') NetworkController.setProviderType(network);
  else
    NetworkController.setRpcTarget(network.rpcUrl, String(network.chainId), network.ticker, network.nickname);
}
