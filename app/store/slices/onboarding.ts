export interface OnboardingState {
  /** Arguments of the tracking calls that wait for the user's answer to the analytics question. */
  events: unknown[][];
}

const initialState: OnboardingState = { events: [] };

export const saveOnboardingEvent = (event: unknown[]) => ({ type: 'SAVE_EVENT', event }) as const;
export const clearOnboardingEvents = () => ({ type: 'CLEAR_EVENTS' }) as const;

type OnboardingAction = ReturnType<typeof saveOnboardingEvent | typeof clearOnboardingEvents>;

export function onboardingReducer(state = initialState, action: OnboardingAction): OnboardingState {
  switch (action.type) {
    case 'SAVE_EVENT':
      return { ...state, events: [...state.events, action.event] };
    case 'CLEAR_EVENTS':
      return { ...state, events: [] };
    default:
      return state;
  }
}
