import { screens } from './allScreens';
import { aliases, navigators, type NavigatorTable, type Row } from './routes';

/** A request for a route; a route of an inner navigator is named by `screen` and `params`. */
export interface Target {
  name: string;
  params?: { screen?: string; params?: any } & Record<string, unknown>;
}

/** What is open in a navigator, from bottom to top. */
interface OpenRoutes {
  index?: number;
  routes: readonly { name: string; params?: any; state?: OpenRoutes }[];
}

const tables: Record<string, NavigatorTable | undefined> = navigators;

/** The navigator that a row leads into: its own, or the one that its screen draws inside itself. */
const innerOf = (row: Row | undefined) => tables[row?.navigator ?? row?.around ?? ''];

const initialOf = (table: NavigatorTable) => table.initial ?? Object.keys(table.routes)[0];

function rowExists(name: string, row: Row): boolean {
  const inner = innerOf(row);
  return inner ? availableRows(inner).length > 0 : (row.screen ?? name) in screens;
}

/** The rows whose screens the app has already. */
export function availableRows(table: NavigatorTable): [string, Row][] {
  return Object.entries(table.routes).filter(([name, row]) => rowExists(name, row));
}

/** The routes that lead from `table` to `name`: through what is open, from the top, or else the shortest way. */
function findPath(table: NavigatorTable, name: string, open?: OpenRoutes): string[] | undefined {
  return findOpenPath(table, name, open) ?? findShortestPath(table, name);
}

function findOpenPath(table: NavigatorTable, name: string, open?: OpenRoutes): string[] | undefined {
  if (Object.hasOwn(table.routes, name)) return [name];
  const routes = open?.routes ?? [];
  // Of the tabs, only the chosen one counts as open.
  for (const route of table.form === 'tabs'
    ? routes.filter((_, i) => i === (open?.index ?? 0))
    : [...routes].reverse()) {
    const inner = innerOf(table.routes[route.name]);
    if (!inner) continue;
    // A navigator has no state of its own until something has happened in it.
    const first = { name: route.params?.screen ?? initialOf(inner), params: route.params?.params };
    const path = findOpenPath(inner, name, route.state ?? { routes: [first] });
    if (path) return [route.name, ...path];
  }
  return undefined;
}

function findShortestPath(start: NavigatorTable, name: string): string[] | undefined {
  const queue = [{ table: start, path: [] as string[] }];
  for (let i = 0; i < queue.length; i++) {
    const { table, path } = queue[i];
    if (Object.hasOwn(table.routes, name)) return [...path, name];
    for (const [route, row] of Object.entries(table.routes)) {
      const inner = innerOf(row);
      if (inner) queue.push({ table: inner, path: [...path, route] });
    }
  }
  return undefined;
}

const along = ([name, ...rest]: string[], params: Target['params']): Target => {
  if (!rest.length) return { name, params };
  const inner = along(rest, params);
  return { name, params: { screen: inner.name, params: inner.params } };
};

/**
 * Where a request to `table` really leads, spelled out to the last screen that it names. "missing" when the app lacks
 * that screen, "elsewhere" when the request is for a navigator further out.
 */
export function resolveTarget(
  table: NavigatorTable,
  target: Target,
  open?: OpenRoutes,
): Target | 'missing' | 'elsewhere' {
  const { name, params } = target;
  const row = table.routes[name];
  if (!row) {
    const path = table.searches && findPath(table, aliases[name as keyof typeof aliases] ?? name, open);
    return path ? resolveTarget(table, along(path, params), open) : 'elsewhere';
  }
  const inner = innerOf(row);
  if (!inner) return table.form === 'tabs' || rowExists(name, row) ? target : 'missing';

  const innerOpen = open?.routes.findLast(route => route.name === name)?.state;
  const screen = params?.screen ?? initialOf(inner);
  const nested = resolveTarget(inner, { name: screen, params: params?.params }, innerOpen);
  if (typeof nested === 'string') return table.form === 'tabs' && !params?.screen ? target : 'missing';
  if (!params?.screen) return target;
  return {
    name,
    params: {
      ...params,
      screen: nested.name,
      params: nested.params,
      ...(inner.keepsInitial && { initial: false }),
    },
  };
}
