/*
 * Repeats the check in two ways that take turns: a chain of timeouts in the foreground, each set
 * after the last check has ended, and a background timer while the app is away. The app state
 * switches between them.
 */
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { store } from 'app/store/store';
import { appState, onAppState, type AppStateName } from 'platform/appState';
import { startBackgroundTimer } from 'platform/backgroundTimer';

/** Looks for incoming transactions while the signed-in app lives, as far as the user allows outside services. */
export function startTransactionChecks(): () => void {
  let next: ReturnType<typeof setTimeout> | undefined;
  let stopBackground: (() => void) | undefined;
  let stopped = false;

  const check = async () => {
    if (store.getState().privacy.thirdPartyApiMode) await Engine.refreshTransactionHistory();
  };
  const foregroundPass = async () => {
    clearTimeout(next);
    await check();
    // Asked after the wait, because the app may have left or been stopped meanwhile, and a timer
    // set now would outlive that.
    if (stopped || appState() === 'background') return;
    // Another pass may have set its timer during the wait, and only one chain may go on.
    clearTimeout(next);
    next = setTimeout(foregroundPass, AppDefaults.TX_CHECK_NORMAL_FREQUENCY);
  };

  const follow = (state: AppStateName) => {
    if (state === 'background') {
      // A repeated background report keeps the timer that is already running.
      stopBackground ??= startBackgroundTimer(() => void check(), AppDefaults.TX_CHECK_BACKGROUND_FREQUENCY);
    } else if (stopBackground) {
      stopBackground();
      stopBackground = undefined;
      void foregroundPass();
    }
  };

  void foregroundPass();
  follow(appState());
  const unsubscribe = onAppState(follow);
  return () => {
    stopped = true;
    clearTimeout(next);
    stopBackground?.();
    unsubscribe();
  };
}
