import { act, fireEvent, renderAsync, screen, waitFor } from '@testing-library/react-native';
import { AppRegistry, PermissionsAndroid } from 'react-native';
import { sleep } from 'kit/controllers/sleep';
import { type RunningWorld, startWorld } from 'sandbox/startWorld';

// The whole app in development mode, where React and React Native complain of what a real bundle lets pass in silence.

const PATIENCE = { timeout: 60_000 };

let world: RunningWorld;

beforeAll(async () => {
  world = await startWorld();
  process.env.LUMACOR_WORLD_URL = world.url;
}, 120_000);
afterAll(() => world.stop());

/** Without a size, pages and lists draw nothing. */
function layOut() {
  const nativeEvent = { layout: { x: 0, y: 0, width: 390, height: 800 } };
  for (const view of screen.UNSAFE_root.findAll(
    ({ type, props }) => typeof type === 'string' && props.onLayout,
  ))
    if (view.parent) fireEvent(view, 'layout', { nativeEvent, persist() {} });
}

test('the app starts, and every screen that it has opens without an error', async () => {
  const errors: string[] = [];
  for (const quiet of ['log', 'warn'] as const) jest.spyOn(console, quiet).mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation((...parts) => {
    // Replies of the world come when they come.
    if (!/\bact\(/.test(String(parts[0]))) errors.push(parts.join(' '));
  });
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted');
  const register = jest.spyOn(AppRegistry, 'registerComponent');

  // Only now: the settings are read when the app is loaded.
  require('./index');
  const { lumacor } = globalThis as any;
  const { screens } = await import('./shell/navigation/allScreens');
  const { navigationRef } = await import('app/navigation/navigation');
  const { jumpToScreen } = await import('./shell/testing/jumpToScreen');
  const { watchScreens } = await import('./shell/testing/watchScreens');
  const drawn = watchScreens();

  const Root = register.mock.calls.find(([name]) => name === 'TAVRIN')![1]();
  await renderAsync(<Root heronCode="code" />);
  await waitFor(() => expect([...drawn, ...errors]).toEqual(['Onboarding']), PATIENCE);
  await act(() => lumacor.makeWallet(world.phrase, 'correct horse'));
  await waitFor(() => expect(lumacor.controllers().NetworkController.state.network).toBe('56'), PATIENCE);

  const { tokens, accounts } = world.chains[56];
  const samples = {
    url: world.url,
    phrase: world.phrase,
    tokens,
    addresses: accounts.map(one => one.address),
  };

  const faults: Record<string, string[]> = {};
  for (const name of Object.keys(screens)) {
    await act(async () => jumpToScreen(name, samples));
    await waitFor(() => expect(drawn.has(name) || errors.length > 0).toBe(true), PATIENCE).catch(() =>
      errors.push('It did not open'),
    );
    await act(async () => layOut());
    if (errors.length) faults[name] = errors.splice(0);
    // The error screen has taken the place of all others.
    if (!navigationRef.isReady()) break;
  }
  expect(faults).toEqual({});

  // Some screens have locked the wallet. Messages wait for it to open, and would still do so after the test.
  await act(() => lumacor.makeWallet(world.phrase, 'correct horse'));
  await act(() => sleep(1000));
}, 600_000);
