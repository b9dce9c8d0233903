import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { Analytics } from 'app/analytics/Analytics';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { setLocale } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { chainIdSelector } from 'app/store/slices/engine';
import { persistor, store } from 'app/store/store';
import { FiatOnRampSDKProvider } from '../flow/FiatOnRampSDKProvider';

export const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

type Answer = (request: { query: URLSearchParams; body: Record<string, unknown> }) => unknown;

/** The test harness for purchases: the real store, fake timers, and services that reply from `answers`. */
export const bench = {
  /** By the end of the path. What is no `Refusal` is sent with status 200; other requests fail. */
  answers: {} as Record<string, Answer>,
  closed: jest.fn(),
  notices: jest.fn(),
  logged: jest.fn(),
  tracked: jest.fn(),
  chainId: () => chainIdSelector(store.getState()),
  orders: () => store.getState().fiatOrders.orders,
  /** The parameters of each event of that name, and whether it named no user. */
  events: (name: string) =>
    bench.tracked.mock.calls.filter(([event]) => event.category === name).map(([, ...rest]) => rest),
  pass: (ms = 10) => act(() => jest.advanceTimersByTimeAsync(ms)),

  async show(screen: ReactElement) {
    bench.answers['/onramp/'] = () => ({});
    render(
      <Provider store={store}>
        <NavigationContainer>
          <FiatOnRampSDKProvider>{screen}</FiatOnRampSDKProvider>
        </NavigationContainer>
      </Provider>,
    );
    await bench.pass();
  },
};

export const navigation = {
  navigate: jest.fn(),
  setOptions() {},
  setParams() {},
  getState: () => ({ key: 'purchase' }),
  getParent: () => ({
    getState: () => ({ routes: [{ name: 'FiatOnRamp', state: { key: 'purchase' } }] }),
    dispatch: bench.closed,
  }),
} as unknown as ScreenNavigation & { setParams(): void };

async function answer(input: unknown, init?: RequestInit): Promise<Response> {
  const [path, query] = String(input).split('?');
  const route = Object.keys(bench.answers).find(end => path.endsWith(end));
  if (!route) throw new Error('No connection');
  const body = JSON.parse(String(init?.body ?? '{}')) as Record<string, unknown>;
  const reply = await bench.answers[route]({ query: new URLSearchParams(query), body });
  return reply instanceof Refusal ? reply.response : new Refusal(200, reply).response;
}

/** An answer with a status of its own. */
export class Refusal {
  readonly response: Response;

  constructor(status: number, body: unknown = {}) {
    this.response = { ok: status < 300, status, text: async () => JSON.stringify(body) } as Response;
  }
}

beforeAll(async () => {
  await setLocale('en');
  await persistor.start();
  jest.useFakeTimers();
  await jest.advanceTimersByTimeAsync(5000);
  Engine.context.PreferencesController.setSelectedAddress(ME);
});

beforeEach(async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  jest.spyOn(TransactionNotifier, 'showSimpleNotification').mockImplementation(bench.notices);
  jest.spyOn(Analytics, 'trackEventWithParameters').mockImplementation(bench.tracked);
  jest.spyOn(AppLogger, 'error').mockImplementation(async (...args) => void bench.logged(...args));
  bench.answers = {};
  store.dispatch({ type: 'FIAT_RESET' });
  await jest.advanceTimersByTimeAsync(100);
  jest.clearAllMocks();
});
