/*
 * Asks the swaps controller for liveness, tokens, metadata and top assets when the screen opens,
 * and again when the network or source address changes. Liveness is taken from the answer itself,
 * while the token list is read from the store.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { trackAnonymously } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { isSwapsAllowed, isSwapsNativeAsset } from 'app/engine/swaps';
import { chainIdSelector } from 'app/store/slices/engine';
import { setSwapsLiveness, swapsControllerTokens, swapsTokensSelector } from 'app/store/slices/swaps';

/**
 * Refreshes the lists and asks whether swaps are live; `close` is called when they are not. Tells whether the first
 * tokens are still on their way.
 */
export function useSwapsOpening(sourceAddress: string, close: () => void): boolean {
  const dispatch = useDispatch();
  const chainId = useSelector(chainIdSelector);
  const tokens = useSelector(swapsTokensSelector);
  const hasTokens = !!useSelector(swapsControllerTokens);
  const [askedOn, setAskedOn] = useState<string>();

  // An effect event sees the latest tokens and close without being a dependency; otherwise each
  // new list would start the requests again.
  const hear = useEffectEvent((isLive: boolean) => {
    dispatch(setSwapsLiveness(isLive, chainId));
    if (!isLive) return close();
    trackAnonymously('SWAPS_OPENED', {
      source: isSwapsNativeAsset({ address: sourceAddress }) ? 'MainView' : 'TokenView',
      activeCurrency: tokens.find(token => token.address === sourceAddress)?.symbol,
      chain_id: chainId,
    });
  });

  useEffect(() => {
    if (!isSwapsAllowed(chainId)) {
      hear(false);
      return undefined;
    }
    const { SwapsController } = Engine.context;
    // The clean-up clears this, so a late answer for an earlier network cannot close the flow.
    let isCurrent = true;
    // With catch before then, a failed request arrives as undefined and counts as not live, which
    // closes the flow.
    void SwapsController.fetchSwapsFeatureLiveness(chainId)
      .catch(error => void AppLogger.error(error, 'Swaps: error while fetching swaps liveness'))
      .then(isLive => isCurrent && hear(!!isLive));
    Promise.all([
      SwapsController.fetchAggregatorMetadataWithCache(),
      SwapsController.fetchTopAssetsWithCache(),
    ]).catch(error =>
      AppLogger.error(error, 'Swaps: Error while updating agg metadata and top assets in amount view'),
    );
    // A failure also counts as asked, so the wait ends even without tokens.
    void SwapsController.fetchTokenWithCache()
      .catch(error => void AppLogger.error(error, 'Swaps: Error while fetching tokens in amount view'))
      .then(() => isCurrent && setAskedOn(chainId));
    return () => {
      isCurrent = false;
    };
  }, [chainId, sourceAddress]);

  // Comparing with chainId instead of keeping a flag lets the wait begin anew on another network.
  return !hasTokens && askedOn !== chainId;
}
