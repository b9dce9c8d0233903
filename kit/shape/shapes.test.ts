import {
  chainAddress,
  digits,
  flag,
  id,
  joined,
  json,
  label,
  list,
  number,
  record,
  required,
  text,
  webAddress,
  type Shape,
} from './shapes';

test.each<[string, Shape<unknown>, [given: unknown, read: unknown][], refused: unknown[]]>([
  ['text', text(3), [['', '']], ['four', 1, ['a']]],
  ['label', label(3), [[1.5, '1.5']], [1234, NaN, true]],
  ['number', number, [['-1.50', -1.5]], ['', ' ', '0x10', '1,5', Infinity, [1], true]],
  ['digits', digits, [['018446744073709551617', '18446744073709551617']], [2 ** 53, -1, 1.5, '1e3', '']],
  ['id', id, [[7, 7]], ['../user', '1?a=b', '', 0.5]],
  ['flag', flag, [['false', false]], ['yes', [1], 2]],
  [
    'webAddress',
    webAddress,
    [[' https://a.b/c d ', 'https://a.b/c d']],
    ['javascript:a', 'file:///a', 'https://'],
  ],
  ['chainAddress', chainAddress, [], ['', '0x1234', `0x${'g'.repeat(40)}`]],
  ['joined', joined(',', webAddress), [['http://a, data:x, http://b,', ['http://a', 'http://b']]], [7]],
  ['json', json(list(number, 2)), [['[1, "2", 3]', [1, 2]]], ['[1,', '{}', [1], '']],
])('%s lets through only what it names', (_name, shape, taken, refused) => {
  for (const [given, read] of taken) expect(shape(given)).toEqual(read);
  for (const given of [...refused, null, undefined, { toString: 1 }]) expect(shape(given)).toBeUndefined();
});

test('a wrong field becomes absent, and a broken record spoils only itself', () => {
  const posts = list(record({ postId: required(id), title: text(), likes: number }));
  expect(
    posts([{ postId: 1, title: {}, likes: 0, more: 'x' }, { title: 'No id' }, null, [], { postId: 'b' }]),
  ).toStrictEqual([{ postId: 1, likes: 0 }, { postId: 'b' }]);
});
