import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { HEIGHTS, layOutHistory } from './layOutHistory';
import { splitTransactionHistory } from './splitTransactionHistory';
import { filterByAddressAndNetwork } from './transactionFilters';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const OTHER = '0x70997970c51812dc3a010c7d01b50e0d17dc79c8';
const TOKEN = '0x405E7454E71AEfe8897438Adc08E3f3e6d49Dfc1';

const record = (id: string, time: number, status: string, nonce = 0, change: object = {}) =>
  Object.freeze({
    id,
    time,
    status,
    chainId: '56',
    transactionHash: `0x${id}`,
    transaction: { from: ME.toLowerCase(), to: OTHER, nonce: `0x${nonce}` },
    ...change,
  }) as TransactionRecord;

const incoming = { transaction: { from: OTHER, to: ME.toLowerCase(), nonce: '0x1' } };
const transfer = (contractAddress: string) => ({
  isTransfer: true,
  transferInformation: { contractAddress },
});

const layOut = (records: TransactionRecord[], importTime?: number, fontScale?: number) =>
  layOutHistory(
    splitTransactionHistory(Object.freeze(records), ME, importTime, () => true),
    importTime,
    fontScale,
  );
const keys = (records: TransactionRecord[], importTime?: number) =>
  layOut(records, importTime).map(({ key }) => key);

test.each<[string, object, boolean]>([
  ['sent', {}, true],
  ['received', incoming, true],
  ['between others', { transaction: { from: OTHER } }, false],
  ['on another chain', { chainId: '1', networkID: '56' }, false],
  ['old, on this network', { chainId: undefined, networkID: '56' }, true],
  ['old, on another network', { chainId: undefined, networkID: '1' }, false],
  ['not approved yet', { status: 'unapproved' }, false],
  ['a listed token', transfer(TOKEN.toLowerCase()), true],
  ['a token that nobody asked for', transfer(OTHER), false],
])('the filter: %s', (_, change, expected) => {
  const tx = record('a', 1, 'confirmed', 0, change);
  expect(filterByAddressAndNetwork(tx, [{ address: TOKEN }], ME, '56', '56')).toBe(expected);
});

test.each<[string, TransactionRecord[], string[]]>([
  ['a lone pending transaction shows', [record('a', 1, 'submitted')], ['a']],
  [
    'what is under way comes first and hides nothing',
    [record('a', 1, 'confirmed'), record('b', 2, 'submitted', 1), record('c', 3, 'failed', 2)],
    ['b', 'c', 'a'],
  ],
  ['the latest attempt stands for its nonce', [record('a', 1, 'submitted'), record('b', 2, 'signed')], ['b']],
  ['a mined nonce waits no more', [record('a', 1, 'submitted'), record('b', 2, 'confirmed')], ['b']],
  [
    'the nonces of others do not count',
    [
      record('a', 3, 'submitted', 1),
      record('b', 2, 'confirmed', 1, incoming),
      record('c', 1, 'confirmed', 1, transfer(TOKEN)),
    ],
    ['a', 'b', 'c'],
  ],
  [
    'tokens that left show once, with the transaction that moved them, and those that came with it too',
    [
      record('a', 1, 'confirmed', 1, { transactionHash: '0xaa' }),
      record('b', 2, 'confirmed', 1, { transactionHash: '0xaa', ...transfer(TOKEN) }),
      record('c', 3, 'confirmed', 1, { transactionHash: '0xaa', ...transfer(TOKEN), ...incoming }),
      record('d', 4, 'confirmed', 1, { transactionHash: '0xbb', ...transfer(TOKEN) }),
    ],
    ['d', 'c', 'a'],
  ],
  ['an id shows once', [record('a', 1, 'failed'), record('a', 2, 'confirmed')], ['a']],
])('%s', (_, records, expected) => expect(keys(records)).toEqual(expected));

test.each([
  [30, ['import', 'new', 'old']],
  [20, ['new', 'import', 'old']],
  [15, ['new', 'import', 'old']],
  [5, ['new', 'old', 'import']],
])('an account that came at %i is marked there', (importTime, expected) => {
  expect(keys([record('old', 10, 'confirmed'), record('new', 20, 'confirmed')], importTime)).toEqual(
    expected,
  );
});

test('items know their places, also with buttons and large type', () => {
  const { row, actions, marker } = HEIGHTS;
  const items = layOut([record('a', 1, 'confirmed'), record('b', 9, 'submitted', 1)], 5, 2);
  expect(items.map(({ offset }) => offset / 2)).toEqual([0, row + actions, row + actions + marker]);
});
