import { useSelector } from 'react-redux';
import { findBlockExplorerForRpc, getBlockExplorerName, RPC } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { getEtherscanBaseUrl } from 'app/shell/explorerLinks';
import type { RootState } from 'app/store/RootState';
import { dropTrailingSlash } from './networks/dropTrailingSlash';

/** The selected account's page on the explorer of the current network; nothing where there is none. */
export function useAccountExplorer(): { label: string; url: string; title: string } | undefined {
  const { type, rpcTarget = '' } = useSelector(
    ({ engine }: RootState) => engine.backgroundState.NetworkController.provider,
  );
  const { selectedAddress, frequentRpcList } = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController,
  );
  const base = type === RPC ? findBlockExplorerForRpc(rpcTarget, frequentRpcList) : getEtherscanBaseUrl(type);
  // A custom network keeps whatever was typed as its explorer.
  const title = /^https?:\/\/(?:[^/?#]*@)?([^/?#:]+)/i.exec(base ?? '')?.[1];
  if (!base || !title || !selectedAddress) return undefined;
  return {
    label:
      type === RPC
        ? `${strings('drawer.view_in')} ${getBlockExplorerName(base)}`
        : strings('drawer.view_in_etherscan'),
    url: `${dropTrailingSlash(base)}/address/${selectedAddress}`,
    title,
  };
}
