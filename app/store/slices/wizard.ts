import type { RestoreAction } from '../restoreAction';

export interface WizardState {
  /** Step of the wallet tour; 0 while it is not running. */
  step: number;
}

const initialState: WizardState = { step: 0 };

/** The tour's steps 1 to 4 are about the wallet. These two follow: one inside the drawer, and the last in the browser. */
export const TOUR_DRAWER_STEP = 5;
export const TOUR_SEARCH_STEP = 6;

export const setOnboardingWizardStep = (step: number) =>
  ({ type: 'SET_ONBOARDING_WIZARD_STEP', step }) as const;

type WizardAction = RestoreAction | ReturnType<typeof setOnboardingWizardStep>;

export function wizardReducer(state = initialState, action: WizardAction): WizardState {
  switch (action.type) {
    case 'RESTORE':
      return { ...initialState };
    case 'SET_ONBOARDING_WIZARD_STEP':
      return { ...state, step: action.step };
    default:
      return state;
  }
}
