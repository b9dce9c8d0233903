import { shallowEqual, useSelector } from 'react-redux';
import { getBlockExplorerName } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import { blockExplorerSelector } from 'app/transactions/blockExplorerSelector';

interface ExplorerLinks {
  name: string;
  openToken(address: string): void;
  openTokenList(): void;
}

/** Where tokens can be looked up on the current network; nothing when it has no block explorer. */
export function useExplorerLinks(): ExplorerLinks | undefined {
  const explorer = useSelector(blockExplorerSelector, shallowEqual);
  if (!explorer) return undefined;
  const { url, isCustom } = explorer;
  return {
    name: isCustom ? (getBlockExplorerName(url) ?? strings('swaps.block_explorer')) : 'Etherscan',
    openToken: address => openWebPage(`${url}/token/${address}`, strings('swaps.verify')),
    openTokenList: () => openWebPage(`${url}/tokens/`, strings('swaps.find_token_address')),
  };
}
