import { showToast } from 'app/components/UI/Toast';
import { strings } from 'app/i18n/strings';
import { canOpen } from './canOpen';
import type { Navigation } from './navigation';
import type { RouteName } from './routes';

/** Opens a route, or says in one line that its screen is still to come. True when it opened. */
export function openOrSayLater(navigation: Navigation, route: RouteName, params?: object): boolean {
  const exists = canOpen(route, params);
  if (exists) navigation.navigate(route, params);
  else showToast(strings('navigation.later'));
  return exists;
}
