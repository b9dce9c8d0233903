import { encodeAbiParameters, getAddress, namehash, toFunctionSelector } from 'viem';
import { Engine } from './Engine';
import { doENSLookup, doENSReverseLookup, isDefaultAccountName } from './ens';

const REGISTRY = '0x00000000000c2e074ec69a0dfb2997ba6c7d2e1e';
const RESOLVER = getAddress(`0x${'5'.repeat(40)}`);
const ALICE = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const MALLORY = '0x3C44CdDdB6a900fa2b585dd299e03d12FA4293BC';

const addresses = new Map<string, string>([
  [namehash('alice.eth'), ALICE],
  [namehash('аlice.eth'), MALLORY],
  [namehash('alice\u200e.eth'), MALLORY],
]);
const reverse = (address: string) => namehash(`${address.slice(2).toLowerCase()}.addr.reverse`);
const names = new Map([
  [reverse(ALICE), 'Alice.eth'],
  [reverse(MALLORY), 'alice.eth'],
]);

const request = jest.fn(async ({ params: [{ to, data }] }: any) => {
  const node = `0x${data.slice(10)}` as const;
  const answer = (type: string, value?: string) =>
    value ? encodeAbiParameters([{ type }], [value]) : `0x${'0'.repeat(64)}`;
  if (to.toLowerCase() === REGISTRY)
    return answer('address', addresses.has(node) || names.has(node) ? RESOLVER : undefined);
  return data.startsWith(toFunctionSelector('addr(bytes32)'))
    ? answer('address', addresses.get(node))
    : answer('string', names.get(node));
});

beforeEach(() => {
  request.mockClear();
  jest
    .spyOn(Engine, 'context', 'get')
    .mockReturnValue({ NetworkController: { provider: { request } } } as never);
});

test('a name leads to its address, on networks that have names', async () => {
  expect(await doENSLookup('Alice.ETH', '1')).toBe(ALICE);
  expect(await doENSLookup('nobody.eth', '1')).toBeUndefined();
  expect(await doENSLookup('аlice.eth', '1')).toBe(MALLORY);
  // Nobody could see the difference.
  expect(await doENSLookup('alice\u200e.eth', '1')).toBeUndefined();
  request.mockClear();
  expect(await doENSLookup('alice.eth', '56')).toBeUndefined();
  expect(await doENSLookup('alice.eth')).toBeUndefined();
  expect(request).not.toHaveBeenCalled();
  request.mockRejectedValueOnce(new Error('offline'));
  expect(await doENSLookup('alice.eth', '1')).toBeUndefined();
});

test('an address has the name only that leads back to it, in the form that names have', async () => {
  for (const name of ['alice.eth', 'аlice.eth']) {
    names.set(reverse(MALLORY), name);
    expect(await doENSReverseLookup(MALLORY, '1')).toBeUndefined();
  }
  expect(await doENSReverseLookup(ALICE, '1')).toBe('alice.eth');
  request.mockClear();
  expect(await doENSReverseLookup(ALICE, '1')).toBe('alice.eth');
  expect(request).not.toHaveBeenCalled();
  expect(await doENSReverseLookup(ALICE, '56')).toBeUndefined();
});

test('which labels the wallet gave', () => {
  const labels = [
    'Account 12',
    'Account ',
    'account 1',
    'Account  1',
    'Account 1a',
    'My Account 1',
    '',
    'Account',
  ];
  expect(labels.filter(isDefaultAccountName)).toEqual(['Account 12', 'Account ']);
});
