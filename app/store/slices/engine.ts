/** The states of the wallet's controllers, by the controllers' names, as the engine shows them. */
export type BackgroundState = Record<
  | 'AccountTrackerController'
  | 'AddressBookController'
  | 'AssetsContractController'
  | 'CollectiblesController'
  | 'TokenListController'
  | 'CurrencyRateController'
  | 'KeyringController'
  | 'PersonalMessageManager'
  | 'NetworkController'
  | 'PhishingController'
  | 'PreferencesController'
  | 'TokenBalancesController'
  | 'TokenRatesController'
  | 'TokensController'
  | 'TransactionController'
  | 'TypedMessageManager'
  | 'SwapsController'
  | 'GasFeeController'
  | 'TokenDetectionController'
  | 'CollectibleDetectionController',
  any
>;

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
      if (state.backgroundState[key as keyof BackgroundState] === value) return state;
      return { ...state, backgroundState: { ...state.backgroundState, [key]: value } };
    }
    default:
      return state;
  }
}
