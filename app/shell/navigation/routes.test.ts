import { screenNames } from '../testing/screenNames';
import { screens } from './allScreens';
import { navigators, type NavigatorTable } from './routes';

test('every screen of the table is there, and no screen lacks a route', () => {
  expect(Object.keys(screens).sort()).toEqual([...screenNames].sort());
});

test.each(Object.entries<NavigatorTable>(navigators))('%s names only what the table has', (_, table) => {
  const inner = Object.values(table.routes).flatMap(row => row.navigator ?? row.around ?? []);
  expect(Object.keys(navigators)).toEqual(expect.arrayContaining(inner));
  if (table.initial) expect(table.routes).toHaveProperty(table.initial);
});
