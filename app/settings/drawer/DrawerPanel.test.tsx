import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ANALYTICS_EVENT_OPTS as events, ANALYTICS_EVENTS_V2 } from 'app/analytics/analyticsEvents';
import { EventTracking } from 'app/analytics/EventTracking';
import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { setCurrentRoute } from 'app/store/slices/navigation';
import { persistor, store } from 'app/store/store';
import { AccountSummaryCard } from 'app/wallet/home/AccountSummaryCard';
import { KeyringTypes } from 'kit/keyrings/KeyringTypes';
import { DrawerPanel } from './DrawerPanel';

const address = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const close = jest.fn();

async function show() {
  render(
    <Provider store={store}>
      <DrawerPanel onCloseDrawer={close} />
      <AccountSummaryCard account={{ address }} navigation={{} as never} />
    </Provider>,
  );
  await act(async () => undefined);
}

beforeAll(async () => {
  await Promise.all([persistor.start(), setLocale('en')]);
  const { KeyringController, PreferencesController } = Engine.context;
  KeyringController.update({ keyrings: [{ type: KeyringTypes.qr, accounts: [address] }] });
  PreferencesController.setAccountLabel(address, '');
  PreferencesController.setSelectedAddress(address);
});
afterEach(() => {
  jest.restoreAllMocks();
  close.mockClear();
});

test('drawer and card mark a hardware account, and call a nameless one by its address', async () => {
  await show();
  expect(screen.getAllByText('Hardware')).toHaveLength(2);
  expect(screen.getByTestId('navbar-account-button')).toHaveTextContent(/^0xf39F\.\.\.2266/);
  expect(screen.getByTestId('edit-account-label')).toHaveTextContent('0xf39F...2266');
});

test.each([
  ['Wallet', ANALYTICS_EVENTS_V2.WALLET_OPENED, true],
  ['Activity', events.NAVIGATION_TAPS_TRANSACTION_HISTORY, true],
  ['Import an Account', undefined, true],
  ['Add funds', events.NAVIGATION_TAPS_RECEIVE, false],
  ['Share my Public Address', events.NAVIGATION_TAPS_SHARE_PUBLIC_ADDRESS, false],
  ['View on blockchain explore', events.NAVIGATION_TAPS_VIEW_ETHERSCAN, true],
  ['Settings', events.NAVIGATION_TAPS_SETTINGS, true],
  ['Lock', events.NAVIGATION_TAPS_LOGOUT, false],
])('what "%s" reports, and whether the drawer closes', async (name, event, closes) => {
  const track = jest.spyOn(EventTracking, 'trackEvent').mockImplementation();
  await show();
  await act(async () => fireEvent.press(screen.getByText(name)));
  expect(track.mock.calls).toEqual(event ? [[event]] : []);
  expect(close).toHaveBeenCalledTimes(closes ? 1 : 0);
});

test.each([
  ['KeldaWallet', true],
  ['WalletView', false],
])('on the route %s, "Wallet" is marked: %s', async (route, selected) => {
  store.dispatch(setCurrentRoute(route));
  await show();
  expect(screen.getByRole('button', { name: 'Wallet', selected })).toBeTruthy();
});
