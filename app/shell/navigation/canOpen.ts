import { resolveTarget, type Target } from './resolveTarget';
import { navigators, type RouteName } from './routes';

/** False while the screen that a request would end on is still missing. */
export function canOpen(name: RouteName, params?: object): boolean {
  return [navigators.HomeNav, navigators.Root, navigators.OnboardingRootNav].some(
    table => typeof resolveTarget(table, { name, params } as Target) !== 'string',
  );
}
