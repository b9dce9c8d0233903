import { CommonActions, type NavigationState } from '@react-navigation/native';
import { navigationRef } from 'app/navigation/navigation';
import { navigators, type NavigatorTable } from './routes';
import { innerOf } from './routeTree';

/** What remains open without the screens that show a phrase or a key. A navigator that had nothing else goes too. */
function withoutSecrets(table: NavigatorTable, state: NavigationState): NavigationState {
  const routes = state.routes.flatMap(route => {
    const row = table.routes[route.name];
    const inner = innerOf(row);
    if (row.secret) return [];
    if (!inner || !route.state) return [route];
    const rest = withoutSecrets(inner, route.state as NavigationState);
    if (rest === route.state) return [route];
    return rest.routes.length ? [{ ...route, state: rest }] : [];
  });
  const isSame = routes.length === state.routes.length && routes.every((one, i) => one === state.routes[i]);
  return isSame ? state : { ...state, routes, index: Math.min(state.index, routes.length - 1) };
}

/** Closes the screens that show a phrase or a key, wherever they are open. */
export function closeSecrets(state: NavigationState): void {
  const rest = withoutSecrets(navigators.Root, state);
  if (rest !== state) navigationRef.dispatch(CommonActions.reset(rest));
}
