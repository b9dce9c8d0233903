import { MOONPAY_NETWORK_PARAMETERS, TRANSAK_NETWORK_PARAMETERS } from './onRampConstants';
import { rootReducer } from './rootReducer';
import type { RootState } from './RootState';
import {
  addFavoriteCollectible,
  collectiblesSelector,
  favoritesCollectiblesSelector,
  isCollectibleInFavoritesSelector,
} from './slices/collectibles';
import { initBackgroundState } from './slices/engine';
import {
  addFiatOrder,
  getOrders,
  getPendingOrders,
  getProviderName,
  makeOrderIdSelector,
} from './slices/fiatOrders';
import * as swaps from './slices/swaps';

const address = (n: number) => `0x${'Ab'.repeat(19)}${String(n).padStart(2, '0')}`;
const token = (n: number) => ({
  address: address(n),
  symbol: `T${n}`,
  decimals: '18',
  image: 'i',
  name: `t${n}`,
});

const state = (chainId: string, controllers: object, ...actions: any[]): RootState =>
  [
    initBackgroundState({
      NetworkController: { provider: { chainId } },
      PreferencesController: { selectedAddress: '0xA' },
      ...controllers,
    } as never),
    ...actions,
  ].reduce(rootReducer, rootReducer(undefined, { type: '' }));

test('collectibles and favourites are those of the account and chain', () => {
  const mine = [{ tokenId: '1' }];
  const nft = { tokenId: '12', address: '0xC' };
  const controllers = { CollectiblesController: { allCollectibles: { '0xA': { '56': mine } } } };
  const here = state('56', controllers, addFavoriteCollectible('0xA', '56', nft));
  const elsewhere = state('97', controllers, addFavoriteCollectible('0xA', '56', nft));
  expect(collectiblesSelector(here)).toBe(mine);
  expect(isCollectibleInFavoritesSelector(here, nft)).toBe(true);
  expect(isCollectibleInFavoritesSelector(here, { ...nft, address: '0xc' })).toBe(false);
  expect(collectiblesSelector(elsewhere)).toEqual([]);
  expect(favoritesCollectiblesSelector(elsewhere)).toBe(favoritesCollectiblesSelector(elsewhere));
  expect(isCollectibleInFavoritesSelector(elsewhere, nft)).toBe(false);
});

test('orders are those of the account and chain, however the chain id is written', () => {
  const order = { id: '1', provider: 'P', account: '0xA', network: '56', state: 'PENDING' };
  const others = [
    { ...order, id: '2', account: '0xa' },
    { ...order, id: '3', network: '1' },
    { ...order, id: '4', state: 'FAILED' },
  ];
  const now = state('0x38', {}, ...[order, ...others].map(addFiatOrder));
  expect(getOrders(now).map(({ id }) => id)).toEqual(['4', '1']);
  expect(getPendingOrders(now)).toEqual([order]);
  expect(getPendingOrders({ ...now })).toBe(getPendingOrders(now));
  expect(makeOrderIdSelector('3')(now)).toEqual(others[1]);
  expect([
    getProviderName('AGGREGATOR'),
    getProviderName('AGGREGATOR', { provider: { name: 'N' } }),
    getProviderName('X'),
  ]).toEqual(['...', 'N', 'X']);
});

test('the parameters of the purchase services', () => {
  expect(TRANSAK_NETWORK_PARAMETERS['1']).toEqual(['ethereum', 'ETH', 'ETH,USDT,USDC,DAI']);
  expect(TRANSAK_NETWORK_PARAMETERS['250']).toEqual(['fantom', 'FTM', 'FTM']);
  expect(MOONPAY_NETWORK_PARAMETERS['56']).toEqual(['bnb_bsc', 'bnb_bsc,busd_bsc']);
});

describe('tokens to swap', () => {
  const controllers = {
    SwapsController: {
      tokens: [1, 2, 3, 4].map(token),
      topAssets: [{ address: address(3).toLowerCase() }, { address: '0xother' }],
    },
    TokensController: { tokens: [{ ...token(2), name: 'tracked', decimals: 6 }, ...[5, 6, 7, 8].map(token)] },
    TokenBalancesController: {
      contractBalances: { [address(6)]: '0x5', [address(2)]: '0x1', [address(7)]: '0x0' },
    },
    TokenListController: { tokenList: { [address(2)]: { name: 'Listed' } } },
  };
  const names = (tokens: { name?: string }[]) => tokens.map(({ name }) => name).join(' ');

  test('are listed once, in one form', () => {
    const tokens = swaps.swapsTokensSelector(state('56', controllers));
    expect(names(tokens)).toBe('t1 t2 t3 t4 t5 t6 t7 t8');
    expect(tokens[1]).toEqual({
      address: address(2).toLowerCase(),
      symbol: 'T2',
      decimals: 6,
      name: 't2',
      occurrences: 0,
    });
    expect(Object.keys(swaps.swapsTokensObjectSelector(state('56', controllers)))).toHaveLength(8);
  });

  test('begin with those that the account holds', () => {
    expect(names(swaps.swapsTokensWithBalanceSelector(state('56', controllers)))).toBe('t2 t6 t1 t3 t4');
    expect(swaps.swapsTokensWithBalanceSelector(state('56', {}))).toEqual([]);
  });

  test('have their listed names on the main network only', () => {
    expect(names(swaps.swapsTokensWithBalanceSelector(state('0x1', controllers)))).toBe('Listed t6 t1 t3 t4');
    expect(names(swaps.swapsTopAssetsSelector(state('0x1', controllers)))).toBe('t3');
  });

  test('keep their identity while nothing changes', () => {
    const now = state('1', controllers);
    expect(swaps.swapsTokensSelector({ ...now })).toBe(swaps.swapsTokensSelector(now));
  });

  test('are offered where the service is live', () => {
    expect(swaps.swapsLivenessSelector(state('1', {}))).toBe(true);
    expect(swaps.swapsLivenessSelector(state('56', {}))).toBe(false);
    expect(swaps.swapsLivenessSelector(state('56', {}, swaps.setSwapsLiveness(true, '56')))).toBe(true);
  });
});
