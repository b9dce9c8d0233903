/*
 * Holds the controllers' states in the store, one entry for each controller name. One action swaps
 * in the whole record and the other replaces a single entry. The selectors at the end read the
 * chain, account and ticker from it, and other slices build their own selectors on them.
 */
import type { EngineState as BackgroundState } from 'app/engine/Engine';
import type { RootState } from '../RootState';

/** The mirror of the wallet's controllers, by their names. */
export interface EngineState {
  backgroundState: BackgroundState;
}

const initialState: EngineState = { backgroundState: {} as BackgroundState };

/** All controllers' states at once, in place of whatever was restored. */
export const initBackgroundState = (backgroundState: BackgroundState) =>
  ({ type: 'INIT_BG_STATE', backgroundState }) as const;
/** The new state of one controller. */
export const updateBackgroundState = (key: string, value: unknown) =>
  ({ type: 'UPDATE_BG_STATE', key, value }) as const;

type EngineAction = ReturnType<typeof initBackgroundState | typeof updateBackgroundState>;

export function engineReducer(state = initialState, action: EngineAction): EngineState {
  switch (action.type) {
    case 'INIT_BG_STATE':
      return { ...state, backgroundState: action.backgroundState };
    case 'UPDATE_BG_STATE': {
      const { key, value } = action;
      // Compared by reference: the same object again leaves the state as it was, so a controller's
      // change is seen only when it arrives as a new object.
      if (state.backgroundState[key as keyof BackgroundState] === value) return state;
      return { ...state, backgroundState: { ...state.backgroundState, [key]: value } };
    }
    default:
      return state;
  }
}

/**
 * Undefined until NetworkController has an entry, as the state starts from an empty record.
 */
export const chainIdSelector = (state: RootState): string =>
  state.engine.backgroundState.NetworkController?.provider.chainId as string;
export const selectedAddressSelector = (state: RootState): string =>
  state.engine.backgroundState.PreferencesController?.selectedAddress;
export const tickerSelector = (state: RootState): string | undefined =>
  state.engine.backgroundState.NetworkController?.provider.ticker;
