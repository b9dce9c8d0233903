import { fireEvent, renderAsync, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { startWorld, type RunningWorld } from 'sandbox/startWorld';

// The test that opens every screen does so with swaps switched off. Here they are drawn as the phone draws them.

const PATIENCE = { timeout: 30_000 };

let world: RunningWorld;
beforeAll(async () => {
  world = await startWorld();
  Object.assign(process.env, { LUMACOR_WORLD_URL: world.url, LUMACOR_SWAPS_ACTIVE: 'true' });
}, 120_000);
afterAll(() => {
  delete process.env.LUMACOR_SWAPS_ACTIVE;
  return world.stop();
});

test('the form leads to quotes, of which analytics hear without the account; leaving ends the polling', async () => {
  const errors: string[] = [];
  jest.spyOn(console, 'error').mockImplementation((...parts) => {
    if (!/\bact\(/.test(String(parts[0]))) errors.push(parts.join(' '));
  });
  // Only now: the settings are read when the app is loaded.
  const { Analytics } = await import('app/analytics/Analytics');
  const { Engine } = await import('app/engine/Engine');
  const { setLocale } = await import('app/i18n/strings');
  const { persistor, store } = await import('app/store/store');
  const { SwapsAmountView, SwapsQuotesView } = await import('./swapsViews');
  const track = jest.spyOn(Analytics, 'trackEventWithParameters');
  await Promise.all([persistor.start(), setLocale('en')]);
  const { NetworkController, PreferencesController, SwapsController } = Engine.context;
  const [{ address: me }] = world.chains[56].accounts;
  NetworkController.setRpcTarget(`${world.url}/chain56`, '56', 'BNB');
  PreferencesController.setSelectedAddress(me);
  await waitFor(() => expect(SwapsController.config.chainId).toBe('56'), PATIENCE);

  const navigation: any = { setOptions() {}, navigate: jest.fn(), addListener: () => () => {} };
  const show = (view: ReactElement) => renderAsync(<Provider store={store}>{view}</Provider>);
  const press = async (text: string | RegExp) => fireEvent.press(await screen.findByText(text, {}, PATIENCE));
  const form = await show(
    <SwapsAmountView navigation={navigation} route={{ name: '', params: undefined }} />,
  );
  for (const text of ['Start swapping', 'Select a token', 'Lumacor', '2', 'Max slippage 3%'])
    await press(text);
  fireEvent(screen.getByRole('slider'), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  await press('Get quotes');
  await waitFor(() => expect(navigation.navigate).toHaveBeenCalled());
  await form.unmountAsync();

  const [[name, params]] = navigation.navigate.mock.calls;
  const quotes = await show(<SwapsQuotesView navigation={navigation} route={{ name, params }} />);
  await press(/View details/);
  await press('Best');
  expect(screen.getByText('4%')).toBeTruthy();
  await waitFor(() => expect(track.mock.calls.filter(call => call[2])).toHaveLength(4), PATIENCE);
  expect(
    track.mock.calls.filter(call => call[2]).map(([{ category }, sent]) => [category, sent]),
  ).toMatchObject([
    ['Swaps Opened', { source: 'MainView' }],
    ['Quotes Requested', { token_from_amount: '2', token_to: 'LMR' }],
    ['Quotes Received', { available_quotes: 2, best_quote_source: 'reedbed' }],
    ['All Available Quotes Opened', { available_quotes: 2 }],
  ]);
  expect(JSON.stringify(track.mock.calls).toLowerCase()).not.toContain(me.slice(2).toLowerCase());

  await quotes.unmountAsync();
  expect([SwapsController.state.isInPolling, errors]).toEqual([false, []]);
}, 180_000);
