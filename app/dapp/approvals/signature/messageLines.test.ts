import { stringToHex } from 'viem/utils';
import { settings } from 'app/buildSettings';
import { messageLines } from './messageLines';
import { outlineTypedData, type MessageLine } from './outlineTypedData';

const asText = (lines: MessageLine[]) =>
  lines.map(({ depth, name, value = '' }) => `${' '.repeat(depth)}${name ? `${name}:` : ''}${value}`);

const personal = (data: string, origin = 'dapp.example', url?: string) =>
  asText(
    messageLines({
      origin,
      page: { url },
      data: { signType: 'personal', messageParams: { data, from: '' } },
    }),
  );

test.each([
  ['market.localhost', `${settings.webAppUrl}/publish?id=1`, true],
  ['market.localhost', `${settings.webAppUrl}/home?next=/publish`, false],
  ['market.localhost', `${settings.webAppUrl}/publisher`, false],
  ['evil.example', 'https://evil.example/publish', false],
  ['wc::market.localhost', `${settings.webAppUrl}/publish`, false],
])('a message of %s at %s is masked: %s', (origin, url, isMasked) =>
  expect(personal(stringToHex('Pay'), origin, url)).toEqual([isMasked ? '*'.repeat(70) : 'Pay']),
);

test('bytes that are no text are shown as they came, and no mark turns the writing round', () => {
  expect(personal('0xff00fe')).toEqual(['0xff00fe']);
  expect(personal(stringToHex('pay \u202e001'))).toEqual(['pay \ufffd001']);
});

const order = (message: object, more: object = {}) => ({
  types: {
    EIP712Domain: [{ name: 'verifyingContract', type: 'address' }],
    Order: [
      { name: 'items', type: 'Item[]' },
      { name: 'allowed', type: 'bool' },
    ],
    Item: [{ name: 'amount', type: 'uint256' }],
    ...more,
  },
  primaryType: 'Order',
  domain: { verifyingContract: '0xabc', name: 'Not signed' },
  message,
});

test('typed data shows what is signed, and nothing that stands beside it', () => {
  const data = order({ note: 'Only a log-in', items: [{ amount: '0x07', free: true }], allowed: '0' });
  expect(asText(outlineTypedData(JSON.stringify(data), 'V4'))).toEqual([
    'items:',
    ' 0:',
    '  amount:7',
    'allowed:true',
    'domain:',
    ' verifyingContract:0xabc',
  ]);
});

test.each([
  ['a text for a list', order({ items: 'abc' })],
  ['a number for a structure', order({ items: [5] })],
  ['thousands of entries', order({ items: Array(4000).fill({ amount: 1 }) })],
  [
    'a deep nest',
    order(JSON.parse(`${'{"next":'.repeat(40)}null${'}'.repeat(40)}`), {
      Order: [{ name: 'next', type: 'Order' }],
    }),
  ],
])('typed data with %s is refused', (_, data) => expect(() => outlineTypedData(data, 'V4')).toThrow());
