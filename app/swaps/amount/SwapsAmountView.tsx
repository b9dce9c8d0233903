/*
 * The screen on which a swap begins. It settles the source address, has the lists and the liveness
 * of swaps fetched, and shows either the introduction or the form, whose finished parameters it
 * hands to SwapsQuotesView. The form's key holds network and address, so a change of either
 * discards the chosen tokens and the amount.
 */
import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { getSwapsAmountNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import { NATIVE_SWAPS_TOKEN_ADDRESS } from 'app/engine/swaps';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { chainIdSelector } from 'app/store/slices/engine';
import { setSwapsHasOnboarded, swapsHasOnboardedSelector } from 'app/store/slices/swaps';
import type { ThemeColors } from 'app/theme/theme';
import { useCloseFlow } from '../parts/useCloseFlow';
import { SwapForm } from './SwapForm';
import { SwapsOnboarding } from './SwapsOnboarding';
import { useSwapsOpening } from './useSwapsOpening';

/** The first screen of a swap: what is traded for what, and how much of it. */
export function SwapsAmountView({ navigation, route }: ScreenProps<'SwapsAmountView'>) {
  const dispatch = useDispatch();
  const chainId = useSelector(chainIdSelector);
  const hasOnboarded = useSelector(swapsHasOnboardedSelector);
  // Lower case, because the form and useSwapsOpening look it up in the token list by strict
  // equality.
  const sourceAddress = route.params?.sourceToken?.toLowerCase() ?? NATIVE_SWAPS_TOKEN_ADDRESS;
  const isLoading = useSwapsOpening(sourceAddress, useCloseFlow(navigation));
  useHeader(
    navigation,
    useCallback((colors: ThemeColors) => getSwapsAmountNavbar(navigation, {}, colors), [navigation]),
  );

  // Stays below the hooks, which React needs in the same order at each render. Loading therefore
  // goes on behind the introduction.
  if (!hasOnboarded)
    return <SwapsOnboarding setHasOnboarded={flag => dispatch(setSwapsHasOnboarded(flag))} />;
  return (
    // On another network the same address is another token.
    <SwapForm
      key={`${chainId} ${sourceAddress}`}
      sourceAddress={sourceAddress}
      isLoading={isLoading}
      onGetQuotes={params => navigation.navigate('SwapsQuotesView', params)}
    />
  );
}
