import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Analytics } from 'app/analytics/Analytics';
import { SettingsEntryRow } from 'app/components/UI/menus/SettingsEntryRow';
import { Engine } from 'app/engine/Engine';
import { switchNetwork } from 'app/engine/switchNetwork';
import { setLocale } from 'app/i18n/strings';
import { persistor, store } from 'app/store/store';
import { shownAlerts } from 'platform/testing/alerts';
import { Settings } from './Settings';

const navigation = { setOptions: jest.fn(), navigate: jest.fn(), isFocused: () => true };

const show = () =>
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <Settings navigation={navigation as never} route={{ name: 'Settings' }} />
      </SafeAreaInsetsContext>
    </Provider>,
  );

beforeAll(async () => {
  await Promise.all([persistor.start(), setLocale('en')]);
  await Engine.context.KeyringController.createNewVaultAndRestore('password', `${'test '.repeat(11)}junk`);
});

afterEach(() => jest.restoreAllMocks());

test('two quick taps make one account', async () => {
  show();
  const now = jest.spyOn(Date, 'now').mockReturnValue(10_000);
  fireEvent.press(screen.getByText('Create New Account'));
  now.mockReturnValue(10_300);
  fireEvent.press(screen.getByText('Create New Account'));
  now.mockRestore();
  await waitFor(() => expect(navigation.navigate).toHaveBeenCalledWith('WalletTabHome'), { timeout: 20_000 });
  expect(await Engine.context.KeyringController.getAccounts()).toHaveLength(2);
  expect(shownAlerts()).toMatchObject([{ message: 'click too frequently' }]);
});

test.each([
  ['https://scan.example.org/', 'View on Scan'],
  ['', undefined],
  ['javascript:alert(1)', undefined],
])('the explorer %j of a custom network', async (blockExplorerUrl, label) => {
  const rpcUrl = 'http://localhost:1';
  Engine.context.PreferencesController.addToFrequentRpcList(rpcUrl, '7', 'X', 'X', { blockExplorerUrl });
  await act(async () => switchNetwork({ rpcUrl, chainId: '7' }));
  show();
  expect(screen.queryByText(/^View on/)?.props.children).toBe(label);
});

test('four rows are reported, under the names that the reports know', async () => {
  const track = jest.spyOn(Analytics, 'trackEvent').mockImplementation();
  show();
  for (const row of ['General', 'Security & Privacy', 'Contacts', 'Advanced', 'Networks', 'About Lumacor'])
    fireEvent.press(screen.getByText(row));
  const names = ['General', 'Security & Privacy', 'Advanced', 'About Vexel'];
  await waitFor(() =>
    expect(track.mock.calls).toMatchObject(names.map(name => [{ category: 'Settings', name }])),
  );
});

test.each([true, false])('a row with a description and warning=%p', warning => {
  const onPress = jest.fn();
  render(<SettingsEntryRow title="Security" description="Keys" warning={warning} onPress={onPress} />);
  fireEvent.press(screen.getByText('Keys'));
  expect(onPress).toHaveBeenCalled();
  expect(!!screen.queryByText('Wallet unprotected')).toBe(warning);
});
