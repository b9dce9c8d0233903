import { resolveTarget, type Target } from './resolveTarget';
import { navigators } from './routes';

/** False while the screen that a request would end on is still missing. */
export function canOpen(name: string, params?: object): boolean {
  return [navigators.HomeNav, navigators.Root, navigators.OnboardingRootNav].some(
    table => typeof resolveTarget(table, { name, params } as Target) !== 'string',
  );
}
