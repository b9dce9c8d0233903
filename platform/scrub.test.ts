import { scrub, scrubText } from './scrub';

const phrase = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const key = '4f3edf983ac636a65a842ce7c78d9aa706d3b113bce9c46f30d7d21715b23b1d';

test.each([
  ['an address with passwords', 'GET https://host/user/updatePassword/old/new%20one?x=1 failed', /old|new/],
  ['a key', `bad key 0x${key}`, /4f3e/],
  ['a phrase', `cannot import "${phrase}"`, /winner/],
  ['a phrase as a list', JSON.stringify(phrase.split(' ')), /winner/],
  ['a named secret', '[{"password":"a \\"b\\" c","x":1}]', /a \\|b/],
])('removes %s from a text', (_name, text, secret) => {
  expect(scrubText(text)).toContain('[removed]');
  expect(scrubText(text)).not.toMatch(secret);
});

test('leaves ordinary reports readable', () => {
  const text =
    'Error: the node at http://localhost:8545 answered 500 to eth_call of 0x52908400098527886E0F7030069857D2E4169EE7';
  expect(scrubText(text)).toBe(text);
});

test('copies records without secrets, whatever their shape', () => {
  const record: Record<string, unknown> = {
    amount: 5n,
    error: Object.assign(new Error('no'), { status: 3 }),
    nested: { newPassword: 'secret', words: phrase.split(' '), list: [key, 1] },
    call: () => 1,
  };
  record.self = record;
  expect(scrub(record)).toEqual({
    amount: '5',
    error: { name: 'Error', message: 'no', status: 3 },
    nested: { newPassword: '[removed]', words: '[removed]', list: ['[removed]', 1] },
    call: undefined,
    self: '[…]',
  });
});
