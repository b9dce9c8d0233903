import { encodeAbiParameters, toFunctionSelector, type Hex } from 'viem';
import type { RpcRequest } from 'kit/rpc/Provider';
import { EnsIpfsResolver } from './EnsIpfsResolver';

const resolver = '0x1111111111111111111111111111111111111111';
const digest = '12'.repeat(32);
const selector = (form: string) => toFunctionSelector(`function ${form}`);
const word = (value: bigint): Hex => `0x${value.toString(16).padStart(64, '0')}`;

/** A chain on which the one name has a resolver with the given answers. */
const chain = (id: string, answers: { supports?: string[]; contenthash?: Hex; content?: Hex } = {}) => {
  const calls: string[] = [];
  const request = async ({ method, params }: RpcRequest): Promise<any> => {
    if (method === 'net_version') return id;
    const data = (params as [{ data: Hex }])[0].data;
    const called = data.slice(0, 10);
    calls.push(called);
    if (called === selector('resolver(bytes32)')) return answers.supports ? word(BigInt(resolver)) : word(0n);
    if (called === selector('supportsInterface(bytes4)'))
      return word(answers.supports!.includes(data.slice(0, 18).slice(10)) ? 1n : 0n);
    if (called === selector('contenthash(bytes32)'))
      return encodeAbiParameters([{ type: 'bytes' }], [answers.contenthash!]);
    return answers.content ?? word(0n);
  };
  return { calls, provider: { request } };
};
const [contentHash, content] = ['bc1c58d1', 'd8389dc5'];
const fileName = 'QmPZ9gcCEpqKTo6aq61g2nXGUhM4iCL3ewB6LDXZCtioEB';

test.each([
  // The published example of this kind of content hash.
  [
    'IPFS',
    '0xe3010170122029f2d17be6139079dc48696d1f582a8530eb9805b561eda517e22a892c7e3f1f',
    { type: 'ipfs-ns', hash: 'QmRAQB6YaCyidP37UdDnjFY5vQuiBrcqdyoW1CuDgwxkD4' },
  ],
  ['Swarm', `0xe40101fa011b20${digest}`, { type: 'swarm-ns', hash: digest }],
] as const)('%s content', async (_kind, contenthash, expected) => {
  const { provider, calls } = chain('1', { supports: [contentHash, content], contenthash });
  await expect(EnsIpfsResolver({ provider, name: 'alice.eth' })).resolves.toEqual(expected);
  expect(calls).not.toContain(selector('content(bytes32)'));
});

test('content of the older kind', async () => {
  const { provider } = chain('5', {
    supports: [content],
    content: '0x12dc1b6e0c0e6b5d5d0d5a4b3b0a8f0f0f9e8d7c6b5a49382716051423324150',
  });
  const { type, hash } = await EnsIpfsResolver({ provider, name: 'alice.eth' });
  expect([type, hash.length, hash.slice(0, 2)]).toEqual(['ipfs-ns', fileName.length, 'Qm']);
});

test.each([
  [chain('56'), 'EnsIpfsResolver - no known ens-ipfs registry for chainId "56"'],
  [chain('1'), 'EnsIpfsResolver - no resolver found for name "alice.eth"'],
  [chain('1', { supports: [content] }), 'EnsIpfsResolver - no content ID found for name "alice.eth"'],
  [
    chain('1', { supports: [] }),
    'EnsIpfsResolver - the resolver for name "alice.eth" is not standard, it should either supports contenthash() or content()',
  ],
])('says why there is nothing: %#', async ({ provider, calls }, message) => {
  await expect(EnsIpfsResolver({ provider, name: 'alice.eth' })).rejects.toThrow(message);
  if (message.includes('chainId')) expect(calls).toEqual([]);
});
