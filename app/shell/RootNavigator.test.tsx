import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { lockAndLeave } from 'app/access/lockAndLeave';
import { PasswordKeychain } from 'app/access/PasswordKeychain';
import { showActionSheet } from 'app/components/UI/sheets/ActionSheet';
import { DeeplinkRouter } from 'app/dapp/DeeplinkRouter';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { setLocale, strings } from 'app/i18n/strings';
import { navigate, navigationRef, resetTo } from 'app/navigation/navigation';
import { StorageKeys } from 'app/StorageKeys';
import { showSimpleNotification } from 'app/store/slices/notification';
import { setThirdPartyApiMode } from 'app/store/slices/privacy';
import { setLockTime } from 'app/store/slices/settings';
import { checkedAuth, passwordSet, seedphraseBackedUp, seedphraseNotBackedUp } from 'app/store/slices/user';
import { persistor, store } from 'app/store/store';
import { alert } from 'platform/alert';
import * as keychain from 'platform/keychain';
import { keyValueStore } from 'platform/storage';
import { shownAlerts } from 'platform/testing/alerts';
import { setAppState } from 'platform/testing/appState';
import { setOnline } from 'platform/testing/netInfo';
import { tapPush } from 'platform/testing/notifications';
import { phone } from 'platform/testing/phone';
import { AppRoot } from './AppRoot';
import { takeLink } from './start/takeLink';
import { navigationOf } from './testing/plainScreens';

jest.mock('platform/appState', () => require('platform/testing/appState'));
jest.mock('./navigation/allScreens', () => require('./testing/plainScreens'));

const PASSWORD = 'correct horse';
const keyring = () => Engine.context.KeyringController;

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
async function settle(work: () => unknown) {
  await act(async () => void work());
  for (let round = 0; round < 4; round++) await pass(250);
}
/** Untyped, since the navigators must also cope with requests that would not compile. */
type Request = [name: string, params?: object];
const go = (...request: Request) => settle(() => (navigate as (...request: Request) => void)(...request));
const pressBack = () => settle(() => DeviceEventEmitter.emit('hardwareBackPress'));
const dispatch = (action: Parameters<typeof store.dispatch>[0]) =>
  act(async () => void store.dispatch(action));

/** What is open, from bottom to top: "Home(Home) KeldaStack(KeldaWallet Asset)". */
function describeState(state: any): string {
  const routes = state.type === 'tab' ? [state.routes[state.index]] : state.routes;
  return routes
    .map((one: any) => (one.state ? `${one.name}(${describeState(one.state)})` : one.name))
    .join(' ');
}
const open = () => describeState(navigationRef.getRootState()).replace(/^HomeNav\(Main\((.*)\)\)$/, '$1');

async function signIn() {
  await keyring().submitPassword(PASSWORD);
  await settle(() => resetTo('HomeNav'));
  await pass(1000);
}

beforeAll(async () => {
  await persistor.start();
  await setLocale('en');
  await keyring().createNewVaultAndRestore(PASSWORD, `${'test '.repeat(11)}junk`);
  Engine.context.PreferencesController.addToFrequentRpcList('http://localhost:1/', '56', 'BNB', 'Own', {});
  for (const action of [passwordSet(), checkedAuth('login'), setLockTime(30_000)]) store.dispatch(action);
});

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('No network'));
  store.dispatch(seedphraseBackedUp());
  await setAppState('active');
  await keyValueStore.setItem(StorageKeys.EXISTING_USER, 'true');
  await renderAsync(<AppRoot />);
  await pass(3000);
  await signIn();
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('routes', () => {
  test.each<[string, Request[], string]>([
    ['an alias', [['WalletTabHome']], 'Home(Home) KeldaStack(KeldaWallet)'],
    [
      'an alias of a stack',
      [['BrowserTabHome', { screen: 'BrowserView' }]],
      'Home(Home) BrowserFlow(BrowserView)',
    ],
    ['an inner route by its bare name', [['Amount']], 'Home(Home) SendFlowView(Amount)'],
    ['a tab from above', [['WalletView'], ['KeldaShequ']], 'Home(KeldaShequ)'],
    [
      'a tab through the tab bar, whose first tab has the same name',
      [['Home', { screen: 'NFTMarket' }]],
      'Home(NFTMarket)',
    ],
    [
      'a screen of a tab from its first page, which has the same name',
      [['KeldaMe'], ['KeldaMe', { screen: 'Settings' }]],
      'Home(KeldaMe(KeldaMe Settings))',
    ],
    ['a screen of a tab', [['KeldaMe', { screen: 'Settings' }]], 'Home(KeldaMe(KeldaMe Settings))'],
    [
      'the way back to an open screen',
      [['WalletView'], ['Asset'], ['SendFlowView'], ['Amount'], ['WalletView']],
      'Home(Home) KeldaStack(KeldaWallet)',
    ],
    [
      'the open stack, of several that have the route',
      [['SettingsView'], ['QRScanner'], ['ContactsSettings']],
      'Home(Home) SettingsView(SettingsFlow(Settings ContactsSettings))',
    ],
    [
      'nothing for a screen that a navigator does not have',
      [['KeldaStack', { screen: 'Chat' }]],
      'Home(Home)',
    ],
    ['nothing but the log-in', [['WalletView'], ['Login']], 'Login'],
    [
      'one main screen, with the tabs at the bottom',
      [['SettingsView'], ['OnboardingRootNav'], ['HomeNav', { screen: 'WalletView' }]],
      'Home(Home) KeldaStack(KeldaWallet)',
    ],
  ])('finds %s', async (_, requests, expected) => {
    for (const request of requests) await go(...request);
    expect(open()).toBe(expected);
  });

  test('params reach an inner screen, and stay when it is gone back to', async () => {
    await go('Asset', { symbol: 'BNB' });
    await go('AddAsset');
    await go('Asset');
    expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Asset', params: { symbol: 'BNB' } });
    expect(store.getState().navigation.currentRoute).toBe('Asset');
    await go('BrowserFlowModal', { screen: 'DappView' });
    expect(navigationRef.getCurrentRoute()?.params).toEqual({ from: 'DappView' });
  });

  test('nothing of the signed-in app opens from the log-in', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    jest.spyOn(keychain, 'resetPassword').mockRejectedValue(new Error('Keychain is busy'));
    await settle(lockAndLeave);
    expect(keyring().isUnlocked()).toBe(false);
    await go('WalletView');
    await go('TransactionsHome');
    await go('HomeNav');
    expect(open()).toBe('Login');
    await settle(() => resetTo('HomeNav'));
    await settle(() => navigationOf.Home.navigate('SettingsView'));
    await pressBack();
    expect(open()).toBe('Login');
  });
});

describe('lock', () => {
  async function stayAway(ms: number) {
    await setAppState('background');
    await pass(ms);
    await pass(0);
  }
  /** Keys are derived outside of the test's clock. */
  async function comeBackTo(expected: string) {
    await setAppState('active');
    for (let round = 0; round < 200 && open() !== expected; round++) {
      await act(() =>
        keyring()
          .verifyPassword(PASSWORD)
          .catch(() => {}),
      );
      await pass(250);
    }
    expect(open()).toBe(expected);
  }

  test.each([
    [30_000, 10_000, true],
    [30_000, 30_000, false],
    [0, 0, false],
    [-1, 600_000, true],
  ])('lock time %d, away for %d: open is %s', async (lockTime, away, isOpen) => {
    await dispatch(setLockTime(lockTime));
    await stayAway(away);
    await setAppState('active');
    await pass(60_000);
    expect(keyring().isUnlocked()).toBe(isOpen);
    expect(open()).toBe(isOpen ? 'Home(Home)' : 'Home(Home) LockScreen');
    await dispatch(setLockTime(30_000));
  });

  test.each([40_000, -3_600_000])('holds when timers stood still and the clock moved by %d', async ms => {
    await setAppState('background');
    jest.setSystemTime(Date.now() + ms);
    await comeBackTo('Home(Home) LockScreen');
    expect(keyring().isUnlocked()).toBe(false);
  });

  test('holds when the user left before the main screen was there', async () => {
    await settle(lockAndLeave);
    await setAppState('background');
    await signIn();
    await pass(30_000);
    expect(keyring().isUnlocked()).toBe(false);
  });

  test('is not left to a main screen that has gone meanwhile', async () => {
    await setAppState('background');
    await signIn();
    await setAppState('active');
    await pass(60_000);
    expect([keyring().isUnlocked(), open()]).toEqual([true, 'Home(Home)']);
  });

  test('falls when the screens go and the process stays, also on a log-in that ends later', async () => {
    await setAppState('background');
    await screen.unmountAsync();
    await pass(0);
    expect(keyring().isUnlocked()).toBe(false);
    await keyring().submitPassword(PASSWORD);
    await pass(0);
    expect(keyring().isUnlocked()).toBe(false);
  });

  test('nothing gets above it, and the unlock uncovers what was left', async () => {
    await PasswordKeychain.setGenericPassword(PASSWORD, 'REMEMBER_ME');
    await dispatch(seedphraseNotBackedUp());
    await go('WalletView');
    await settle(() => {
      alert('A question');
      void showActionSheet({ options: ['A choice'] });
    });
    await stayAway(30_000);
    await dispatch(showSimpleNotification({ id: 1, title: 'A notice', description: '', status: 'success' }));

    await pressBack();
    await settle(() => navigationRef.goBack());
    expect(open()).toBe('Home(Home) KeldaStack(KeldaWallet) LockScreen');
    await settle(() => navigationOf.KeldaWallet.navigate('Asset'));
    await settle(() => navigationOf.Asset.navigate('QRScanner'));
    await settle(() => navigationOf.QRScanner.goBack());
    await settle(() => takeLink({ uri: 'https://example.org' }));
    expect(open()).toBe('Home(Home) KeldaStack(KeldaWallet Asset) LockScreen');
    expect(DeeplinkRouter.getPendingDeeplink()).toBe('https://example.org');
    const texts = ['A question', 'A choice', 'A notice', strings('backup_alert.title')];
    const shown = () => texts.filter(text => screen.queryByText(text, { includeHiddenElements: true }));
    expect(shown()).toEqual([]);

    await comeBackTo('Home(Home) KeldaStack(KeldaWallet Asset) BrowserFlow(BrowserView)');
    expect(shown()).toEqual(texts);
    await settle(() => fireEvent.press(screen.getByText('A choice', { includeHiddenElements: true })));
    await pass(6000);
  });

  describe('with a typed password', () => {
    let answer: number | undefined;

    /** Leaves the app with pages, a phrase and two questions open, and comes back to the log-in. */
    async function leaveAndReturn() {
      answer = undefined;
      await go('SettingsView');
      await go('RevealPrivateCredentialView');
      await go('ImportPrivateKey');
      await go('SendFlowView');
      await settle(() => {
        alert('Delete?');
        void showActionSheet({ options: ['Delete', 'Keep'], cancelIndex: 1 }).then(index => (answer = index));
      });
      await stayAway(30_000);
      await comeBackTo(`${left} LockScreen`);
      // A page that goes on with its work may lead to another secret.
      await go('ImportPrivateKey');
      expect(open()).toBe(`${left} LockScreen`);
      await pass(1000);
    }
    const left = 'Home(Home) SettingsView(SettingsFlow(Settings)) SendFlowView(SendTo)';

    async function typePassword() {
      await settle(() => fireEvent.changeText(screen.getByTestId('login-password-input'), PASSWORD));
      await settle(() => fireEvent.press(screen.getByText('UNLOCK')));
    }

    test('it uncovers what was left, without the phrase and the key, and opens a tapped notice', async () => {
      await leaveAndReturn();
      await settle(() => tapPush(JSON.stringify({ action: 'tx', id: 'seven' })));
      await typePassword();
      await comeBackTo(`${left} TransactionsHome(TransactionsView)`);
      expect(TransactionNotifier.getTransactionToView()).toBe('seven');
      expect([shownAlerts().map(({ title }) => title), answer]).toEqual([['Delete?'], undefined]);
      await settle(() => fireEvent.press(screen.getByText('Keep', { includeHiddenElements: true })));
    });

    test('another account begins anew', async () => {
      const { PreferencesController } = Engine.context;
      const other = await keyring().addNewAccount();
      await leaveAndReturn();
      await act(async () => PreferencesController.setSelectedAddress(other));
      await typePassword();
      await comeBackTo('Home(Home)');
    });

    test('whoever changes the account leaves everything behind, open questions too', async () => {
      await leaveAndReturn();
      await settle(() => fireEvent.press(screen.getByText('Change Account')));
      expect(open()).toBe('OnboardingRootNav(SingleEmailBoarding)');
      expect([shownAlerts(), answer]).toEqual([[], 1]);
    });
  });
});

test('a launch empties the keychain before the log-in, and remembers the version before', async () => {
  await screen.unmountAsync();
  await PasswordKeychain.setGenericPassword(PASSWORD, 'BIOMETRICS');
  await keyValueStore.setItem(StorageKeys.CURRENT_APP_VERSION, '0.9.0');
  await renderAsync(<AppRoot />);
  await pass(1000);
  expect(open()).toBe('Login');
  expect(phone.keychain.size).toBe(0);
  expect(await keyValueStore.getItem(StorageKeys.BIOMETRY_CHOICE_DISABLED)).toBe('true');
  expect(await keyValueStore.getItem(StorageKeys.LAST_APP_VERSION)).toBe('0.9.0');
});

test('the explorer is asked every 10 s, every 30 s in the background, and never against the setting', async () => {
  const refresh = jest.spyOn(Engine, 'refreshTransactionHistory').mockResolvedValue(undefined);
  const askedIn = async (state: 'active' | 'background') => {
    await setAppState(state);
    await pass(10_000);
    refresh.mockClear();
    await pass(60_000);
    return refresh.mock.calls.length;
  };
  await dispatch(setLockTime(-1));
  await dispatch(setThirdPartyApiMode(true));
  expect([await askedIn('background'), await askedIn('active')]).toEqual([2, 6]);
  await dispatch(setThirdPartyApiMode(false));
  expect([await askedIn('background'), await askedIn('active')]).toEqual([0, 0]);
  await dispatch(setLockTime(30_000));
});

test('the offline page opens once for each loss of the connection', async () => {
  await settle(() => setOnline(false));
  expect(open()).toBe('Home(Home) OfflineModeView(OfflineMode)');
  await pressBack();
  await settle(() => setOnline(false));
  expect(open()).toBe('Home(Home)');
  await settle(() => [true, false].forEach(setOnline));
  expect(open()).toBe('Home(Home) OfflineModeView(OfflineMode)');
});

test('a hosted node that does not serve the country opens the offline page', async () => {
  const { provider } = Engine.context.NetworkController;
  jest.spyOn(provider, 'request').mockRejectedValue(new Error(AppDefaults.ERRORS.RELVO_BLOCKED_MESSAGE));
  await signIn();
  await pass(1000);
  expect(open()).toBe('Home(Home) OfflineModeView(OfflineMode)');
  expect(store.getState().relvoAvailability.isBlocked).toBe(true);
});

test('the reminder of the backup keeps off the sending, and asks once more when it is put off', async () => {
  await dispatch(seedphraseNotBackedUp());
  await go('SendFlowView');
  expect(screen.queryByTestId('backup-alert')).toBeNull();
  await pressBack();
  await settle(() => fireEvent.press(screen.getByText('Remind me later')));
  expect(screen.queryByTestId('backup-alert')).toBeNull();
  await settle(() => fireEvent.press(screen.getByText('Secure now')));
  expect(open()).toBe('Home(Home) SetPasswordFlow(AccountBackupStep1)');
});

test('whoever loves the app goes to the store, and whoever does not gets help', async () => {
  await go('ReviewModal');
  await settle(() => fireEvent.press(screen.getByText('Love it!')));
  expect(phone.opened).toEqual([expect.stringMatching(/^market:/)]);
  expect(open()).toBe('Home(Home)');

  for (const help of ['contact support', 'Why are fees so high?']) {
    await go('ReviewModal');
    await settle(() => fireEvent.press(screen.getByText('Not great...')));
    await settle(() => fireEvent.press(screen.getByText(help)));
    expect(open()).toBe('Home(Home) Webview(SimpleWebview)');
    await pressBack();
  }
});
