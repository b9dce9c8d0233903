import { resetTo } from 'app/navigation/navigation';
import type { Navigation } from 'app/navigation/routeTypes';
import { useAutoLock } from './useAutoLock';

/** Onboarding has no lock screen, and nothing that is worth coming back to. */
const toLogin: Navigation = { navigate: () => resetTo('Login') };

/** Draws nothing. Locks a wallet that is open before the main screen is, as during its first backup. */
export function OnboardingLock() {
  useAutoLock(toLogin);
  return null;
}
