import type { RootState } from '../RootState';

/** The sheet that explains a network once, when it is added or first switched to. */
export interface NetworkOnboardedState {
  /** Networks whose sheet has been shown, newest first. */
  networkOnboardedState: { network: string; onboarded: boolean }[];
  /** The sheet to show now. */
  networkState: {
    showNetworkOnboarding: boolean;
    nativeToken: string;
    networkType: string;
    networkUrl: string;
  };
  /** The network that the user has just switched to. */
  switchedNetwork: { networkUrl: string; networkStatus: boolean };
}

export const initialState: NetworkOnboardedState = {
  networkOnboardedState: [],
  networkState: { showNetworkOnboarding: false, nativeToken: '', networkType: '', networkUrl: '' },
  switchedNetwork: { networkUrl: '', networkStatus: false },
};

export const showNetworkOnboardingAction = ({
  networkUrl,
  networkType,
  nativeToken,
  showNetworkOnboarding,
}: NetworkOnboardedState['networkState']) =>
  ({ type: 'SHOW_NETWORK_ONBOARDING', networkUrl, networkType, nativeToken, showNetworkOnboarding }) as const;
export const networkSwitched = ({ networkUrl, networkStatus }: NetworkOnboardedState['switchedNetwork']) =>
  ({ type: 'NETWORK_SWITCHED', networkUrl, networkStatus }) as const;
export const onboardNetworkAction = (network: string) =>
  ({ type: 'NETWORK_ONBOARDED', payload: network }) as const;

/** `key` is the type of a built-in network, or the address of a custom one without its last slash. */
export const isNetworkOnboarded = ({ networkOnboarded }: RootState, key: string): boolean =>
  networkOnboarded.networkOnboardedState.some(({ network }) => network === key);

type NetworkOnboardedAction = ReturnType<
  typeof showNetworkOnboardingAction | typeof networkSwitched | typeof onboardNetworkAction
>;

export function networkOnboardedReducer(
  state = initialState,
  action: NetworkOnboardedAction,
): NetworkOnboardedState {
  switch (action.type) {
    case 'SHOW_NETWORK_ONBOARDING': {
      const { showNetworkOnboarding, nativeToken, networkType, networkUrl } = action;
      return { ...state, networkState: { showNetworkOnboarding, nativeToken, networkType, networkUrl } };
    }
    case 'NETWORK_SWITCHED': {
      const { networkUrl, networkStatus } = action;
      return { ...state, switchedNetwork: { networkUrl, networkStatus } };
    }
    case 'NETWORK_ONBOARDED':
      return {
        ...state,
        networkState: initialState.networkState,
        networkOnboardedState: [{ network: action.payload, onboarded: true }, ...state.networkOnboardedState],
      };
    default:
      return state;
  }
}
