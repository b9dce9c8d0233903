import type { NavigationAction, NavigationState } from '@react-navigation/native';
import { isWalletLocked } from 'app/navigation/entrance';

const LOCK = 'LockScreen';

const withRoutes = (state: NavigationState, routes: NavigationState['routes']): NavigationState => ({
  ...state,
  routes,
  index: routes.length - 1,
});

const lockOf = ({ routes }: NavigationState) => (routes.at(-1)?.name === LOCK ? routes.at(-1) : undefined);
const withoutLock = (state: NavigationState) => withRoutes(state, state.routes.slice(0, -1));

/**
 * Screens go on with their work while the wallet is locked, and may open or close others. So the lock screen is
 * lifted off, the change is made below it, and it is put back on top.
 */
export function changeBelowLock(
  state: NavigationState,
  change: (state: NavigationState) => NavigationState | null,
): NavigationState | null {
  const lock = lockOf(state);
  if (!lock) return change(state);
  const changed = change(withoutLock(state));
  if (!changed) return null;
  // If the change added a new lock screen, that one is kept, since the old one may have used up its unlock attempts.
  return lockOf(changed) ? changed : withRoutes(changed, [...changed.routes, lock]);
}

/**
 * Whether a "back" action would close the lock screen. It comes from the hardware button (no source) or a lock screen.
 */
export function aimsAtLock(state: NavigationState, { type, source }: NavigationAction): boolean {
  const goesBack = type === 'GO_BACK' || type === 'POP';
  return goesBack && !!lockOf(state) && (!source || source.startsWith(LOCK));
}

/** Only the lock screen that is showing may take itself away, and only once the wallet is open. */
export function leaveLock(state: NavigationState, { source }: NavigationAction): NavigationState {
  const mayLeave = source === lockOf(state)?.key && !isWalletLocked();
  return mayLeave ? withoutLock(state) : state;
}
