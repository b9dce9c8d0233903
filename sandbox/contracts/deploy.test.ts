/*
 * Tries the compiled contracts and the deploy helpers on a real local chain. All tests share one
 * chain and its accounts, started once and stopped at the end, so what one test deploys is still
 * there for the next. Each makes its own contracts, and balances are checked on those alone.
 */
import { encodeFunctionData, getAddress, namehash, type Address } from 'viem';
import { startChain, type Chain } from '../startChain';
import { fingerprint, readSources } from './compile';
import compiled from './compiled.json';
import { contractAt, deploy } from './deploy';
import { deployEns, ENS_REGISTRY } from './ens';

let chain: Chain;
let accounts: Address[];
beforeAll(async () => {
  chain = await startChain();
  // The node may give addresses in lower case, while viem decodes them with checksum capitals;
  // without this the `toBe` comparisons of addresses would fail.
  accounts = (await chain.rpc<Address[]>('eth_accounts')).map(address => getAddress(address));
});
afterAll(() => chain.stop());

// Fails after a change of any `.sol` file until compile.ts has been run again.
test('the compiled contracts are those of the sources', () => {
  expect(compiled.sources).toBe(fingerprint(readSources()));
});

test('a token stands at the address that was asked for, and moves', async () => {
  const at = '0x1234567890123456789012345678901234567890';
  // The supply is counted in minimal units whatever the decimals: 1000 less the 400 moved leaves
  // 600.
  const token = await deploy(chain, 'ERC20', ['Gold', 'GLD', 6, 1000n], { at });
  expect(token.address).toBe(at);
  expect(await token.read('symbol')).toBe('GLD');
  await token.write('transfer', accounts[1], 400n);
  expect(await token.read('balanceOf', accounts[0])).toBe(600n);
  // This account holds nothing. The reason comes from `transact`, which repeats a reverted
  // transaction as an `eth_call` so that the node reports why.
  await expect(token.send(accounts[2], 'transfer', accounts[1], 1n)).rejects.toThrow('exceeds balance');
});

test('pieces keep ids beyond 2^53', async () => {
  // The node has no key for this sender, so `transact` impersonates it and gives it coins first.
  // Later `write` calls on this contract come from it as well.
  const pieces = await deploy(chain, 'ERC721', ['Art', 'ART'], { from: ENS_REGISTRY });
  // 9007199254740993 is the first whole number that a JavaScript number cannot hold; it would
  // round to 9007199254740992 and name another piece.
  const id = 2n ** 53n + 1n;
  await pieces.write('mint', accounts[0], id, 'ipfs://piece');
  await pieces.send(accounts[0], 'transferFrom', accounts[0], accounts[1], id);
  expect(await pieces.read('ownerOf', id)).toBe(accounts[1]);
  expect(await pieces.read('tokenOfOwnerByIndex', accounts[1], 0n)).toBe(id);
  const editions = await deploy(chain, 'ERC1155', ['Prints', 'PRT']);
  await editions.write('mint', accounts[0], id, 5n, 'ipfs://print');
  await editions.write('safeTransferFrom', accounts[0], accounts[1], id, 2n, '0x');
  expect(await editions.read('balanceOf', accounts[1], id)).toBe(2n);
});

test('one multicall reads many, also where one fails', async () => {
  const token = await deploy(chain, 'ERC20WithoutSymbol', [70n]);
  const multicall = await deploy(chain, 'Multicall');
  const balance = encodeFunctionData({ abi: token.abi, functionName: 'balanceOf', args: [accounts[0]] });
  const results = await multicall.read('aggregate3', [
    { target: token.address, allowFailure: true, callData: balance },
    { target: token.address, allowFailure: true, callData: '0x95d89b41' },
  ]);
  // The failed call is reported in its place and does not undo the one before it.
  expect(results.map((result: { success: boolean }) => result.success)).toEqual([true, false]);
  // The return data is the raw 32-byte word, not decoded by the token's ABI, and `BigInt` reads it
  // as hex.
  expect(BigInt(results[0].returnData)).toBe(70n);
});

test('names lead to addresses and back', async () => {
  // Alice has a contenthash and so gets the full resolver; Bob has none and gets the plain one,
  // which the last check relies on.
  await deployEns(chain, { 'alice.eth': { address: accounts[0], contenthash: '0xe301' }, 'bob.eth': {} });
  const registry = contractAt(chain, 'ENSRegistry', ENS_REGISTRY);
  const resolverOf = async (name: string) =>
    contractAt(chain, 'ENSResolver', await registry.read('resolver', namehash(name)));
  const alice = await resolverOf('alice.eth');
  expect(await alice.read('addr', namehash('alice.eth'))).toBe(accounts[0]);
  expect(await alice.read('supportsInterface', '0xbc1c58d1')).toBe(true);
  // Reverse names use the address in lower case without `0x`; checksum capitals would hash to a
  // different node.
  const reverse = `${accounts[0].slice(2).toLowerCase()}.addr.reverse`;
  expect(await (await resolverOf(reverse)).read('name', namehash(reverse))).toBe('alice.eth');
  expect(await (await resolverOf('bob.eth')).read('supportsInterface', '0xbc1c58d1')).toBe(false);
});
