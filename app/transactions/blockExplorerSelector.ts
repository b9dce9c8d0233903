import { getEtherscanBaseUrl } from 'app/engine/explorerLinks';
import { findBlockExplorerForRpc, RPC } from 'app/engine/networks';
import type { RootState } from 'app/store/RootState';

export interface BlockExplorer {
  /** Without a slash at its end. */
  url: string;
  /** The title of its pages. */
  host: string;
  /** Named by the user or by a custom network. */
  isCustom: boolean;
}

/** The current network's block explorer, if it has a usable one. Compare with `shallowEqual`. */
export function blockExplorerSelector({ engine }: RootState): BlockExplorer | undefined {
  const { NetworkController, PreferencesController } = engine.backgroundState;
  const { type, rpcTarget = '' } = NetworkController.provider;
  const isCustom = type === RPC;
  const url = isCustom
    ? findBlockExplorerForRpc(rpcTarget, PreferencesController.frequentRpcList)
    : getEtherscanBaseUrl(type);
  const host = /^https?:\/\/(?:[^/?#]*@)?([^/?#:]+)/i.exec(url ?? '')?.[1];
  return url && host ? { url: url.replace(/\/+$/, ''), host, isCustom } : undefined;
}
