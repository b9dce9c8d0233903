import type { NavigationAction, Router } from '@react-navigation/native';
import { aliases, navigators, type NavigatorTable, type Row } from './routes';
import { screens } from './allScreens';

interface Target {
  name: string;
  params?: { screen?: string; params?: any } & Record<string, unknown>;
}

const tables: Record<string, NavigatorTable> = navigators;

/** The navigator that a row leads into: its own, or the one that its screen draws inside itself. */
const innerNavigator = (name: string, row: Row): NavigatorTable | undefined =>
  tables[row.navigator ?? row.around ?? ''];

export function rowExists(name: string, row: Row): boolean {
  if (!row.navigator) return (row.screen ?? name) in screens;
  return availableRows(tables[row.navigator]).length > 0;
}

/** The rows whose screens the app has already. */
export function availableRows(table: NavigatorTable): [string, Row][] {
  return Object.entries(table.routes).filter(([name, row]) => rowExists(name, row));
}

/**
 * Where a request for a route of `table` really leads: an alias gives what it stands for, and a route whose screen
 * the app lacks, at any depth, gives nothing.
 */
export function resolveTarget(table: NavigatorTable, target: Target): Target | 'missing' | 'elsewhere' {
  const row = table.routes[target.name];
  if (!row) {
    const alias = aliases[target.name];
    if (alias && alias.name in table.routes) return { ...target, ...alias } as Target;
    // The signed-in app is drawn inside `Main`; a request may name its routes from outside.
    if (alias && 'Main' in table.routes)
      return { name: 'Main', params: { screen: alias.name, params: alias.params } };
    return 'elsewhere';
  }
  if (!rowExists(target.name, row)) return 'missing';
  const inner = innerNavigator(target.name, row);
  const { screen, params } = target.params ?? {};
  if (!inner || !screen) return target;
  const nested = resolveTarget(inner, { name: screen, params });
  if (typeof nested === 'string') return 'missing';
  return { name: target.name, params: { ...target.params, screen: nested.name, params: nested.params } };
}

const opens = new Set(['NAVIGATE', 'PUSH', 'REPLACE', 'JUMP_TO', 'POP_TO']);

/** Makes a navigator follow `resolveTarget` for every request that names a route. */
export function followTable(table: NavigatorTable) {
  return (original: Router<any, any>) => ({
    getStateForAction(state: any, action: NavigationAction, options: any) {
      if (!opens.has(action.type)) return original.getStateForAction(state, action, options);
      const target = resolveTarget(table, action.payload as Target);
      if (target === 'missing') return state;
      if (target === 'elsewhere') return original.getStateForAction(state, action, options);
      return original.getStateForAction(
        state,
        { ...action, payload: { ...action.payload, ...target } },
        options,
      );
    },
  });
}
