import { setLocale } from 'app/i18n/strings';
import {
  formatAddress,
  isENS,
  renderAccountName,
  renderFullAddress,
  renderShortAddress,
  safeToChecksumAddress,
} from './addresses';
import {
  capitalize,
  findRouteNameFromNavigatorState,
  renderShortText,
  shallowEqual,
  timeoutFetch,
  toLowerCaseEquals,
} from './general';

const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const lower = ADDRESS.toLowerCase();

test('forms of an address', async () => {
  await setLocale('en');
  expect(formatAddress(lower, 'short')).toBe('0xf39F...2266');
  expect(formatAddress(lower, 'mid')).toBe('0xf39Fd6e51aad88F6F4ce6a...2266');
  expect(formatAddress(lower, 'full')).toBe(ADDRESS);
  expect(formatAddress('alice.eth', 'short')).toBe('alice.eth');
  expect(renderShortAddress('')).toBe('');
  expect(renderFullAddress('')).toBe('Not available');
  expect(safeToChecksumAddress(undefined)).toBeUndefined();
  expect(renderAccountName(lower, { [ADDRESS]: { name: 'Savings' } })).toBe('Savings');
  expect(renderAccountName(lower)).toBe('0xf39F...2266');
});

test('names that a resolver may know', () => {
  const names = ['alice.eth', 'a.b-c.xyz', '病院.eth', 'Alice.ETH', 'x.42'];
  const others = [
    'alice',
    'alice.e',
    'alice-.eth',
    '.eth',
    'al ice.eth',
    'a..eth',
    '',
    undefined,
    'a/病.eth',
  ];
  expect(names.filter(isENS)).toEqual(names);
  expect(others.filter(isENS)).toEqual([]);
});

test('small helpers', async () => {
  expect(renderShortText('a'.repeat(13))).toHaveLength(13);
  expect(renderShortText('abcdefghijklmn')).toBe('abcdef...klmn');
  expect([
    toLowerCaseEquals('', ''),
    toLowerCaseEquals(ADDRESS, lower),
    toLowerCaseEquals('a', undefined),
  ]).toEqual([false, true, false]);
  expect([capitalize('scan'), capitalize('')]).toEqual(['Scan', false]);
  expect([shallowEqual({ a: 1 }, { a: 1 }), shallowEqual({ a: undefined }, { b: undefined })]).toEqual([
    true,
    false,
  ]);
  const silent = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => undefined));
  await expect(timeoutFetch('https://silent.test', {}, 5)).rejects.toThrow(/^timeout$/);
  expect(silent.mock.lastCall?.[1]?.signal?.aborted).toBe(true);
  silent.mockRestore();
});

test('the screen in sight', () => {
  const nested = (name: string) => [
    { name: 'Login' },
    {
      name: 'Main',
      state: {
        index: 1,
        routes: [{ name: 'Other' }, { name: 'Tabs', state: { index: 0, routes: [{ name }] } }],
      },
    },
  ];
  expect(findRouteNameFromNavigatorState(nested('Home'))).toBe('WalletView');
  expect(findRouteNameFromNavigatorState(nested('TransactionsHome'))).toBe('TransactionsView');
  expect(findRouteNameFromNavigatorState(nested('Send'))).toBe('Send');
  expect(findRouteNameFromNavigatorState([])).toBeUndefined();
});
