import { navigators, type NavigatorTable, type Row } from './routes';

const tables: Record<string, NavigatorTable | undefined> = navigators;

/** The navigator that a row leads into: its own, or the one that its screen draws inside itself. */
export const innerOf = (row: Row | undefined) => tables[row?.navigator ?? row?.around ?? ''];

export const initialOf = (table: NavigatorTable) => table.initial ?? Object.keys(table.routes)[0];

export const hasRoute = (table: NavigatorTable, name: string) => Object.hasOwn(table.routes, name);
