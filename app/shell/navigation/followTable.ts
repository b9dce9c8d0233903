import type {
  NavigationAction,
  NavigationState,
  Router,
  RouterConfigOptions,
} from '@react-navigation/native';
import { entrance } from 'app/navigation/entrance';
import { aimsAtLock, changeBelowLock, leaveLock } from './lockOnTop';
import { resolveTarget, type Target } from './resolveTarget';
import type { NavigatorTable } from './routes';

type PlainRouter = Router<NavigationState, NavigationAction>;

const opening = new Set(['NAVIGATE', 'PUSH', 'REPLACE', 'JUMP_TO', 'POP_TO']);

/**
 * Gives a navigator the app's rules. `navigate` goes back to a screen that is open already, and finds aliases and the
 * routes of inner navigators; nothing gets above the lock screen.
 */
export const followTable =
  (table: NavigatorTable) =>
  <Original>(original: Original) =>
    withRules(table, original as PlainRouter) as Partial<Original>;

function withRules(table: NavigatorTable, original: PlainRouter): Partial<PlainRouter> {
  /** The state after the action; null passes the action on to the navigator further out. */
  function follow(state: NavigationState, action: NavigationAction, options: RouterConfigOptions) {
    if (!opening.has(action.type)) return original.getStateForAction(state, action, options);

    const target = resolveTarget(table, action.payload as Target, state);
    if (target === 'elsewhere') return null;
    if (target === 'unknown') return state;
    if (table.routes[target.name].alone)
      return original.getRehydratedState({ routes: [entrance(target.name, target.params)] }, options);

    // `pop` returns to a screen that is open instead of opening it twice; `merge` leaves it its params when none come.
    const manner = action.type === 'NAVIGATE' && { pop: true, ...(!target.params && { merge: true }) };
    const payload = { ...action.payload, ...manner, name: target.name, params: target.params };
    return original.getStateForAction(state, { ...action, payload }, options);
  }

  return {
    getStateForAction: (state, action, options) =>
      aimsAtLock(state, action)
        ? leaveLock(state, action)
        : changeBelowLock(state, below => follow(below, action, options) as NavigationState | null),
    getStateForRouteFocus: (state, key) =>
      changeBelowLock(state, below => original.getStateForRouteFocus(below, key)) ?? state,
  };
}
