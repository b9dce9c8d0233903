import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { Engine } from 'app/engine/Engine';
import { entrance } from './entrance';
import { resolveTarget, type Target } from './resolveTarget';
import type { NavigatorTable } from './routes';

type AnyRouter = Router<any, any>;
type Step = (state: NavigationState) => NavigationState | null;

const LOCK = 'LockScreen';
const opening = new Set(['NAVIGATE', 'PUSH', 'REPLACE', 'JUMP_TO', 'POP_TO']);

const withRoutes = (state: NavigationState, routes: NavigationState['routes']): NavigationState => ({
  ...state,
  routes,
  index: routes.length - 1,
});

const isCovered = (state: NavigationState) => state.routes.at(-1)?.name === LOCK;
const uncovered = (state: NavigationState) => withRoutes(state, state.routes.slice(0, -1));

/** Screens go on with their work while the wallet is locked: whatever they open or close lies below the lock. */
function belowLock(state: NavigationState, step: Step): NavigationState | null {
  if (!isCovered(state)) return step(state);
  const next = step(uncovered(state));
  // A second lock takes the place of the first, which may have spent its attempts.
  if (!next || isCovered(next)) return next;
  return withRoutes(next, [...next.routes, ...state.routes.slice(-1)]);
}

/** Only the lock screen takes itself away, once the wallet is open. Undefined for steps back from below it. */
function leaveLock(state: NavigationState, { source }: NavigationAction): NavigationState | undefined {
  if (source && !source.startsWith(LOCK)) return undefined;
  const mayLeave = source === state.routes.at(-1)?.key && Engine.context.KeyringController.isUnlocked();
  return mayLeave ? uncovered(state) : state;
}

/**
 * Gives a navigator the app's rules. `navigate` goes back to a screen that is open already, and finds aliases and the
 * routes of inner navigators; a missing screen opens nothing; nothing gets above the lock screen.
 */
export const followTable = (table: NavigatorTable) => (original: AnyRouter) => {
  function act(state: NavigationState, action: NavigationAction, options: any): NavigationState | null {
    if (!opening.has(action.type)) return original.getStateForAction(state, action, options);
    const target = resolveTarget(table, action.payload as Target, state);
    if (target === 'elsewhere') return null;
    if (target === 'missing') return state;
    const { name, params } = target;
    if (table.routes[name].alone)
      return original.getRehydratedState({ routes: [entrance(name, params)] }, options);
    // Whoever only goes back to a screen leaves it its params.
    const manner = action.type === 'NAVIGATE' && { pop: true, ...(!params && { merge: true }) };
    const payload = { ...action.payload, ...manner, name, params };
    return original.getStateForAction(state, { ...action, payload }, options);
  }

  return {
    getStateForAction(state: NavigationState, action: NavigationAction, options: any) {
      const goesBack = action.type === 'GO_BACK' || action.type === 'POP';
      const left = goesBack && isCovered(state) ? leaveLock(state, action) : undefined;
      return left ?? belowLock(state, below => act(below, action, options));
    },
    getStateForRouteFocus: (state: NavigationState, key: string) =>
      belowLock(state, below => original.getStateForRouteFocus(below, key)),
  } as Partial<AnyRouter>;
};
