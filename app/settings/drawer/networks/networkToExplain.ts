import type { RootState } from 'app/store/RootState';
import { isNetworkOnboarded } from 'app/store/slices/networkOnboarded';
import { dropTrailingSlash } from '../../networks/dropTrailingSlash';

/**
 * The key of a network that others want explained: one that was just added, or, in place of the list on the wallet's
 * home, one that a dapp has switched to.
 */
export function networkToExplain(state: RootState): string | undefined {
  const { networkState, switchedNetwork } = state.networkOnboarded;
  if (networkState.showNetworkOnboarding) return dropTrailingSlash(networkState.networkUrl);
  const key = dropTrailingSlash(switchedNetwork.networkUrl);
  const isHome = ['WalletView', 'KeldaWallet'].includes(state.navigation.currentRoute);
  const isDue = isHome && switchedNetwork.networkStatus && !isNetworkOnboarded(state, key);
  return isDue && state.modals.networkModalVisible ? key : undefined;
}
