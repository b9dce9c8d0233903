import { NftIndexService as service } from './NftIndexService';

jest.mock('app/buildSettings', () => ({
  settings: {
    ...jest.requireActual('app/buildSettings').settings,
    siblingUrl: 'main:',
    siblingTestUrl: 'test:',
    moralisUrl: 'moralis:',
    moralisKey: 'one',
    nftscanUrls: { 56: 'scan56:' },
    nftscanKey: 'two',
  },
}));
const mockAdd = jest.fn();
jest.mock('app/engine/Engine', () => ({
  Engine: {
    context: { CollectiblesController: { addCollectible: (...args: unknown[]) => mockAdd(...args) } },
  },
}));

const fetch = jest.fn();
const answer = (text: string) => fetch.mockReset().mockResolvedValue({ status: 500, text: async () => text });
beforeEach(() => {
  globalThis.fetch = fetch;
  answer('{"code":0}');
});

test.each<[string, () => Promise<unknown>, string?]>([
  ['main:/api/v1/tokens/chainId/56', () => service.getTokenDefaultTokenByChainId()],
  ['test:/api/v1/tokens/chainId/97', () => service.getTokenDefaultTokenByChainId('97')],
  [
    'main:/api/v1/profile/collectibles/0xA?metadata=1&chainId=1',
    () => service.getMyNftsWithMetadata('0xA', 1),
  ],
  ['test:/api/v1/menu/app?chainId=56', () => service.getNftPageData('56')],
  [
    'moralis:/api/v2/0xA/nft?chain=bsc testnet&format=decimal&limit=100',
    () => service.requestMoralisNftApiDataByWalletAddress('0xA', '97'),
    'one',
  ],
  [
    'scan56:/api/v2/account/own/all/0xA',
    () => service.requesNFTScanNftApiDataByWalletAddress('0xA', '56'),
    'two',
  ],
])('%s is asked, and its reply handed on whatever the status', async (...[url, ask, key]) => {
  expect(await ask()).toEqual({ code: 0 });
  expect(fetch.mock.calls[0][0]).toBe(url);
  expect(fetch.mock.calls[0][1].headers.get('x-api-key')).toBe(key ?? null);
});

test('nothing goes out for a chain that no index knows, or without ids', async () => {
  await expect(service.requestMoralisNftApiDataByWalletAddress('0xA', 250)).rejects.toThrow('250');
  await expect(service.requesNFTScanNftApiDataByWalletAddress('0xA', 250)).rejects.toThrow('250');
  expect(await service.requestCollectionDetails('0xA', false, [])).toBe(false);
  expect(fetch).not.toHaveBeenCalled();

  await service.requestCollectionDetails('0xA', false, [1, 2]);
  expect(fetch.mock.calls[0][1]).toMatchObject({ method: 'POST', body: '["0xA-1","0xA-2"]' });
});

test('the collections of an address are added in their order; an empty reply adds nothing', async () => {
  answer('');
  expect(await service.requestCollections(56, '0xB')).toBeUndefined();
  answer('{"data":{"0xA":[1,2]}}');
  expect(await service.requestCollections(56, '0xB')).toEqual([]);
  expect(mockAdd.mock.calls.map(([address, id]) => `${address}/${id}`)).toEqual(['0xA/1', '0xA/2']);
});
