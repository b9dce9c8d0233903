/*
 * Remembers whether the hosted node service turned the user's country away: two actions without a
 * payload set the flag, and a selector reads it.
 */
import type { RootState } from '../RootState';

export interface RelvoAvailabilityState {
  /** The hosted node service refuses the user's country. */
  isBlocked: boolean;
}

export const RELVO_AVAILABILITY_BLOCKED = 'RELVO_AVAILABILITY_BLOCKED';
export const RELVO_AVAILABILITY_NOT_BLOCKED = 'RELVO_AVAILABILITY_NOT_BLOCKED';

/**
 * Counts as available until an action says otherwise.
 */
const initialState: RelvoAvailabilityState = { isBlocked: false };

export const setRelvoAvailabilityBlocked = () => ({ type: RELVO_AVAILABILITY_BLOCKED }) as const;
export const setRelvoAvailabilityNotBlocked = () => ({ type: RELVO_AVAILABILITY_NOT_BLOCKED }) as const;

/**
 * Accepts a partial state, so the result is undefined when the slice is absent. A plain truth test
 * treats that like false.
 */
export const getRelvoBlockedSelector = (state: Partial<RootState>) => state.relvoAvailability?.isBlocked;

type RelvoAvailabilityAction = ReturnType<
  typeof setRelvoAvailabilityBlocked | typeof setRelvoAvailabilityNotBlocked
>;

export function relvoAvailabilityReducer(
  state = initialState,
  action: RelvoAvailabilityAction,
): RelvoAvailabilityState {
  switch (action.type) {
    case RELVO_AVAILABILITY_BLOCKED:
      return { ...state, isBlocked: true };
    case RELVO_AVAILABILITY_NOT_BLOCKED:
      return { ...state, isBlocked: false };
    default:
      return state;
  }
}
