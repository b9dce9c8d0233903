import type { UnknownAction } from 'redux';
import { AppDefaults } from 'app/engine/AppDefaults';
import { restore } from './restoreAction';
import { rootReducer } from './rootReducer';
import type { RootState } from './RootState';
import { showAlert, dismissAlert } from './slices/alert';
import { addBookmark, removeBookmark } from './slices/bookmarks';
import * as browser from './slices/browser';
import * as cell from './slices/cell';
import * as collectibles from './slices/collectibles';
import { initBackgroundState, updateBackgroundState } from './slices/engine';
import * as fiat from './slices/fiatOrders';
import { setSignLoginedIn } from './slices/kelda';
import * as modals from './slices/modals';
import { onboardNetworkAction, showNetworkOnboardingAction } from './slices/networkOnboarded';
import * as notification from './slices/notification';
import * as privacy from './slices/privacy';
import { addRecent } from './slices/recents';
import { setSwapsHasOnboarded, setSwapsLiveness } from './slices/swaps';
import * as transaction from './slices/transaction';
import * as user from './slices/user';
import { setOnboardingWizardStep } from './slices/wizard';

function freeze<Value>(value: Value): Value {
  if (typeof value === 'object' && value && !Object.isFrozen(value))
    Object.values(Object.freeze(value)).forEach(freeze);
  return value;
}

/** Every state is frozen, so that a slice that changes one in place is found out. */
const after = (...actions: UnknownAction[]): RootState =>
  actions.reduce(
    (state, action) => freeze(rootReducer(state, freeze(action))),
    freeze(rootReducer(undefined, { type: '' })),
  );

const fresh = after();
const nft = { tokenId: 12, address: '0xAb' };
const order = { id: '1', provider: 'MOONPAY', account: '0xa', network: '56', state: 'PENDING' };
const notice = { id: 's', title: 'T', description: 'D', status: 'success' };
const sent = (id: string, autodismiss?: number) => ({ transaction: { id }, status: 'pending', autodismiss });
const pages = (count: number) =>
  Array.from({ length: count }, (_, i) => browser.addToHistory({ url: `u${i}`, name: `n${i}` }));

const cases: [string, UnknownAction[], (state: RootState) => unknown, unknown][] = [
  [
    'the phrase is backed up: no modal asks for it any more',
    [user.seedphraseNotBackedUp(), user.seedphraseBackedUp(), user.protectWalletModalVisible()],
    s => [s.user.backUpSeedphraseVisible, s.user.protectWalletModalVisible],
    [false, false],
  ],
  [
    'a protect modal that is open stays open after the backup',
    [user.protectWalletModalVisible(), user.seedphraseBackedUp()],
    s => s.user.protectWalletModalVisible,
    true,
  ],
  [
    'the loading text stays after loading',
    [user.loadingSet('Wait'), user.loadingUnset()],
    s => [s.user.loadingSet, s.user.loadingMsg],
    [false, 'Wait'],
  ],
  [
    'a rejected host is forgotten',
    [privacy.approveHost('a'), privacy.approveHost('b'), privacy.rejectHost('a')],
    s => s.privacy.approvedHosts,
    { b: true },
  ],
  [
    'the dapp modal: null flips',
    [modals.toggleDappTransactionModal(null)],
    s => s.modals.dappTransactionModalVisible,
    true,
  ],
  [
    'the dapp modal: no value closes',
    [modals.toggleDappTransactionModal(true), modals.toggleDappTransactionModal()],
    s => Boolean(s.modals.dappTransactionModalVisible),
    false,
  ],
  [
    'the approve modal: true flips too',
    [modals.toggleApproveModal(true), modals.toggleApproveModal(true)],
    s => s.modals.approveModalVisible,
    false,
  ],
  [
    'the receive modal forgets its asset',
    [modals.toggleReceiveModal({ symbol: 'X' }), modals.toggleReceiveModal()],
    s => s.modals.receiveAsset,
    undefined,
  ],
  [
    'an alert is shown whatever it says, and leaves its text',
    [showAlert({ isVisible: false, autodismiss: 9, content: 'c', data: { msg: 'm' } }), dismissAlert()],
    s => s.alert,
    { isVisible: false, autodismiss: null, content: 'c', data: { msg: 'm' } },
  ],
  [
    'a network seen twice is listed twice, and its sheet closes',
    [
      showNetworkOnboardingAction({
        networkUrl: 'u',
        networkType: 't',
        nativeToken: 'n',
        showNetworkOnboarding: true,
      }),
      onboardNetworkAction('a'),
      onboardNetworkAction('b'),
    ],
    s => s.networkOnboarded,
    {
      ...fresh.networkOnboarded,
      networkOnboardedState: [
        { network: 'b', onboarded: true },
        { network: 'a', onboarded: true },
      ],
    },
  ],
  [
    'the history keeps its newest 50 pages',
    pages(51),
    s => [s.browser.history.length, s.browser.history.at(-1)?.url],
    [50, 'u50'],
  ],
  [
    'tabs opened in one moment have ids of their own',
    [browser.createNewTab('x'), browser.createNewTab('y'), browser.createNewTab('z')],
    s => new Set(s.browser.tabs.map(tab => tab.id)).size,
    3,
  ],
  [
    'the places of a map are one entry of the history, the pages of a dapp are not',
    ['m#1,1', 'm#2,2', 'd#/swap', 'd#/pool'].map(url => browser.addToHistory({ url, name: '' })),
    s => s.browser.history.map(({ url }) => url),
    ['m#2,2', 'd#/swap', 'd#/pool'],
  ],
  [
    'clearing the history leaves the home page, and the sites that were opened despite a warning',
    [browser.createNewTab('x'), browser.addToWhitelist('bad.example'), { ...browser.clearHistory(), id: 7 }],
    s => s.browser,
    {
      history: [],
      whitelist: ['bad.example'],
      tabs: [{ url: AppDefaults.HOMEPAGE_URL, id: 7 }],
      activeTab: 7,
    },
  ],
  [
    'a changed tab keeps what is not named',
    [
      { ...browser.createNewTab('x'), id: 1 },
      { ...browser.createNewTab('y'), id: 2 },
      browser.updateTab(2, { image: 'i' }),
      browser.closeTab(1),
    ],
    s => s.browser.tabs,
    [{ url: 'y', id: 2, image: 'i' }],
  ],
  [
    'all bookmarks of an address go',
    [
      addBookmark({ url: 'a', name: '1' }),
      addBookmark({ url: 'a', name: '2' }),
      removeBookmark({ url: 'a' }),
    ],
    s => s.bookmarks,
    [],
  ],
  ['recents have three slots', [addRecent('a')], s => s.recents, ['a', null, null]],
  [
    'the oldest recent goes, a known one stays in place, an empty one is none',
    ['a', 'b', 'c', 'd', 'b', ''].map(addRecent),
    s => s.recents,
    ['d', 'c', 'b'],
  ],
  [
    'a notice is shown for 5 s unless told otherwise',
    [
      notification.showSimpleNotification({ ...notice, autodismiss: 0 }),
      notification.showTransactionNotification(sent('t', 1500)),
    ],
    s => s.notification.notifications.map(n => n.autodismiss),
    [5000, 1500],
  ],
  [
    'the shown notice goes, the waiting one stays',
    [
      notification.showTransactionNotification(sent('1')),
      notification.showTransactionNotification(sent('2')),
      notification.hideCurrentNotification(),
      notification.removeNotVisibleNotifications(),
    ],
    s => s.notification.notifications.map(n => n.id),
    ['2'],
  ],
  [
    'a notice is changed where it stands, and waits again',
    [
      notification.showTransactionNotification(sent('1')),
      notification.showTransactionNotification(sent('2')),
      notification.hideNotificationById('1'),
      notification.modifyOrShowTransactionNotificationById({ ...sent('1'), status: 'success' }),
      notification.modifyOrShowSimpleNotificationById(notice),
    ],
    s => s.notification.notifications.map(n => [n.id, n.status, n.isVisible, n.autodismiss]),
    [
      ['1', 'success', true, undefined],
      ['2', 'pending', true, 5000],
      ['s', 'success', true, undefined],
    ],
  ],
  [
    'one of two equal favourites is removed, whether its id is a number or a text',
    [
      collectibles.addFavoriteCollectible('0xa', '56', nft),
      collectibles.addFavoriteCollectible('0xa', '56', nft),
      collectibles.addFavoriteCollectible('0xa', '97', nft),
      collectibles.removeFavoriteCollectible('0xa', '56', { ...nft, tokenId: '12' }),
      collectibles.removeFavoriteCollectible('0xa', '56', { ...nft, address: '0xab' }),
    ],
    s => s.collectibles.favorites,
    { '0xa': { '56': [nft], '97': [nft] } },
  ],
  [
    'an NFT put on sale keeps its price, and long ids are not mixed up',
    [
      cell.getNftData([
        { nftId: '12', price: '5' },
        { nftId: '90071992547409931' },
        { nftId: '90071992547409932', isSell: 1 },
      ]),
      cell.updateNftData({ nftId: '12' }),
      cell.updateNftData({ nftId: '90071992547409932' }),
    ],
    s => s.cell.nftData,
    [
      { nftId: '12', price: '5', isSell: 1 },
      { nftId: '90071992547409931' },
      { nftId: '90071992547409932', isSell: 0 },
    ],
  ],
  [
    'a balance of 0 replaces nothing, the text 0.000 does',
    [cell.setBalance({ bnb: '1', lmr: '2' }), cell.setBalance({ bnb: 0, lmr: '0.000' })],
    s => s.cell.coinBalance,
    { bnb: '1', lmr: '0.000', usdt: 0, busd: 0, jifen: 0, pricelmr: 0, pricebnb: undefined },
  ],
  [
    'signing in is known to both slices',
    [setSignLoginedIn(true)],
    s => [s.kelda.signLoginedIn, s.mint.signLoginedIn],
    [true, true],
  ],
  [
    'an order is added once for each provider',
    [
      fiat.addFiatOrder(order),
      fiat.addFiatOrder(order),
      fiat.addFiatOrder({ ...order, provider: 'WYRE' }),
      fiat.updateFiatOrder({ id: '1', provider: 'MOONPAY', state: 'COMPLETED' }),
    ],
    s => s.fiatOrders.orders,
    [
      { ...order, provider: 'WYRE' },
      { ...order, state: 'COMPLETED' },
    ],
  ],
  [
    'swaps are live by chain',
    [setSwapsLiveness(false, '56'), setSwapsHasOnboarded('' as never)],
    s => s.swaps,
    { isLive: true, hasOnboarded: false, '1': { isLive: true }, '56': { isLive: false } },
  ],
  [
    'a reset leaves fields that a page brought',
    [
      transaction.setTransactionObject({ origin: 'o', gas: '0x1', readableValue: '3' }),
      transaction.resetTransaction(),
    ],
    s => s.transaction,
    { ...fresh.transaction, origin: 'o' },
  ],
  [
    'a draft changes only what it names, null included',
    [
      transaction.prepareTransaction({ gas: '0x1', gasPrice: '0x2', to: '0xb' }),
      transaction.setTransactionObject({ gasPrice: null, gas: undefined }),
    ],
    s => s.transaction.transaction,
    { gas: '0x1', gasPrice: null, to: '0xb' },
  ],
  [
    "a collectible's kind is judged by its token id",
    [transaction.setTransactionObject({ selectedAsset: { tokenId: '7', isETH: true }, assetType: 'ERC20' })],
    s => s.transaction.assetType,
    'ERC721',
  ],
  [
    'a new asset: the coin comes first',
    [transaction.newAssetTransaction({ tokenId: '7', isETH: true })],
    s => s.transaction.assetType,
    'ETH',
  ],
  [
    'a new asset: token 0 as a text is a collectible',
    [transaction.newAssetTransaction({ tokenId: '0' })],
    s => s.transaction.assetType,
    'ERC721',
  ],
  [
    'a new asset: all else is a token',
    [transaction.newAssetTransaction({ address: '0xb' })],
    s => s.transaction.assetType,
    'ERC20',
  ],
  [
    'a value transfer replaces the whole data',
    [
      transaction.prepareTransaction({ data: '0xff' }),
      transaction.setEtherTransaction({ to: '0xb', value: 5n, id: '9', symbol: 'BNB' }),
    ],
    s => [s.transaction.transaction, s.transaction.id, s.transaction.symbol, s.transaction.assetType],
    [{ to: '0xb', value: 5n }, '9', 'BNB', 'ETH'],
  ],
  [
    'the recipient is not yet the address of the call',
    [transaction.prepareTransaction({ to: '0xtoken' }), transaction.setRecipient('0xa', '0xb')],
    s => [s.transaction.transaction, s.transaction.transactionTo],
    [{ to: '0xtoken', from: '0xa' }, '0xb'],
  ],
];

test.each(cases)('%s', (_title, actions, select, expected) => {
  expect(select(after(...actions))).toEqual(expected);
});

test('an action that nobody knows changes nothing at all', () => {
  expect(rootReducer(fresh, { type: 'UNKNOWN' })).toBe(fresh);
});

test("one controller's change leaves all others as they are", () => {
  const state = after(
    initBackgroundState({ TokensController: { tokens: [] }, NetworkController: {} } as never),
  );
  const next = rootReducer(state, updateBackgroundState('NetworkController', { network: '56' }));
  expect(next.engine.backgroundState.NetworkController).toEqual({ network: '56' });
  expect(next.engine.backgroundState.TokensController).toBe(state.engine.backgroundState.TokensController);
  expect(next.user).toBe(state.user);
  expect(rootReducer(next, updateBackgroundState('ApprovalController', undefined))).toBe(next);
});

test('after a restart, what belonged to a moment is gone', () => {
  const before = after(
    user.passwordSet(),
    user.loadingSet('Wait'),
    modals.toggleNetworkModal(),
    showAlert({ isVisible: true, autodismiss: 1, content: 'c', data: null }),
    setOnboardingWizardStep(3),
    transaction.setTransactionObject({ origin: 'o', gas: '0x1' }),
    addRecent('0xb'),
  );
  const { nftDetectionDismissed, ...olderUser } = before.user;
  const now = after(restore({ ...before, user: olderUser as never }));
  for (const name of ['modals', 'alert', 'wizard', 'transaction'] as const)
    expect(now[name]).toEqual(fresh[name]);
  expect(now.user).toMatchObject({ passwordSet: true, loadingSet: false, nftDetectionDismissed: false });
  expect(now.recents).toEqual(['0xb', null, null]);
});
