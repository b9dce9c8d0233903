import type { NavigationState } from '@react-navigation/native';
import { dismissActionSheets } from 'app/components/UI/sheets/ActionSheet';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import { hideToast } from 'app/components/UI/sheets/Toast';
import { dismissAlerts } from 'platform/alert';
import { closeSecrets } from './closeSecrets';

type Routes = readonly { name: string; state?: { routes: Routes } }[];

const has = (routes: Routes | undefined, name: string): boolean =>
  !!routes?.some(route => route.name === name || has(route.state?.routes, name));

/** Keeps what is drawn above the screens in step with the lock screen, and leaves no secrets below it. */
export function followLock(state?: NavigationState): void {
  const isCovered = has(state?.routes, 'LockScreen');
  // Screens go on below the lock, so one of them may open a secret later.
  if (state && isCovered) closeSecrets(state);
  if (isCovered === lockCover.get()) return;
  // The lock screen gave way to the log-in: dialogs of the unmounted screens must not be answerable there.
  if (!isCovered && !has(state?.routes, 'HomeNav')) {
    dismissAlerts();
    dismissActionSheets();
    hideToast();
  }
  lockCover.set(isCovered);
}
