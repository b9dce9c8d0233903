import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { Engine } from 'app/engine/Engine';
import type { RootState } from 'app/store/RootState';
import type { GasFeeState } from 'kit/controllers/GasFeeController';

const selectEstimates = ({ engine }: RootState) => engine.backgroundState.GasFeeController;

/** What transactions cost at the moment, kept fresh while the screen is there. */
export function useGasEstimates(): GasFeeState {
  useEffect(() => {
    const { GasFeeController } = Engine.context;
    const polling = GasFeeController.getGasFeeEstimatesAndStartPolling();
    return () => void polling.then(token => GasFeeController.stopPolling(token));
  }, []);
  return useSelector(selectEstimates);
}
