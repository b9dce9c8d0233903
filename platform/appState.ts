import { AppState } from 'react-native';

export type AppStateName = 'active' | 'background';

const nameOf = (state: string | null): AppStateName => (state === 'background' ? 'background' : 'active');

/** In the browser, a hidden tab is the background. */
export const appState = (): AppStateName => nameOf(AppState.currentState);

/** A permission question or a fingerprint prompt counts as background for a moment. */
export function onAppState(listener: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', state => listener(nameOf(state)));
  return () => subscription.remove();
}
