/*
 * Checks which facts a collectible yields and which of their links can be opened. Each case adds
 * its own fields to a bare collectible, on chain 56 unless told otherwise.
 */
import { collectibleFacts } from './collectibleFacts';

const address = '0x6B175474E89094C44Da98b954EedeAC495271d0F';
const facts = (more: object, chainId = '56') =>
  collectibleFacts({ address, tokenId: '1', ...more }, chainId, 'https://gateway.test/ipfs/');

test.each([
  ['https://heron.test/1', 'https://heron.test/1'],
  ['ipfs://Qm1/a.png', 'https://gateway.test/ipfs/Qm1/a.png'],
  ['javascript:alert(1)//https://heron.test', undefined],
  ['file:///data/root', undefined],
  ['ethereum:0x1?value=1', undefined],
  ['data:text/html,hello', undefined],
])('the link %p opens %p', (value, link) => {
  // Without a standard or a sale, the first two facts are the source and the link. Their text
  // stays even where opening is refused.
  expect(facts({ externalLink: value, imageOriginal: value }).slice(0, 2)).toMatchObject([
    { value, link },
    { value, link },
  ]);
});

test('only the main network has a page for the contract', () => {
  expect(facts({})).toMatchObject([{ value: '0x6B17...1d0F', link: undefined }]);
  expect(facts({}, '1')[0].link).toBe(`https://explorer.lumacor.test/token/${address}`);
});

test('a last sale is told as far as it makes sense', () => {
  const values = (lastSale: object) => facts({ lastSale }).map(({ value }) => value);
  // The price is in wei: 1500000000000000000 / 10^18 = 1.5.
  expect(values({ event_timestamp: '2022-03-15T12:00:00', total_price: '1500000000000000000' })).toEqual([
    expect.stringContaining('2022'),
    '1.5 ETH',
    '0x6B17...1d0F',
  ]);
  // Neither value can be read, so both rows drop out and only the contract is left.
  expect(values({ event_timestamp: 'soon', total_price: 'a lot' })).toEqual(['0x6B17...1d0F']);
});
