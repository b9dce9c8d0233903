import { deploy, type Contract } from 'sandbox/contracts/deploy';
import { startChain, type Chain } from 'sandbox/startChain';
import { stringToHex, type Address } from 'viem';
import { MULTICALL } from '../rpc/ContractReader';
import { countedNode } from '../testing/countedNode';
import { startService } from '../testing/startService';
import { AssetsContractController } from './AssetsContractController';

let chain: Chain;
let account: Address;
let other: Address;
let token: Contract;
beforeAll(async () => {
  chain = await startChain();
  [account, other] = await chain.rpc('eth_accounts');
  token = await deploy(chain, 'ERC20', ['Gold', 'GLD', 6, 70n]);
});
afterAll(() => chain.stop());

const contractsOn = (url = chain.url) => {
  const provider = countedNode(url);
  const contracts = new AssetsContractController();
  contracts.configure({ provider });
  return { contracts, requests: provider.requests };
};

test('many questions of one moment travel in few requests, and singly on a chain without a multicall', async () => {
  const silent = '0x00000000000000000000000000000000000000ff';
  const { contracts, requests } = contractsOn();
  const ask = () =>
    contracts.getBalancesInSingleCall(account, [...Array(49).fill(token.address), silent] as string[]);

  expect(await ask()).toEqual({ [token.address]: 70n });
  expect(requests).toHaveLength(51); // one attempt, then one for each
  requests.length = 0;
  await ask();
  expect(requests).toHaveLength(50);

  await deploy(chain, 'Multicall', [], { at: MULTICALL });
  const fresh = contractsOn();
  const balances = await Promise.all(
    Array.from({ length: 100 }, () => fresh.contracts.getERC20BalanceOf(token.address, account)),
  );
  expect(balances).toEqual(Array(100).fill(70n));
  expect(fresh.requests).toHaveLength(2);
});

test('tells what a contract is and what an account has of it', async () => {
  const { contracts } = contractsOn();
  const id = String(2n ** 200n + 7n);
  const pieces = await deploy(chain, 'ERC721', ['Art', 'ART']);
  await pieces.write('mint', other, BigInt(id), 'ipfs://piece');
  const editions = await deploy(chain, 'ERC1155', ['Prints', 'PRT']);
  await editions.write('mint', account, BigInt(id), 5n, 'ipfs://print');

  const standardsOf = (address: string) =>
    Promise.all([
      contracts.supportsStandard(address, 'ERC721'),
      contracts.supportsStandard(address, 'ERC1155'),
    ]);
  expect(await standardsOf(token.address)).toEqual([false, false]);
  expect(await standardsOf(pieces.address)).toEqual([true, false]);
  expect(await standardsOf(editions.address)).toEqual([false, true]);
  expect(await standardsOf(account)).toEqual([false, false]);
  expect(await contracts.getERC721TokenURI(pieces.address, id)).toBe('ipfs://piece');
  expect(await contracts.getERC1155TokenURI(editions.address, id)).toBe('ipfs://print');
  expect(await contracts.getERC1155BalanceOf(account, editions.address, id)).toBe(5n);
});

test('tokens without a symbol, or with an early form of it', async () => {
  const { contracts } = contractsOn();
  const plain = await deploy(chain, 'ERC20WithoutSymbol', [5n]);
  await expect(contracts.getERC721AssetSymbol(plain.address)).rejects.toThrow();
  expect(await contracts.getERC20BalanceOf(plain.address, account)).toBe(5n);

  // Answers every call with the 32 bytes "MKR".
  const early = '0x00000000000000000000000000000000000000ee';
  const word = stringToHex('MKR', { size: 32 }).slice(2);
  await chain.rpc('anvil_setCode', early, `0x7f${word}60005260206000f3`);
  expect(await contracts.getERC721AssetSymbol(early)).toBe('MKR');
});

test.each([
  ['nonsense', { '/': '<html>' }],
  ['an answer that is no data', { '/': { id: 1, jsonrpc: '2.0', result: 'zero' } }],
  ['an error', { '/': { id: 1, jsonrpc: '2.0', error: { code: -32005, message: 'limit exceeded' } } }],
])('a node that gives %s is an error, not an empty balance', async (_, answers) => {
  const service = await startService(answers);
  const { contracts } = contractsOn(service.url);
  await expect(contracts.getERC20BalanceOf(token.address, account)).rejects.toThrow();
  await expect(contracts.getBalancesInSingleCall(account, [token.address, MULTICALL])).rejects.toThrow();
  await expect(contracts.supportsStandard(token.address, 'ERC721')).rejects.toThrow();
  await service.stop();
});
