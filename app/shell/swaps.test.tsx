/*
 * Covers three parts of swaps: which chains allow them, the ratio of two token amounts, and the
 * poller that asks whether they are live. The poller runs against the real store and engine, with
 * fake timers and scripted replies.
 */
import { act, renderAsync, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { isSwapsAllowed, useRatio } from 'app/engine/swaps';
import { swapsLivenessSelector } from 'app/store/slices/swaps';
import { persistor, store } from 'app/store/store';
import { fetchJson } from 'kit/rpc/fetchJson';
import { SwapsLivenessPoller } from './SwapsLivenessPoller';

jest.mock('kit/rpc/fetchJson', () => ({ ...jest.requireActual('kit/rpc/fetchJson'), fetchJson: jest.fn() }));

/**
 * Changes the shared defaults in place and nothing restores them, so a test that depends on them
 * has to call this itself.
 */
const configure = (ACTIVE: boolean, ONLY_MAINNET: boolean) =>
  Object.assign(AppDefaults.SWAPS, { ACTIVE, ONLY_MAINNET });

test.each([
  [false, false, []],
  [true, true, ['1', '56']],
  [true, false, ['1', '56', '1337']],
])('active %s, only on the main network %s: swaps are allowed on %j', (active, onlyMainnet, chains) => {
  configure(active, onlyMainnet);
  expect(['1', '56', '97', '1337'].filter(isSwapsAllowed)).toEqual(chains);
});

test('the ratio counts the decimals of both tokens', () => {
  // 4500000000 with 6 decimals is 4500, and 1.5e18 with 18 decimals is 1.5; 4500 / 1.5 = 3000.
  const { result } = renderHook(() => useRatio('4500000000', 6, '1500000000000000000', 18));
  expect(result.current.toString()).toBe('3000');
});

test('the poller asks until swaps are live, also after a failure', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  configure(true, false);
  await persistor.start();
  Engine.context.NetworkController.setRpcTarget('http://localhost:1/', '1337');
  const replies = [new Error('Down'), { 1337: { mobile_active: false } }, { 1337: true }];
  let asked = 0;
  jest.mocked(fetchJson).mockImplementation(async url => {
    // Only status requests use up a reply. Others fail without being counted.
    const reply = String(url).includes('/status?client=mobile') ? replies[asked++] : new Error('No network');
    if (reply instanceof Error) throw reply;
    return reply;
  });
  await jest.advanceTimersByTimeAsync(1000);
  await renderAsync(
    <Provider store={store}>
      <SwapsLivenessPoller />
    </Provider>,
  );
  const seen = [];
  for (let round = 0; round < 3; round++) {
    await act(() => jest.advanceTimersByTimeAsync(300_000));
    seen.push([asked, swapsLivenessSelector(store.getState())]);
  }
  // The first five minutes take in the failure and the inactive reply, the next the live one.
  // After that the count stays at 3, which shows that polling has stopped.
  expect(seen).toEqual([
    [2, false],
    [3, true],
    [3, true],
  ]);
});
