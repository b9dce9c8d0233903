import { lockCover } from 'app/components/UI/sheets/lockCover';
import { Engine } from 'app/engine/Engine';
import { store } from 'app/store/store';
import { later } from 'kit/controllers/later';
import { appState } from 'platform/appState';

/** Neither in the background nor behind the lock screen. */
export const isInSight = () => appState() === 'active' && !lockCover.get();

/** Whether a message would reach whom it is for. After a log-out the wallet is locked, and the app still in sight. */
export function isWatched(): boolean {
  const { KeyringController } = Engine.context;
  return isInSight() && (!KeyringController.state.vault || KeyringController.isUnlocked());
}

const isBack = () => isWatched() && store.getState().user.userLoggedIn;
const pause = () => new Promise<void>(resolve => later(resolve, 400));

/**
 * Waits until the app is visible and its wallet open, so that the user sees a job's result. Mining takes time, and a user who
 * misses the success message may buy again.
 */
export async function untilSeen(): Promise<void> {
  if (isWatched()) return;
  do {
    while (!isBack()) await pause();
    // The automatic lock may follow the return by a moment.
    await pause();
  } while (!isBack());
}
