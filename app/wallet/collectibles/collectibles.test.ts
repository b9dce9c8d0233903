/*
 * Checks how collectibles are grouped by contract, how replies of outside indexes are sifted, and
 * how ids kept as numbers are converted. The grouping and sifting tests call plain functions with
 * made-up data; the last one starts the engine and fills the store, because the conversion changes
 * both.
 */
import { Engine } from 'app/engine/Engine';
import { addFavoriteCollectible } from 'app/store/slices/collectibles';
import { store } from 'app/store/store';
import { moralisPieces, nftScanGroups, storedGroups } from './contractGroups';
import { convertTokenIds } from './convertTokenIds';

const contract = '0x06012c8cf97BEaD5deAe237070F9587f8E7A266d';

// The third piece has no picture, so the avatar comes from the second. The fourth has the text
// 'undefined' as its id and is dropped, so its picture must not win although it stands later.
test("a group has its contract's pieces in any letter case, and the last picture among them", () => {
  const pieces = [
    { address: contract, tokenId: '1', image: 'first' },
    { address: contract.toLowerCase(), tokenId: '2', image: 'second' },
    { address: contract, tokenId: '3' },
    { address: contract, tokenId: 'undefined', image: 'broken' },
    { address: '0xother', tokenId: '4' },
  ];
  expect(storedGroups([{ address: contract }, { address: '0xother' }], pieces)).toEqual([
    { address: contract, avatar: 'second', items: pieces.slice(0, 3) },
    { address: '0xother', avatar: false, items: [pieces[4]] },
  ]);
});

// The first id is 2^53 + 1 and survives as text, because it is read with BigInt. The number 2^53 +
// 2 is refused although it is exact, since it lies beyond the safe integers. '0x10' becomes '16',
// so one token has one spelling.
test.each([
  ['9007199254740993', '9007199254740993'],
  [0, '0'],
  ['0x10', '16'],
  [2 ** 53 + 2, undefined],
  [-1, undefined],
  ['1e3', undefined],
  [undefined, undefined],
])('the id %p from an index is %p', (token_id, tokenId) => {
  // An empty entry and one with an invalid address stand before the tested one, and must be
  // skipped without ending the list.
  const result = [null, { token_address: 'nobody', token_id: '1' }, { token_address: contract, token_id }];
  expect(moralisPieces({ result })).toEqual(tokenId ? [{ address: contract, tokenId }] : []);
});

test('of an answer with collections only what makes sense is left', () => {
  const asset = { contract_address: contract, token_id: '5', image_uri: 'picture', erc_type: 'erc1155' };
  // The number 7 among the assets is skipped. The second collection stays with no items, and so
  // falls back to 'erc721' and no picture.
  const data = [
    { contract_address: contract, contract_name: 'Cats', assets: [7, asset] },
    { contract_address: contract, contract_name: { not: 'a text' }, assets: 'none' },
    null,
  ];
  expect(nftScanGroups({ code: 200, data })).toMatchObject([
    { name: 'Cats', avatar: 'picture', assetContractType: 'erc1155', items: [{ tokenId: '5' }] },
    { name: undefined, avatar: false, assetContractType: 'erc721', items: [] },
  ]);
  for (const reply of ['', null, { code: 500, data }, { code: 200, data: 'nonsense' }])
    expect(nftScanGroups(reply)).toEqual([]);
});

test('ids that were kept as numbers become texts without asking anybody, unless they have lost digits', () => {
  const me = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
  // 5 is a safe integer and can be converted; 1e21 is not, and its text would be '1e+21', which is
  // no token id.
  const [exact, lost] = [5, 1e21].map(tokenId => ({ address: contract, tokenId, name: 'Cat' }));
  const { context } = Engine.init({
    CollectiblesController: { allCollectibles: { [me]: { 1: [exact, lost] } } },
  });
  // The conversion works on the current holder's collectibles, so the account has to be selected
  // before it runs.
  context.PreferencesController.update({ selectedAddress: me });
  for (const one of [exact, lost]) store.dispatch(addFavoriteCollectible(me, '1', one));

  convertTokenIds();
  expect(context.CollectiblesController.state.collectibles).toEqual([{ ...exact, tokenId: '5' }]);
  // The favorite for the lost id is gone. The other still has the number 5, as the conversion
  // rewrites ids in the controller only.
  expect(store.getState().collectibles.favorites[me][1]).toEqual([{ address: contract, tokenId: 5 }]);
});
