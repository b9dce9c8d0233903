import { Engine } from 'app/engine/Engine';
import { isBuiltInNetwork, NetworksChainId } from 'kit/controllers/NetworksChainId';

export interface ProviderState {
  isUnlocked: boolean;
  /** Decimal text, or "loading" until the node has told it. */
  networkVersion: string;
  chainId?: string;
}

/** "0x38" for "56". Hexadecimal text stays as it is, and so does text that is no number. */
export const toHexChainId = (chainId: string): string =>
  /^\d{1,78}$/.test(chainId) ? `0x${BigInt(chainId).toString(16)}` : chainId;

/** The current chain's id as pages know it. */
export function activeChainId(): string | undefined {
  const { type, chainId } = Engine.context.NetworkController.state.provider;
  const stored = isBuiltInNetwork(type) ? NetworksChainId[type] : chainId;
  return stored ? toHexChainId(stored) : undefined;
}

export const getProviderNetworkState = () => ({
  networkVersion: Engine.context.NetworkController.state.network,
  chainId: activeChainId(),
});

export const getProviderState = (): ProviderState => ({
  isUnlocked: Engine.context.KeyringController.isUnlocked(),
  ...getProviderNetworkState(),
});
