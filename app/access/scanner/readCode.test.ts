import { readCode } from './readCode';

const ADDRESS = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const KEY = '46'.repeat(32);
const PHRASE = `${'test '.repeat(11)}junk`;

const read = (text: string, unlocked = true) =>
  readCode(text, { unlocked, chainId: '56', openLink: link => /^(https|ethereum):/.test(link) });

test.each([
  [PHRASE, { seed: PHRASE }],
  [KEY, { private_key: KEY }],
  [`0X${KEY}`, { private_key: KEY }],
  ['0x1234', { target_address: '0x1234', action: 'send-eth' }],
  ['see wc:topic@1', { walletConnectURI: 'see wc:topic@1' }],
  ['test '.repeat(12).trim(), 'test '.repeat(12).trim()],
  [
    `ethereum:${ADDRESS}?value=1e18`,
    {
      scheme: 'ethereum',
      target_address: ADDRESS,
      parameters: { value: `${10n ** 18n}` },
      action: 'send-eth',
    },
  ],
])('%s is given to the opener', (text, result) => {
  expect(read(text)).toEqual({ kind: 'result', result, text });
});

test('an address becomes a link of the present chain', () => {
  expect(read(ADDRESS)).toEqual({
    kind: 'result',
    result: { scheme: 'ethereum', target_address: ADDRESS, chain_id: '56', action: 'send-eth' },
    text: `ethereum:${ADDRESS}@56`,
  });
});

test('a link that calls a contract is never taken for a recipient', () => {
  expect(read(`ethereum:${ADDRESS}/transfer?address=${ADDRESS}&uint256=1`)).toEqual({ kind: 'link' });
  expect(read('https://example.org')).toEqual({ kind: 'link' });
});

test('a locked wallet reads only phrases and pairing codes', () => {
  const texts = [PHRASE, 'see vexel-sync:a|@|b', ADDRESS, KEY, 'https://example.org'];
  expect(texts.map(text => read(text, false).kind)).toEqual([
    'result',
    'pairing',
    'locked',
    'locked',
    'locked',
  ]);
});
