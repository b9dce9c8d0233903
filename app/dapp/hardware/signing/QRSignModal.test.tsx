/*
 * Tests the signing sheet together with its real panel, code and store, while permissions, app
 * state and the settings link are mocked. `show` sets the permission answers before it renders,
 * because the sheet asks on mount. A fake clock then drives the frames of the code.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { QrCode } from 'app/components/UI/pictures/QrCode';
import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { persistor, store } from 'app/store/store';
import { onAppState } from 'platform/appState';
import { openAppSettings } from 'platform/links';
import { hasPermission, requestPermission } from 'platform/permissions';
import { QRSignModal } from './QRSignModal';

jest.mock('platform/appState');
jest.mock('platform/links');
jest.mock('platform/permissions');

/**
 * The async variant also lets promises settle, so even `pass(0)` is enough to deliver a permission
 * answer.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Reads the text handed to the QR component, since a drawn code has no text to search for.
 */
const frame = (): string => screen.UNSAFE_getByType(QrCode).props.value;
const getSignature = () => screen.getByRole('button', { name: 'Get Signature' });

/**
 * `length` counts bytes, as each '00' is one byte in hexadecimal.
 */
async function show(length: number, isAllowed = true) {
  jest.mocked(hasPermission).mockResolvedValue(isAllowed);
  jest.mocked(requestPermission).mockResolvedValue(isAllowed);
  const payload = { type: 'eth-sign-request', cbor: '00'.repeat(length) };
  render(
    <Provider store={store}>
      <QRSignModal
        isVisible
        request={{ requestId: '1', from: `0x${'11'.repeat(20)}`, payload }}
        onHidden={() => {}}
      />
    </Provider>,
  );
  // Four frame times of 250 ms, so a code with several parts has moved from frame 1 to frame 5
  // when `show` returns.
  await pass(1000);
}

// The fake clock comes last, so that the locale and the store load on the real one. The locale
// matters because the tests find buttons by their English names.
beforeAll(async () => {
  await setLocale('en');
  await persistor.start();
  jest.useFakeTimers();
});

// 400 is just the longest fragment that `AnimatedURCode` allows. A single frame carries no part
// numbers, hence only letters after the type.
test('400 bytes stand in one frame', async () => {
  await show(400);
  expect(frame()).toMatch(/^UR:ETH-SIGN-REQUEST\/[A-Z]+$/);
});

// 401 bytes make two parts. The frame number keeps rising past 2: it is 5 after `show`, and 750 ms
// add three. The open scanner holds it at 8 for a whole second, and 250 ms after closing it is 9.
test('more take turns four times a second, except while the scanner is open', async () => {
  await show(401);
  expect(frame()).toContain('/5-2/');
  await pass(750);
  expect(frame()).toContain('/8-2/');
  fireEvent.press(getSignature());
  await pass(1000);
  expect(frame()).toContain('/8-2/');
  fireEvent.press(screen.getByLabelText('Close'));
  await pass(250);
  expect(frame()).toContain('/9-2/');
});

test('a refused camera cancels nothing, and counts as soon as it is allowed in the settings', async () => {
  const cancel = jest.spyOn(Engine.context.KeyringController, 'cancelQRSignRequest');
  jest.mocked(openAppSettings).mockResolvedValue();
  await show(10, false);
  expect(getSignature()).toBeDisabled();
  fireEvent.press(screen.getByText(/grant Lumacor access to your camera/));
  expect(openAppSettings).toHaveBeenCalled();

  // The listener that the sheet registered last, called by hand to play the user's trip to the
  // settings and back.
  const [tell] = jest.mocked(onAppState).mock.lastCall!;
  tell('background');
  jest.mocked(hasPermission).mockResolvedValue(true);
  // Only 'active' makes the sheet read the permission again, so the mock must answer yes before
  // this call.
  tell('active');
  await pass(0);
  await pass(600);
  expect(getSignature()).toBeEnabled();
  expect(screen.queryByTestId('hardware-error')).toBeNull();
  expect(cancel).not.toHaveBeenCalled();
});
