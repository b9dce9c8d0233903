import { hexToBytes, stringToHex } from 'viem/utils';
import { settings } from 'app/buildSettings';
import { generateApproveData, UNLIMITED } from 'app/engine/transactionData';
import { messageLines } from './messageLines';
import { outlineTypedData, type MessageLine } from './outlineTypedData';
import { readPermits } from './readPermits';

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
  // Each of them can let "1.5" read as "15.".
  for (const mark of ['\u202e', '\u200f', '\u061c'])
    expect(personal(stringToHex(`pay 1${mark}.${mark}5`))).toEqual(['pay 1\ufffd.\ufffd5']);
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

const [GOLD, SILVER, THIEF] = ['1', '2', '3'].map(digit => `0x${digit.repeat(40)}`);
const described = (fields: string) =>
  fields.split(', ').map(field => ({ type: field.split(' ')[0], name: field.split(' ')[1] }));
/** Signed for the token `GOLD`, or for a contract that keeps the allowances of others. */
const signedFor = (types: Record<string, string>, message: object) => ({
  types: Object.fromEntries(
    Object.entries({ ...types, EIP712Domain: 'address verifyingContract' }).map(([name, fields]) => [
      name,
      described(fields),
    ]),
  ),
  primaryType: Object.keys(types)[0],
  domain: { verifyingContract: GOLD },
  message,
});
const approval = generateApproveData({ spender: THIEF, value: 'ff' }) as `0x${string}`;
const DETAILS = 'address token, uint160 amount, uint48 expiration, uint48 nonce';

test.each([
  [
    'a permit, with a smaller value beside it',
    { Permit: 'address owner, address spender, uint256 value, uint256 nonce, uint256 deadline' },
    { spender: THIEF, value: '0x07', amount: 1, allowed: false },
    [['approve', GOLD, 7n]],
  ],
  [
    'a permit for all',
    { Permit: 'address holder, address spender, uint256 nonce, uint256 expiry, bool allowed' },
    { spender: THIEF, allowed: true },
    [['approve', GOLD, UNLIMITED]],
  ],
  [
    'a permit for several tokens',
    { PermitBatch: 'Details[] details, address spender, uint256 sigDeadline', Details: DETAILS },
    {
      spender: THIEF,
      details: [
        { token: GOLD, amount: '5', allowed: false },
        { token: SILVER, amount: 6 },
      ],
    },
    [
      ['approve', GOLD, 5n],
      ['approve', SILVER, 6n],
    ],
  ],
  [
    'a transfer once',
    {
      PermitTransferFrom: 'Tokens permitted, address spender, uint256 nonce',
      Tokens: 'address token, uint256 amount',
    },
    { spender: THIEF, permitted: { token: SILVER, amount: 8 } },
    [['approve', SILVER, 8n]],
  ],
  [
    'an authorised transfer',
    { TransferWithAuthorization: 'address from, address to, uint256 value, uint256 validBefore' },
    { to: THIEF, value: 9, validBefore: 1 },
    [['transfer', GOLD, 9n]],
  ],
  [
    'a call that another sends',
    { ForwardRequest: 'address from, address to, uint256 value, bytes data' },
    { to: SILVER, value: 0, data: approval },
    [['approve', SILVER, 255n]],
  ],
  [
    'a permit whose addresses only the signature takes for such',
    { Permit: 'address owner, address spender, uint256 value, uint256 nonce, uint256 deadline' },
    { spender: [THIEF], value: ['7'] },
    [['approve', GOLD, 7n]],
  ],
  [
    'a permit in capital letters',
    { Permit: 'address spender, uint256 value' },
    { spender: THIEF.toUpperCase(), value: 7 },
    [['approve', GOLD, 7n]],
  ],
  [
    'a forwarded call as a list of bytes',
    { ForwardRequest: 'address to, bytes data' },
    { to: [SILVER], data: [...hexToBytes(approval)] },
    [['approve', SILVER, 255n]],
  ],
  [
    "a call of the token's own",
    { MetaTransaction: 'uint256 nonce, address from, bytes functionSignature' },
    { nonce: 0, from: SILVER, functionSignature: approval },
    [['approve', GOLD, 255n]],
  ],
  [
    "a transfer once, with fields of the page's own",
    {
      PermitWitnessTransferFrom: 'Tokens permitted, address spender, address to, bytes data, bool allowed',
      Tokens: 'address token, uint256 amount',
    },
    { spender: THIEF, permitted: { token: SILVER, amount: 8 }, to: SILVER, data: '0x', allowed: false },
    [
      ['approve', GOLD, 0n],
      ['approve', SILVER, 8n],
    ],
  ],
  [
    'a permit for all NFTs',
    { PermitForAll: 'address operator, bool approved, uint256 nonce' },
    { operator: THIEF, approved: true, nonce: 1 },
    [['setApprovalForAll', GOLD, 1n]],
  ],
  [
    'a sale of 40 NFTs, which no wallet may refuse,',
    { BulkOrder: 'Order[40] orders', Order: 'Item[] offer', Item: 'address token, uint256 startAmount' },
    { orders: Array(40).fill({ offer: [{ token: SILVER, startAmount: 1 }] }) },
    [],
  ],
  ['a letter', { Mail: 'address to, uint256 value' }, { to: THIEF, value: 9, spender: THIEF }, []],
] as [string, Record<string, string>, object, unknown[]][])(
  '%s gives away what it says',
  (_, types, message, given) => {
    const permits = readPermits(JSON.stringify(signedFor(types, message)), 'V4');
    expect(permits.map(({ method, token, amount }) => [method, token, amount])).toEqual(given);
    expect(permits.every(({ party }) => party === THIEF)).toBe(true);
  },
);
