import type { Navigation, ParamsArgument, RouteName } from './routeTypes';

interface MissingScreens {
  canOpen(name: RouteName, params?: object): boolean;
  sayLater(): void;
}

let missing: MissingScreens = { canOpen: () => true, sayLater() {} };

/** Only the shell knows which screens the app has, so it hands that in at the start. */
export function knowMissingScreens(known: MissingScreens): void {
  missing = known;
}

/** False while the screen that a request would end on is still missing. */
export const canOpen = (name: RouteName, params?: object): boolean => missing.canOpen(name, params);

/** Opens a route, or says in one line that its screen is still to come. True when it opened. */
export function openOrSayLater<Name extends RouteName>(
  navigation: Navigation,
  route: Name,
  ...params: ParamsArgument<Name>
): boolean {
  const exists = canOpen(route, (params as [object?])[0]);
  if (exists) navigation.navigate(route, ...params);
  else missing.sayLater();
  return exists;
}
