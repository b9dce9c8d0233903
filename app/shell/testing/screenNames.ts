import { navigators, type NavigatorTable } from '../navigation/routes';

/** Every screen that the route table names. */
export const screenNames = [
  ...new Set(
    Object.values<NavigatorTable>(navigators)
      .flatMap(table => Object.entries(table.routes))
      .filter(([, row]) => !row.navigator)
      .map(([name, row]) => row.screen ?? name),
  ),
];
