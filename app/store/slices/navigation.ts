/*
 * Keeps the name of the current route, 'WalletView' until setCurrentRoute gives another, and hands
 * it out through getCurrentRoute.
 */
import type { RootState } from '../RootState';

export interface NavigationState {
  currentRoute: string;
}

export const SET_CURRENT_ROUTE = 'SET_CURRENT_ROUTE';

const initialState: NavigationState = { currentRoute: 'WalletView' };

export const setCurrentRoute = (route: string) => ({ type: SET_CURRENT_ROUTE, payload: { route } }) as const;

export const getCurrentRoute = (state: RootState) => state.navigation.currentRoute;

export function navigationReducer(
  state = initialState,
  action: ReturnType<typeof setCurrentRoute>,
): NavigationState {
  // Other actions get the same object back, so readers see no change.
  return action.type === SET_CURRENT_ROUTE ? { ...state, currentRoute: action.payload.route } : state;
}
