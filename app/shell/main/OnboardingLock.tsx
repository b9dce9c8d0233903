import { resetTo } from 'app/navigation/navigation';
import type { Navigation } from 'app/navigation/routeTypes';
import { useAutoLock } from './useAutoLock';

/** Onboarding has no lock screen and no state worth keeping, so locking goes straight to the log-in. */
const toLogin: Navigation = { navigate: () => resetTo('Login') };

/** Locks a wallet that is unlocked before the main screen exists, as during its first backup. Renders nothing. */
export function OnboardingLock() {
  useAutoLock(toLogin);
  return null;
}
