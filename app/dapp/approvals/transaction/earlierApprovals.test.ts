import type { Address } from 'viem';
import { Engine } from 'app/engine/Engine';
import { SHARED_ALLOWANCES } from 'kit/controllers/AssetsContractController';
import { HttpNode } from 'kit/rpc/HttpNode';
import { deploy } from 'sandbox/contracts/deploy';
import { startChain, type Chain } from 'sandbox/startChain';
import { readEarlierApprovals } from './earlierApprovals';

let chain: Chain;
beforeAll(async () => {
  chain = await startChain();
});
afterAll(() => chain.stop());

test('an earlier approval counts with what there is to take, or with all NFTs of a collection', async () => {
  const [me, exchange] = await chain.rpc<Address[]>('eth_accounts');
  const token = (symbol: string) => deploy(chain, 'ERC20', [symbol, symbol, 18, 50n]);
  const [limited, unlimited, untouched] = [await token('A'), await token('B'), await token('C')];
  const [shared, expired] = [await token('D'), await token('E')];
  await limited.write('approve', exchange, 7n);
  await unlimited.write('approve', exchange, 2n ** 256n - 1n);
  const sites = await deploy(chain, 'SharedAllowances', [], { at: SHARED_ALLOWANCES });
  for (const [{ address, write }, until] of [
    [shared, 2 ** 40],
    [expired, 1],
  ] as const) {
    await write('approve', SHARED_ALLOWANCES, 9n);
    await sites.write('approve', address, exchange, 2n ** 160n - 1n, until);
  }
  const [herons, owls] = [
    await deploy(chain, 'ERC721', ['Herons', 'HERON']),
    await deploy(chain, 'ERC721', ['Owls', 'OWL']),
  ];
  await herons.write('setApprovalForAll', exchange, true);

  const { AssetsContractController, CollectiblesController, TokensController } = Engine.init({}).context;
  AssetsContractController.configure({ provider: new HttpNode(chain.url, '56') });
  const addresses = (contracts: { address: Address }[]) =>
    contracts.map(({ address }) => ({ address })) as [];
  jest.spyOn(TokensController, 'state', 'get').mockReturnValue({
    ...TokensController.state,
    // What is listed as a token may be none.
    tokens: addresses([limited, unlimited, untouched, shared, expired, owls]),
  });
  jest.spyOn(CollectiblesController, 'state', 'get').mockReturnValue({
    ...CollectiblesController.state,
    collectibleContracts: addresses([herons, owls]),
  });

  const found = await readEarlierApprovals(me, exchange);
  expect(found.map(({ method, token: of, party, amount }) => [method, of, party, amount])).toEqual([
    ['approve', limited.address, exchange, 7n],
    ['approve', unlimited.address, exchange, 50n],
    ['approve', shared.address, exchange, 9n],
    ['setApprovalForAll', herons.address, exchange, 1n],
  ]);
  await chain.stop();
  await expect(readEarlierApprovals(me, exchange)).rejects.toThrow();
});
