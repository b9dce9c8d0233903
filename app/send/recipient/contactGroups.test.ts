/*
 * Checks the grouping of contacts by initial, with input order kept inside each group.
 */
import { groupContacts } from './contactGroups';

// 'Others' is sorted like any title, so it lands between 'B' and 'Z'.
test('one group for each initial, however it is written, and one for all without', () => {
  const contacts = ['zoe', 'alex', '7th', 'Ben', 'Ann', undefined].map(name => ({ address: '0x', name }));
  const groups = groupContacts(contacts, 'Others');
  expect(groups.map(group => [group.title, ...group.contacts.map(({ name }) => name)])).toEqual([
    ['A', 'alex', 'Ann'],
    ['B', 'Ben'],
    ['Others', '7th', undefined],
    ['Z', 'zoe'],
  ]);
});
