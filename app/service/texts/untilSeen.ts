import { lockCover } from 'app/components/UI/sheets/lockCover';
import { store } from 'app/store/store';
import { later } from 'kit/controllers/later';
import { appState } from 'platform/appState';

/** Neither in the background nor behind the lock screen. */
export const isInSight = () => appState() === 'active' && !lockCover.get();

const isBack = () => isInSight() && store.getState().user.userLoggedIn;
const pause = () => new Promise<void>(resolve => later(resolve, 400));

/**
 * Waits until the user can read how a job has ended. A block takes its time, and whoever misses the news of a
 * purchase buys again.
 */
export async function untilSeen(): Promise<void> {
  if (isInSight()) return;
  do {
    while (!isBack()) await pause();
    // The automatic lock may follow the return by a moment.
    await pause();
  } while (!isBack());
}
