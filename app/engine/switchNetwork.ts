import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import type { CustomNetwork } from 'app/engine/networks';
import type { BuiltInNetwork } from 'kit/controllers/NetworksChainId';

/** Makes a network current, and its coin the one whose price is followed. */
export function switchNetwork(network: BuiltInNetwork | CustomNetwork): void {
  const { CurrencyRateController, NetworkController } = Engine.context;
  const isBuiltIn = typeof network === 'string';
  if (isBuiltIn) NetworkController.setProviderType(network);
  else
    NetworkController.setRpcTarget(network.rpcUrl, String(network.chainId), network.ticker, network.nickname);
  CurrencyRateController.setNativeCurrency(isBuiltIn ? 'ETH' : (network.ticker ?? '')).catch(AppLogger.error);
}
