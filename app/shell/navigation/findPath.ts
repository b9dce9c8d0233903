import type { NavigatorTable } from './routes';
import { hasRoute, initialOf, innerOf } from './routeTree';

/** The parameters that open a navigator at one of its routes. */
export interface InnerParams {
  screen?: string;
  params?: InnerParams;
}

/** What is open in a navigator, from bottom to top. */
export interface OpenRoutes {
  index?: number;
  routes: readonly { name: string; params?: InnerParams; state?: OpenRoutes }[];
}

/**
 * The routes that lead from `table` down to the route `name`. Several stacks may have that route, such as the contacts:
 * the one that the user is in comes first, and the nearest one otherwise.
 */
export const findPath = (table: NavigatorTable, name: string, open?: OpenRoutes): string[] | undefined =>
  findOpenPath(table, name, open) ?? findShortestPath(table, name);

/** The open routes of a navigator, the topmost first. Of the tabs, only the chosen one counts as open. */
const fromTop = (table: NavigatorTable, { routes, index = 0 }: OpenRoutes) =>
  table.form === 'tabs' ? routes.slice(index, index + 1) : [...routes].reverse();

function findOpenPath(table: NavigatorTable, name: string, open?: OpenRoutes): string[] | undefined {
  if (hasRoute(table, name)) return [name];
  for (const route of open ? fromTop(table, open) : []) {
    const inner = innerOf(table.routes[route.name]);
    if (!inner) continue;
    // A navigator has no state until something has happened in it. Until then it shows what it was opened with.
    const first = { name: route.params?.screen ?? initialOf(inner), params: route.params?.params };
    const path = findOpenPath(inner, name, route.state ?? { routes: [first] });
    if (path) return [route.name, ...path];
  }
  return undefined;
}

function findShortestPath(start: NavigatorTable, name: string): string[] | undefined {
  const queue = [{ table: start, path: [] as string[] }];
  for (const { table, path } of queue) {
    if (hasRoute(table, name)) return [...path, name];
    for (const [route, row] of Object.entries(table.routes)) {
      const inner = innerOf(row);
      if (inner) queue.push({ table: inner, path: [...path, route] });
    }
  }
  return undefined;
}
