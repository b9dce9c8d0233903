import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AccountList } from 'app/accounts/AccountList';
import { EventTracking } from 'app/analytics/EventTracking';
import { DeeplinkRouter } from 'app/dapp/DeeplinkRouter';
import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import * as navigation from 'app/navigation/navigation';
import { setAllowChangeNetwork } from 'app/store/slices/kelda';
import { hideModal, toggleAccountsModal, toggleNetworkModal } from 'app/store/slices/modals';
import { setCurrentRoute } from 'app/store/slices/navigation';
import { networkSwitched, showNetworkOnboardingAction } from 'app/store/slices/networkOnboarded';
import { passwordSet, passwordUnset, seedphraseBackedUp, seedphraseNotBackedUp } from 'app/store/slices/user';
import { persistor, store } from 'app/store/store';
import { phone } from 'platform/testing/phone';
import { DEV_PHRASE } from 'sandbox/startChain';
import { DrawerModals } from './DrawerModals';
import { NetworkEducationSheet } from './networks/NetworkEducationSheet';
import { ProtectWalletReminder } from './ProtectWalletReminder';

const send = (...actions: Parameters<typeof store.dispatch>[0][]) =>
  act(() => actions.forEach(store.dispatch));
const show = (node = <DrawerModals />) => render(<Provider store={store}>{node}</Provider>);
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const explained = () => store.getState().networkOnboarded.networkOnboardedState.map(({ network }) => network);
const events = (category: string) =>
  jest.mocked(EventTracking.trackEvent).mock.calls.filter(([event]) => event.category === category);

beforeAll(async () => {
  await setLocale('en');
  await persistor.start();
  await Engine.context.KeyringController.createNewVaultAndRestore('correct horse', DEV_PHRASE);
  await Engine.context.KeyringController.addNewAccount();
  Engine.context.PreferencesController.addToFrequentRpcList(
    'http://localhost:1/secret/',
    '56',
    'BNB',
    'Mine',
  );
});
beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(EventTracking, 'trackEvent').mockImplementation();
  await send(
    passwordSet(),
    seedphraseBackedUp(),
    setCurrentRoute('KeldaWallet'),
    setAllowChangeNetwork(true),
  );
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

describe('networks', () => {
  const choose = async (name: string) => {
    await send(toggleNetworkModal());
    fireEvent.press(screen.getByText(name));
    await pass(1000);
  };

  test('nothing is switched while that is held back', async () => {
    show();
    await send(setAllowChangeNetwork(false));
    await choose('Mine');
    expect(Engine.context.NetworkController.state.provider.type).toBe('mainnet');
    expect(store.getState().modals.networkModalVisible).toBe(false);
  });

  test('the network that was explained is the one remembered, and its key stays out of the report', async () => {
    show();
    await send(
      setCurrentRoute('Settings'),
      networkSwitched({ networkUrl: 'http://dapp/', networkStatus: true }),
    );
    await choose('Mine');
    fireEvent.press(screen.getByText('Got it'));
    expect(explained()).toEqual(['http://localhost:1/secret']);
    expect(events('Network Switched')[0][1]).toMatchObject({ rpc_url: 'localhost:1', chain_id: '56' });
  });

  test.each([
    [
      'http://added',
      [
        showNetworkOnboardingAction({
          networkUrl: 'http://added',
          networkType: 'A',
          nativeToken: 'A',
          showNetworkOnboarding: true,
        }),
      ],
    ],
    [
      'http://dapp',
      [networkSwitched({ networkUrl: 'http://dapp/', networkStatus: true }), toggleNetworkModal()],
    ],
  ])('%s is explained in place of the list, and no list stays behind', async (key, actions) => {
    show();
    await send(...actions);
    fireEvent.press(screen.getByText('Got it'));
    await pass(1000);
    expect(explained()[0]).toBe(key);
    expect(screen.toJSON()).toBeNull();
  });
});

test("the explanation's links: the article opens outside and leaves it standing, the setting ends it", async () => {
  const open = jest.spyOn(navigation, 'navigate').mockReturnValue();
  const onClose = jest.fn();
  Engine.context.NetworkController.setProviderType('mainnet');
  show(<NetworkEducationSheet onClose={onClose} />);
  fireEvent.press(screen.getByText('Learn more'));
  await pass(0);
  expect(phone.opened).toEqual([expect.stringMatching(/^https?:/)]);
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Enable auto token detection'));
  expect(onClose).toHaveBeenCalledWith(false);
  expect(open.mock.lastCall![1]).toMatchObject({ params: { screen: 'ExperimentalSettings' } });
});

describe('accounts', () => {
  test('the delayed hide does not open a sheet that was closed meanwhile', async () => {
    show();
    await send(toggleAccountsModal());
    fireEvent.press(screen.getByText('Account 2'));
    await send(hideModal('accountsModalVisible'));
    await pass(600);
    expect(store.getState().modals.accountsModalVisible).toBe(false);
  });

  test('as a picker it only reports the address on the row, and none that cannot pay', async () => {
    const { AccountTrackerController, KeyringController, PreferencesController } = Engine.context;
    const third = await KeyringController.addNewAccount();
    const [first, second] = await KeyringController.getAccounts();
    PreferencesController.removeIdentity(first);
    PreferencesController.setSelectedAddress(second);
    AccountTrackerController.update({
      accounts: { [second]: { balance: '0x0' }, [third]: { balance: '0x1' } },
    });
    const onAccountChange = jest.fn();
    show(
      <AccountList
        isVisible
        onClose={jest.fn()}
        selectedAddress={second}
        onAccountChange={onAccountChange}
        getBalanceError={balance => (BigInt(balance) ? null : 'Insufficient funds')}
      />,
    );
    expect(screen.queryByText('Account 1')).toBeNull();
    fireEvent.press(screen.getByText('Account 2'));
    fireEvent.press(screen.getByText('Account 3'));
    expect(onAccountChange.mock.calls).toEqual([[third]]);
    expect(PreferencesController.state.selectedAddress).toBe(second);
  });
});

describe('protecting the wallet', () => {
  test.each([
    ['a backed-up wallet with funds', 0, [], true],
    ['an empty one without a backup', 0, [seedphraseNotBackedUp()], false],
    ['one with funds and no backup', 1, [seedphraseNotBackedUp()], true],
    ['an empty one without a password', 1, [passwordUnset()], false],
    ['one that is being backed up', 0, [seedphraseNotBackedUp(), setCurrentRoute('ManualBackupStep1')], true],
  ])('%s is reported %i times', async (_, times, actions, hasFunds) => {
    jest.spyOn(Engine, 'hasFunds').mockReturnValue(hasFunds);
    await send(...actions);
    show();
    await send(toggleAccountsModal());
    expect(events('Wallet Security Reminder Viewed')).toHaveLength(times);
  });

  test('a waiting link opens after the lock screen and the backup, once', async () => {
    const parse = jest.spyOn(DeeplinkRouter, 'parse').mockReturnValue(true);
    DeeplinkRouter.setDeeplink('dapp://example.org');
    await send(seedphraseNotBackedUp(), setCurrentRoute('LockScreen'));
    show();
    const opened = [];
    for (const route of ['LockScreen', 'ManualBackupStep2', 'KeldaWallet', 'LockScreen', 'KeldaWallet']) {
      await send(setCurrentRoute(route));
      await pass(10);
      opened.push(parse.mock.calls.length);
    }
    expect(opened).toEqual([0, 0, 1, 1, 1]);
  });

  test.each([
    [passwordSet(), { screen: 'AccountBackupStep1' }],
    [passwordUnset(), undefined],
  ])('after %j the reminder leads to the step that is missing', async (action, params) => {
    const navigate = jest.spyOn(navigation, 'navigate');
    await send(action);
    show(<ProtectWalletReminder isVisible onClose={jest.fn()} />);
    fireEvent.press(screen.getByText('Protect wallet'));
    expect(navigate).toHaveBeenCalledWith('SetPasswordFlow', params);
  });
});
