import { deploy, type Contract } from 'sandbox/contracts/deploy';
import { startChain, type Chain } from 'sandbox/startChain';
import { encodePacked, getAddress, keccak256, zeroHash, type Address } from 'viem';
import { HttpNode } from '../rpc/HttpNode';
import { Source } from '../testing/Source';
import { startService, type TestService } from '../testing/startService';
import { AssetsContractController } from './AssetsContractController';
import { CollectibleDetectionController } from './CollectibleDetectionController';
import { CollectiblesController } from './CollectiblesController';
import { throughGateway } from './collectibleMetadata';
import { until } from '../testing/until';

let chain: Chain;
let web: TestService;
let alice: Address;
let bob: Address;
let pieces: Contract;
const ID = String(2n ** 53n + 1n);

beforeAll(async () => {
  chain = await startChain();
  web = await startService();
  [alice, bob] = (await chain.rpc<Address[]>('eth_accounts')).map(address => getAddress(address));
});
beforeEach(async () => {
  pieces = await deploy(chain, 'ERC721', ['Art', 'ART']);
  await pieces.write('mint', alice, BigInt(ID), 'ipfs://HASH/1.json');
  web.answers['/ipfs/HASH/1.json'] = {
    name: 'Sunrise',
    image: 'ipfs://HASH/1.png',
    animation_url: 'ipfs://HASH/1.mp4',
  };
});
afterAll(() => Promise.all([chain.stop(), web.stop()]));

function start(url = chain.url) {
  const contracts = new AssetsContractController();
  contracts.configure({ provider: new HttpNode(url, '56') });
  const preferences = new Source({
    selectedAddress: '',
    ipfsGateway: `${web.url}/ipfs/`,
    useCollectibleDetection: true,
  });
  const network = new Source({ network: 'loading', provider: { type: 'rpc' as const, chainId: '1' } });
  const collectibles = new CollectiblesController({
    onPreferencesStateChange: preferences.subscribe,
    onNetworkStateChange: network.subscribe,
    getERC721AssetName: address => contracts.getERC721AssetName(address),
    getERC721AssetSymbol: address => contracts.getERC721AssetSymbol(address),
    getERC721TokenURI: (address, id) => contracts.getERC721TokenURI(address, id),
    getERC721OwnerOf: (address, id) => contracts.getERC721OwnerOf(address, id),
    getERC1155BalanceOf: (account, address, id) => contracts.getERC1155BalanceOf(account, address, id),
    getERC1155TokenURI: (address, id) => contracts.getERC1155TokenURI(address, id),
  });
  const select = (selectedAddress: string, chainId = '56') => {
    preferences.set({ selectedAddress });
    network.set({ network: chainId, provider: { type: 'rpc', chainId } });
  };
  return { collectibles, preferences, network, select };
}

test('adds what the account holds, with its exact id and what it says of itself', async () => {
  const { collectibles, select } = start();
  select(alice);
  await collectibles.addCollectible(pieces.address.toLowerCase(), ID);
  const address = getAddress(pieces.address);
  expect(collectibles.state.collectibles).toEqual([
    {
      address,
      tokenId: ID,
      standard: 'ERC721',
      name: 'Sunrise',
      image: 'ipfs://HASH/1.png',
      animation: `${web.url}/ipfs/HASH/1.mp4`,
    },
  ]);
  expect(collectibles.state.allCollectibleContracts[alice]['56']).toEqual([
    { address, name: 'Art', symbol: 'ART' },
  ]);

  // Adding it again changes nothing. Then the metadata changes, and then the gateway fails: the last metadata is kept.
  const before = collectibles.state;
  await collectibles.addCollectible(address, ID);
  expect(collectibles.state).toBe(before);
  web.answers['/ipfs/HASH/1.json'] = { name: 'Sunset' };
  await collectibles.addCollectible(address, ID);
  web.answers['/ipfs/HASH/1.json'] = '<html>';
  await collectibles.addCollectible(address, ID);
  expect(collectibles.state.collectibles).toMatchObject([{ name: 'Sunset', image: 'ipfs://HASH/1.png' }]);
});

test('editions name their document by id, and documents may travel inside the address', async () => {
  const { collectibles, select } = start();
  select(alice);
  const editions = await deploy(chain, 'ERC1155', ['Prints', 'PRT']);
  web.answers[`/${'0'.repeat(62)}ff`] = { name: 'Print' };
  await editions.write('mint', alice, 255n, 3n, `${web.url}/{id}`);
  const document = Buffer.from(JSON.stringify({ name: '日の出' })).toString('base64');
  await editions.write('mint', alice, 1n, 3n, `data:application/json;base64,${document}`);
  await collectibles.addCollectible(editions.address, '255');
  await collectibles.addCollectible(editions.address, 1);
  expect(collectibles.state.collectibles).toMatchObject([
    { name: 'Print', standard: 'ERC1155' },
    { name: '日の出', tokenId: '1' },
  ]);
});

test('of what others send beyond the first hundred, only the name and a short picture address are kept', async () => {
  const { collectibles, select } = start();
  select(alice);
  const address = getAddress(pieces.address);
  const listed = Array.from({ length: 100 }, (_, id) => ({ address, tokenId: String(id) }));
  collectibles.update({ allCollectibles: { [alice]: { '56': listed } } });
  const image = `data:image/png;base64,${'A'.repeat(40_000)}`;
  web.answers['/ipfs/HASH/1.json'] = { name: 'Gift', description: 'Claim it', image };
  await collectibles.addCollectible(address, ID, { isDetected: true });
  const gift = { address, tokenId: ID, standard: 'ERC721', name: 'Gift' };
  expect(collectibles.state.collectibles.at(-1)).toEqual(gift);
  await collectibles.addCollectible(address, ID);
  expect(collectibles.state.collectibles.at(-1)).toMatchObject({ ...gift, image });
});

test("somebody else's is not added, and what was sent away leaves the list", async () => {
  const { collectibles, select } = start();
  select(bob);
  await collectibles.addCollectible(pieces.address, ID);
  expect(collectibles.state.collectibles).toEqual([]);
  expect(await collectibles.isCollectibleOwner(alice, pieces.address, ID)).toBe(true);

  select(alice);
  await collectibles.addCollectible(pieces.address, ID);
  await pieces.send(alice, 'transferFrom', alice, bob, BigInt(ID));
  await collectibles.checkAndUpdateAllCollectiblesOwnershipStatus();
  expect(collectibles.state.collectibles).toEqual([]);
  expect(collectibles.state.collectibleContracts).toEqual([]);

  await expect(collectibles.isCollectibleOwner(alice, alice, '1')).rejects.toThrow();
  await expect(collectibles.addCollectible(alice, '1')).rejects.toThrow();
  await expect(collectibles.addCollectible(pieces.address, 2 ** 53 + 2)).rejects.toThrow('no id');
  await expect(collectibles.addCollectible(pieces.address, '')).rejects.toThrow('no id');
});

test('a burnt piece leaves the list; one whose contract the node does not know stays', async () => {
  const { collectibles, select } = start();
  select(alice);
  await collectibles.addCollectible(pieces.address, ID);
  const code = await chain.rpc('eth_getCode', pieces.address, 'latest');
  await chain.rpc('anvil_setCode', pieces.address, '0x');
  await collectibles.checkAndUpdateAllCollectiblesOwnershipStatus();
  expect(collectibles.state.collectibles).toHaveLength(1);

  await chain.rpc('anvil_setCode', pieces.address, code);
  // Simulates a burn by clearing the token's entry in the owners mapping, which is at storage slot 3.
  const entry = keccak256(encodePacked(['uint256', 'uint256'], [BigInt(ID), 3n]));
  await chain.rpc('anvil_setStorageAt', pieces.address, entry, zeroHash);
  await collectibles.checkAndUpdateAllCollectiblesOwnershipStatus();
  expect(collectibles.state.collectibles).toEqual([]);
});

test('a removal holds for the account and the chain that it was made on', async () => {
  const { collectibles, select } = start();
  const editions = await deploy(chain, 'ERC1155', ['Prints', 'PRT']);
  for (const holder of [alice, bob]) await editions.write('mint', holder, 1n, 3n, '');
  const detect = async (account: string, chainId: string) => {
    select(account, chainId);
    return (await collectibles.addCollectible(editions.address, '1', { isDetected: true })).length;
  };
  await detect(alice, '56');
  collectibles.removeAndIgnoreCollectible(editions.address, '1');
  expect([await detect(bob, '56'), await detect(alice, '97'), await detect(alice, '56')]).toEqual([1, 1, 0]);

  collectibles.update({ ignoredCollectibles: [{ address: editions.address, tokenId: '1' }] });
  expect(await detect(bob, '97')).toBe(0);
});

test('a late answer for another account or chain changes nothing', async () => {
  const { collectibles, select } = start();
  select(alice);
  const open = web.hold();
  const adding = collectibles.addCollectible(pieces.address, ID);
  await until(() => web.requests.at(-1) === '/ipfs/HASH/1.json');
  select(alice, '1');
  open();
  await adding;
  expect(collectibles.state.allCollectibles).toEqual({});
});

test('detection finds what is new, leaves out what the user removed, and asks only if wanted', async () => {
  const { collectibles, preferences, network, select } = start();
  const detection = new CollectibleDetectionController(
    {
      onPreferencesStateChange: preferences.subscribe,
      onNetworkStateChange: network.subscribe,
      getOpenSeaApiKey: () => undefined,
      addCollectible: (address, id, options) => collectibles.addCollectible(address, id, options),
      getCollectiblesState: () => collectibles.state,
    },
    { collectibleIndexUrls: { '56': web.url } },
  );
  const path = `/api/v2/account/own/all/${alice}`;
  const assets = [
    { contract_address: pieces.address, token_id: ID },
    null,
    { contract_address: '0x1', token_id: '1' },
  ];
  web.answers[path] = { code: 200, data: [{ assets }, {}] };
  select(alice);
  await detection.detectCollectibles();
  expect(collectibles.state.collectibles).toMatchObject([{ tokenId: ID }]);

  collectibles.removeAndIgnoreCollectible(pieces.address, ID);
  await detection.detectCollectibles();
  expect(collectibles.state.collectibles).toEqual([]);
  await collectibles.addCollectible(pieces.address, ID);
  expect(collectibles.state).toMatchObject({ collectibles: [{ tokenId: ID }], ignoredCollectibles: [] });

  preferences.set({ useCollectibleDetection: false });
  web.requests.length = 0;
  await detection.detectCollectibles();
  expect(web.requests).toEqual([]);
});

test.each([
  ['ipfs://HASH/a b', 'https://gate.test/ipfs/HASH/a b'],
  ['ipfs://ipfs/HASH', 'https://gate.test/ipfs/HASH'],
  ['https://art.test/1', 'https://art.test/1'],
])('%s is fetched from %s', (address, expected) => {
  expect(throughGateway(address, 'https://gate.test/ipfs')).toBe(expected);
});
