import { useSelector } from 'react-redux';
import { isSwapsAllowed, NATIVE_SWAPS_TOKEN_ADDRESS } from 'app/engine/swaps';
import type { Navigation } from 'app/navigation/routeTypes';
import { chainIdSelector } from 'app/store/slices/engine';
import { swapsLivenessSelector, swapsTokensObjectSelector } from 'app/store/slices/swaps';
import { SwapEntryButton } from './SwapEntryButton';

/** The swap button for one token, or for the coin where none is named. */
export function SwapAction({ token, navigation }: { token?: string; navigation: Navigation }) {
  const chainId = useSelector(chainIdSelector);
  const isLive = useSelector(swapsLivenessSelector);
  const offered = useSelector(swapsTokensObjectSelector);
  const params = { sourceToken: token || NATIVE_SWAPS_TOKEN_ADDRESS };
  return (
    <SwapEntryButton
      isFeatureLive={isLive}
      isNetworkAllowed={isSwapsAllowed(chainId)}
      isAssetAllowed={!token || token.toLowerCase() in offered}
      onPress={() => navigation.navigate('Swaps', { screen: 'SwapsAmountView', params })}
    />
  );
}
