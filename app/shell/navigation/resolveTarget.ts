import { findPath, type InnerParams, type OpenRoutes } from './findPath';
import { aliases, type NavigatorTable } from './routes';
import { hasRoute, innerOf } from './routeTree';

/** A request for a route. */
export interface Target {
  name: string;
  params?: InnerParams;
}

const routeOfAlias: Record<string, string | undefined> = aliases;

/**
 * Spells a request out so that the navigator `table` can follow it: `Amount` becomes
 * `SendFlowView { screen: 'Amount' }`. Gives "elsewhere" when the request is for a navigator further out, and
 * "unknown" when it names an inner screen that is not there.
 */
export function resolveTarget(
  table: NavigatorTable,
  target: Target,
  open?: OpenRoutes,
): Target | 'unknown' | 'elsewhere' {
  // `Home` and `KeldaMe` each name a navigator and its first screen. A request with an inner screen means the navigator.
  if (target.name === table.initial && target.params?.screen && !innerOf(table.routes[target.name]))
    return 'elsewhere';
  if (hasRoute(table, target.name)) return enter(table, target, open);
  const path = table.searches && findPath(table, routeOfAlias[target.name] ?? target.name, open);
  return path ? enter(table, nest(path, target.params), open) : 'elsewhere';
}

/** `['A', 'B']` as `A { screen: 'B', params }`. */
function nest([name, ...rest]: string[], params?: InnerParams): Target {
  if (!rest.length) return { name, params };
  const inner = nest(rest, params);
  return { name, params: { screen: inner.name, params: inner.params } };
}

/** Follows a request for one of the table's own routes down to its screen. */
function enter(table: NavigatorTable, target: Target, open?: OpenRoutes): Target | 'unknown' {
  const { name, params } = target;
  const inner = innerOf(table.routes[name]);
  // A request without an inner screen opens the navigator in its current state.
  if (!inner || !params?.screen) return target;

  const request = { name: params.screen, params: params.params };
  const innerOpen = open?.routes.findLast(route => route.name === name)?.state;
  const found = resolveTarget(inner, request, innerOpen);
  if (typeof found === 'string') return 'unknown';
  const keepInitial = inner.keepsInitial && { initial: false };
  return { name, params: { ...params, screen: found.name, params: found.params, ...keepInitial } };
}
