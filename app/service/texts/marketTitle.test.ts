import { getContractConfig } from '../ChainConfig';
import { encodeCall, type ContractKind } from '../chain/ContractCall';
import { marketTitle } from './marketTitle';

const CLINIC = `0x${'c1'.repeat(20)}`;
const STRANGER = `0x${'5'.repeat(40)}`;
const { Proxy, NFT, factory, ask, lmr } = getContractConfig();

const held = {
  nftData: [{ nftId: '7', stage: 4 }],
  factoryNftData: [{ nftId: '7', stage: 2, address: CLINIC, typeName: '全身MRI' }],
};

test.each<[string, ContractKind, string, unknown[], string | undefined]>([
  [Proxy, 'proxy', 'mint', [2], 'NFT購入: A2 総合的な全機能ケア及び皮膚逆年齢改善プロジェクト'],
  [Proxy.toLowerCase(), 'proxy', 'mintWithPoints', [1], '交換: A1 全身逆年齢アンチエイジングプロジェクト'],
  [factory, 'factory', 'mint', [CLINIC, 2], 'NFT購入: 全身MRI'],
  [factory, 'factory', 'mint', [CLINIC, 3], 'NFT購入'],
  [ask, 'ask', 'createAsk', [NFT, 7, 1, lmr, STRANGER], '売る: B1 強化型免疫機能調整プロジェクト'],
  // The same number is another NFT in another collection.
  [NFT, 'collection', 'lock', [7, 1], '予約: B1 強化型免疫機能調整プロジェクト'],
  [CLINIC, 'collection', 'unlock', [7], '予約の取り消し: 全身MRI'],
  [STRANGER, 'collection', 'lock', [7, 1], undefined],
  [NFT, 'cell', 'approve', [STRANGER, 7], undefined],
])('a transaction to %s with %s.%s%j is called %s', (to, kind, name, args, title) => {
  const data = encodeCall(
    kind,
    name,
    args.map(one => (typeof one === 'number' ? BigInt(one) : one)),
  );
  expect(marketTitle({ from: STRANGER, to, data }, held)).toBe(title);
});

test('a transaction without a call has no title of the marketplace', () => {
  expect(marketTitle({ from: STRANGER, to: NFT }, held)).toBeUndefined();
  expect(marketTitle({ from: STRANGER, data: '0x6001' }, held)).toBeUndefined();
});
