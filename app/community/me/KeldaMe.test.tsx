import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { Provider } from 'react-redux';
import { PreventScreenshot } from 'app/components/PreventScreenshot';
import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { LOGIN_EMAIL } from 'app/service/accountSession';
import { ServiceApi } from 'app/service/ServiceApi';
import { persistor, store } from 'app/store/store';
import * as appState from 'platform/appState';
import * as backgroundTimer from 'platform/backgroundTimer';
import { keyValueStore } from 'platform/storage';
import { pressAlert, shownAlerts } from 'platform/testing/alerts';
import { phone } from 'platform/testing/phone';
import { DEV_PHRASE } from 'sandbox/startChain';
import { KeldaMe } from './KeldaMe';

const PASSWORD = 'correct horse';
const answer = (operation: 'getUserInfo' | 'getEmailByAddress', data: unknown) =>
  jest.spyOn(ServiceApi, operation).mockResolvedValue({ code: 1, data } as never);

async function show() {
  render(
    <Provider store={store}>
      <NavigationContainer>
        <KeldaMe navigation={{ navigate: jest.fn() } as never} route={{ name: 'KeldaMe' }} />
      </NavigationContainer>
    </Provider>,
  );
  await screen.findByTestId('session-button');
}

beforeAll(async () => {
  await Promise.all([persistor.start(), setLocale('en')]);
  await Engine.context.KeyringController.createNewVaultAndRestore(PASSWORD, DEV_PHRASE);
});
beforeEach(() => {
  answer('getUserInfo', undefined);
  answer('getEmailByAddress', undefined);
});
afterEach(() => jest.restoreAllMocks());

describe('an exported phrase', () => {
  let isGuarded: boolean;
  beforeEach(() => {
    isGuarded = false;
    jest.spyOn(PreventScreenshot, 'forbid').mockImplementation(async () => (isGuarded = true));
    jest.spyOn(PreventScreenshot, 'allow').mockImplementation(async () => !(isGuarded = false));
  });
  const ask = async () => {
    await show();
    fireEvent.press(screen.getByText('Exporting Mnemonic'));
    await pressAlert('OK', PASSWORD);
  };
  const shown = () =>
    waitFor(() => expect(shownAlerts()).toMatchObject([{ message: DEV_PHRASE }]), { timeout: 20_000 });

  test('is in no screenshot, and leaves the screen with the app', async () => {
    const listen = jest.spyOn(appState, 'onAppState');
    await ask();
    await shown();
    expect(isGuarded).toBe(true);
    listen.mock.lastCall![0]('background');
    expect(shownAlerts()).toEqual([]);
    expect(isGuarded).toBe(false);
  });

  test('does not wait for whoever comes next, when the app has left while the password was checked', async () => {
    jest.spyOn(appState, 'appState').mockReturnValue('background');
    await ask();
    await waitFor(() => expect(PreventScreenshot.allow).toHaveBeenCalled(), { timeout: 20_000 });
    expect(shownAlerts()).toEqual([]);
  });

  test('does not stay on the clipboard', async () => {
    const timeout = jest.spyOn(backgroundTimer, 'backgroundTimeout').mockReturnValue(jest.fn());
    await ask();
    await shown();
    await pressAlert('Copy to clipboard');
    expect(phone.clipboard).toBe(DEV_PHRASE);
    await act(async () => timeout.mock.lastCall![0]());
    expect(phone.clipboard).toBe('');
  });
});

test('the profile is read again when another screen has changed it, and survives nonsense', async () => {
  await show();
  for (const [data, text] of [
    [{ userName: 'Mira', introduce: 'Hello' }, 'MiraHello'],
    [{}, 'MiraHello'],
    [{ userName: { first: 'Mira' }, introduce: [{}], image: {} }, '-'],
  ] as const) {
    answer('getUserInfo', data);
    await act(async () => DeviceEventEmitter.emit('updateUserInfoEvent'));
    expect(screen.getByTestId('profile-row')).toHaveTextContent(text);
  }
});

test.each([
  ['mira@example.org', 'Bind Email me@example.org'],
  ['mira@-example.org', /DISCONNECT/],
  [undefined, /DISCONNECT/],
])('with the bound e-mail %p the footer reads %p', async (email, text) => {
  await keyValueStore.setItem(LOGIN_EMAIL, 'me@example.org');
  answer('getEmailByAddress', { email });
  await show();
  await act(async () => undefined);
  expect(screen.getByTestId('session-button')).toHaveTextContent(text);
});
