import { act } from '@testing-library/react-native';
import type { AppStateName } from '../appState';

/** In place of `platform/appState`, for tests in which the user leaves the app and comes back. */
let current: AppStateName = 'active';
const listeners = new Set<(state: AppStateName) => void>();

export const appState = () => current;

export function onAppState(listener: (state: AppStateName) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const setAppState = (state: AppStateName): Promise<void> =>
  act(async () => {
    current = state;
    [...listeners].forEach(listener => listener(state));
  });
