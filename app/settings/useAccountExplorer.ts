/*
 * Combines the current network's explorer with the selected account into a label, an address to
 * open and a title.
 */
import { shallowEqual, useSelector } from 'react-redux';
import { getBlockExplorerName } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { blockExplorerSelector } from 'app/transactions/blockExplorerSelector';

/** The selected account's page on the explorer of the current network; nothing where there is none. */
export function useAccountExplorer(): { label: string; url: string; title: string } | undefined {
  // Compares field by field, so a new object with the same contents causes no new drawing.
  const explorer = useSelector(blockExplorerSelector, shallowEqual);
  const selectedAddress = useSelector(selectedAddressSelector);
  if (!explorer || !selectedAddress) return undefined;
  // A custom explorer without a known name is called by its host.
  return {
    label: explorer.isCustom
      ? `${strings('drawer.view_in')} ${getBlockExplorerName(explorer.url) ?? explorer.host}`
      : strings('drawer.view_in_etherscan'),
    url: `${explorer.url}/address/${selectedAddress}`,
    title: explorer.host,
  };
}
