import { appState, onAppState } from './appState';

/** Waits until the user comes back to the app. */
export const untilReturn = () =>
  new Promise<void>(resolve => {
    const stop = onAppState(state => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });

/** An app in the background may put nothing on the screen: neither a question nor another app. */
export async function inFront(): Promise<void> {
  if (appState() !== 'active') await untilReturn();
}
