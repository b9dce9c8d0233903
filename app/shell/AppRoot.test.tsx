/*
 * Starts the whole app with a simple text in place of its navigator, and checks what happens when
 * the start goes wrong. One case damages the stored files, the other makes a screen throw; both
 * then press the button to try again.
 */
import { fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { Linking, Text } from 'react-native';
import { PasswordKeychain } from 'app/access/PasswordKeychain';
import { pendingLink } from 'app/dapp/pendingLink';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { fileStore } from 'platform/storage';
import { phone } from 'platform/testing/phone';
import { AppRoot } from './AppRoot';

/**
 * Jest lifts the mock above the imports and accepts outer variables in it when their names begin
 * with mock. The inner arrow reads the variable at each drawing, so a test can swap the navigator.
 */
let mockNavigator = () => <Text>The app</Text>;
jest.mock('./RootNavigator', () => ({ RootNavigator: () => mockNavigator() }));

test('a wallet that cannot be read is never overwritten, and read again when the user asks', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const error = jest.spyOn(AppLogger, 'error');
  const init = jest.spyOn(PasswordKeychain, 'init');
  await fileStore.setItem('root', 'one');
  await fileStore.setItem('root', 'two');
  // A copy, because the loop below changes the files themselves.
  const whole = new Map(phone.files);
  for (const [uri, text] of whole) phone.files.set(uri, `${text} damaged`);
  const damaged = new Map(phone.files);

  await renderAsync(<AppRoot heronCode="" />);
  expect(await screen.findByText(/storage fetch/, {}, { timeout: 10_000 })).toBeTruthy();
  // The failed start must leave the damaged files exactly as they were.
  expect(phone.files).toEqual(damaged);
  expect(init).toHaveBeenCalledWith('');
  expect(error).toHaveBeenCalledWith('WARN - heronCode is an empty string');

  // With the damaged files gone, the second attempt starts from empty storage and reaches the app.
  phone.files.clear();
  fireEvent.press(screen.getByText(strings('error_screen.try_again_button')));
  expect(await screen.findByText('The app', {}, { timeout: 10_000 })).toBeTruthy();
});

test('the link that started the app is opened once, even when its screens begin anew', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('ethereum:0x1');
  const working = mockNavigator;
  mockNavigator = () => {
    throw new Error('A screen fails');
  };
  await renderAsync(<AppRoot />);
  const again = await screen.findByText(strings('error_screen.try_again_button'));
  expect(pendingLink.current).toBe('ethereum:0x1');
  // Plays the screen that has taken the link, so a second delivery would show at the end.
  pendingLink.current = null;

  mockNavigator = working;
  fireEvent.press(again);
  expect(await screen.findByText('The app')).toBeTruthy();
  expect(pendingLink.current).toBeNull();
});
