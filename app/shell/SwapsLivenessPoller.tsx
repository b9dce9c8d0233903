/*
 * Keeps asking whether swaps are live, for as long as the chain allows swaps and the store says
 * they are not. The answer goes into the store, so a true one turns isWanted off, and the effect's
 * clean-up then ends the polling.
 */
import { useCallback, useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { isSwapsAllowed } from 'app/engine/swaps';
import { chainIdSelector } from 'app/store/slices/engine';
import { setSwapsLiveness, swapsLivenessSelector } from 'app/store/slices/swaps';
import { onAppState } from 'platform/appState';

const { LIVENESS_POLLING_FREQUENCY } = AppDefaults.SWAPS;

/** Asks until swaps are live on the present chain; draws nothing. */
export function SwapsLivenessPoller() {
  const dispatch = useDispatch();
  const chainId = useSelector(chainIdSelector);
  const isLive = useSelector(swapsLivenessSelector);
  const hasChecked = useRef(false);
  const isWanted = isSwapsAllowed(chainId) && !isLive;

  const check = useCallback(async () => {
    // A failed request leaves this false, so it is stored as not live and the polling goes on.
    let live = false;
    try {
      live = await Engine.context.SwapsController.fetchSwapsFeatureLiveness(chainId);
    } catch (error) {
      void AppLogger.error(error, 'Swaps: error while fetching swaps liveness');
    }
    dispatch(setSwapsLiveness(live, chainId));
  }, [chainId, dispatch]);

  useEffect(() => {
    if (!isWanted) return undefined;
    // The ref outlives a change of chain. The effect then starts again with the new check, but its
    // first request comes from the interval or a return to the app.
    if (!hasChecked.current) {
      hasChecked.current = true;
      void check();
    }
    const timer = setInterval(check, LIVENESS_POLLING_FREQUENCY);
    const stopListening = onAppState(state => {
      if (state === 'active') void check();
    });
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [isWanted, check]);

  return null;
}
