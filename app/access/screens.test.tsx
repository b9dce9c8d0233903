import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { guardScreenshots } from 'app/components/guardScreenshots';
import { PreventScreenshot } from 'app/components/PreventScreenshot';
import { ThemeProvider } from 'app/components/UI/ThemeProvider';
import { VideoPlayerView } from 'app/components/UI/video/VideoPlayerView';
import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { resetTo } from 'app/navigation/navigation';
import { setLinkRouter } from 'app/navigation/openLink';
import { passwordSet } from 'app/store/slices/user';
import { persistor, store } from 'app/store/store';
import { cameraPermission, CodeCamera } from 'platform/camera';
import { shownAlerts } from 'platform/testing/alerts';
import { setAppState } from 'platform/testing/appState';
import { phone } from 'platform/testing/phone';
import { VideoView } from 'platform/video';
import { ManualBackupStep1 } from './backup/ManualBackupStep1';
import { ManualBackupStep2 } from './backup/ManualBackupStep2';
import { ViewErrorBoundary } from './errors/ViewErrorBoundary';
import { ImportFromSeed } from './importing/ImportFromSeed';
import { ImportPrivateKeyScreen } from './importing/ImportPrivateKeyScreen';
import { LockScreen } from './login/LockScreen';
import { LoginScreen } from './login/LoginScreen';
import { ResetPasswordScreen } from './password/ResetPasswordScreen';
import { PasswordKeychain } from './PasswordKeychain';
import { RevealPrivateCredentialView } from './reveal/RevealPrivateCredentialView';
import { QRScanner } from './scanner/QRScanner';

jest.mock('app/navigation/navigation');
jest.mock('platform/appState', () => require('platform/testing/appState'));
jest.mock('platform/camera', () => ({ cameraPermission: jest.fn(async () => true), CodeCamera: () => null }));
jest.mock('platform/video', () => ({ VideoView: () => null }));

const PASSWORD = 'correct horse';
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

async function show(view: ReactElement) {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <ThemeProvider>{view}</ThemeProvider>
      </Provider>
    </SafeAreaProvider>,
  );
  await act(async () => {});
}

const isUnlocked = () => Engine.context.KeyringController.isUnlocked();

beforeEach(async () => {
  await Promise.all([persistor.start(), setLocale('en')]);
  PasswordKeychain.init('code');
  await Engine.context.KeyringController.createNewVaultAndKeychain(PASSWORD);
  store.dispatch(passwordSet());
  jest.mocked(resetTo).mockClear();
});

describe('the log-in', () => {
  test('asks for the password of a vault also when no account is selected', async () => {
    Engine.context.PreferencesController.setSelectedAddress('');
    await show(<LoginScreen />);
    fireEvent.changeText(screen.getByTestId('login-password-input'), 'wrong horse');
    fireEvent.press(screen.getByText('UNLOCK'));
    await screen.findByText('The password was not correct. Please try again.');
    expect(resetTo).not.toHaveBeenCalled();
  });

  test('opens by the right password also when the phone does not keep it', async () => {
    phone.givesFinger = false;
    await show(<LoginScreen />);
    fireEvent.changeText(screen.getByTestId('login-password-input'), PASSWORD);
    fireEvent.press(screen.getByText('UNLOCK'));
    await waitFor(() => expect(resetTo).toHaveBeenCalledWith('HomeNav'));
    expect(isUnlocked()).toBe(true);
  });

  test('opens by a finger', async () => {
    await PasswordKeychain.setGenericPassword(PASSWORD, 'BIOMETRICS');
    await show(<LoginScreen />);
    await waitFor(() => expect(resetTo).toHaveBeenCalledWith('HomeNav'));
    expect(isUnlocked()).toBe(true);
  });
});

test('a change of password counts also when the finger is turned away that would keep it', async () => {
  phone.givesFinger = false;
  const navigation = { setOptions: jest.fn(), isFocused: () => true, pop: jest.fn() };
  await show(<ResetPasswordScreen navigation={navigation as never} route={{} as never} />);
  fireEvent.changeText(screen.getByTestId('private-credential-password-input-field'), PASSWORD);
  fireEvent.press(screen.getByTestId('submit-button'));
  fireEvent.changeText(await screen.findByTestId('create-password-first-input-field'), 'new horse');
  fireEvent.changeText(screen.getByTestId('create-password-second-input-field'), 'new horse');
  fireEvent.press(screen.getByTestId('i-understand-text'));
  fireEvent.press(screen.getByTestId('submit-button'));
  await waitFor(() => expect(navigation.pop).toHaveBeenCalled());
  await Engine.context.KeyringController.verifyPassword('new horse');
  expect(shownAlerts()).toEqual([]);
});

test('the lock screen asks for the password after four tries with a kept one that is wrong', async () => {
  await PasswordKeychain.setGenericPassword('wrong horse', 'REMEMBER_ME');
  await Engine.context.KeyringController.setLocked();
  const read = jest.spyOn(PasswordKeychain, 'getGenericPassword');
  await show(<LockScreen navigation={{ goBack: jest.fn() }} />);
  await screen.findByTestId('login-password-input', {}, { timeout: 10_000 });
  expect([read.mock.calls.length, isUnlocked()]).toEqual([4, false]);
});

describe('the scanner', () => {
  async function open(...codes: string[]) {
    const navigation = { pop: jest.fn(), isFocused: () => true };
    const onScanSuccess = jest.fn();
    await show(
      <QRScanner navigation={navigation as never} route={{ name: '', params: { onScanSuccess } }} />,
    );
    for (const code of codes) screen.UNSAFE_getByType(CodeCamera).props.onCode(code);
    const alerts = shownAlerts().map(({ title }) => title);
    return {
      popped: navigation.pop.mock.calls.flat(),
      results: onScanSuccess.mock.calls.map(([one]) => one),
      alerts,
    };
  }

  test('takes the first code only', async () => {
    expect(await open('one', 'one', 'two')).toEqual({ popped: [1], results: ['one'], alerts: [] });
  });

  test('leaves with its opener for a link, and only once', async () => {
    setLinkRouter(jest.fn().mockImplementationOnce((_, options) => (options?.onHandled?.(), true)));
    expect(await open('https://example.org')).toEqual({ popped: [2], results: [], alerts: [] });
  });

  test('turns a pairing code away that nobody asked for', async () => {
    expect(await open('vexel-sync:a|@|b')).toEqual({ popped: [1], results: [], alerts: ['Error'] });
  });

  test('says what it needs when the camera is refused', async () => {
    jest.mocked(cameraPermission).mockResolvedValueOnce(false);
    expect(await open()).toEqual({ popped: [1], results: [], alerts: ['Enable camera access'] });
  });
});

test('a view that fails can be reported and tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let broken = true;
  const View = () => {
    if (broken) throw new TypeError('No luck');
    return <Text>Mended</Text>;
  };
  await show(
    <ViewErrorBoundary view="Wallet">
      <View />
    </ViewErrorBoundary>,
  );
  fireEvent.press(screen.getByText('Copy'));
  await waitFor(() => expect(phone.clipboard).toBe('View: Wallet\nTypeError: No luck'));
  broken = false;
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByText('Mended')).toBeTruthy();
});

test('the export of the phrase on the error screen ends when the user leaves the app', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const View = () => {
    throw new Error('No luck');
  };
  await show(
    <ViewErrorBoundary view="Login">
      <View />
    </ViewErrorBoundary>,
  );
  fireEvent.press(screen.getByText('save your Secret Recovery Phrase'));
  await screen.findByTestId('reveal-private-credential-screen');
  await setAppState('background');
  await setAppState('active');
  expect(screen.queryByTestId('reveal-private-credential-screen')).toBeNull();
});

test.each(
  Object.entries({
    ManualBackupStep1,
    ManualBackupStep2,
    ImportFromSeed,
    ImportPrivateKeyScreen,
    RevealPrivateCredentialView,
  }),
)('%s is in no screenshot, also after another guard has ended', async (_, Screen) => {
  let isGuarded = false;
  jest.spyOn(PreventScreenshot, 'forbid').mockImplementation(async () => (isGuarded = true));
  jest.spyOn(PreventScreenshot, 'allow').mockImplementation(async () => !(isGuarded = false));
  const navigation = { setOptions: jest.fn(), addListener: () => () => {} };
  await show(<Screen navigation={navigation as never} route={{ params: { words: ['one'] } } as never} />);
  expect(isGuarded).toBe(true);
  guardScreenshots().release();
  expect(isGuarded).toBe(true);
  screen.unmount();
  await waitFor(() => expect(isGuarded).toBe(false));
});

describe('a video', () => {
  const video = () => screen.UNSAFE_getByType(VideoView).props;

  test('starts silently once it is loaded, and follows its controls', async () => {
    await show(<VideoPlayerView uri="film.mp4" />);
    expect(screen.getByText('Loading...')).toBeTruthy();
    act(() => void video().onLoad({ duration: 10 }));
    expect(screen.queryByText('Loading...')).toBeNull();
    expect(video()).toMatchObject({ paused: false, muted: true });
    for (const button of screen.getAllByRole('button')) fireEvent.press(button);
    expect(video()).toMatchObject({ paused: true, muted: false });
  });

  test('that cannot be played says so', async () => {
    await show(<VideoPlayerView uri="film.mp4" />);
    act(() => void video().onError());
    expect(screen.getByText('Media not found')).toBeTruthy();
  });
});
