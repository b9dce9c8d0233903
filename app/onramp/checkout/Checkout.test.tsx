/*
 * Drives the provider's page through the handlers of the native view, with `bench.answers` in the
 * place of the service and `bench.pass` letting time run. The usual path is to show the page,
 * report the callback address, let the claim run, and then read the orders, the notices or the
 * text on the screen. Together the cases pin down that a reported payment is neither lost nor
 * taken twice when a step after it fails or comes late.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { store } from 'app/store/store';
import { callbackBaseUrl } from '../client/SDK';
import { MoonPayWebView } from '../legacy/widgets/MoonPayWebView';
import { refreshPendingOrders } from '../orders/refreshPendingOrders';
import { bench, ME, navigation, Refusal } from '../testing/purchaseBench';
import { Checkout } from './Checkout';

const PAGE = 'https://seller.example/buy';
const PAID = `${callbackBaseUrl}?order=1`;

const checkout = (buyURL = PAGE) =>
  bench.show(
    <Checkout
      navigation={navigation}
      route={{ name: 'Checkout', params: { provider: { id: 's', name: 'Seller' }, buyURL } }}
    />,
  );

/** The props of the native view, whose handlers a real page may still reach after it has gone from the screen. */
const webView = () => screen.getByTestId('provider-page').props;

/**
 * Takes the handler once, before the first address, and reports them all in one `act`. A second
 * address thus still reaches the page as it was before the first one took effect.
 */
async function goTo(...addresses: string[]) {
  const { onNavigationStateChange } = webView();
  await act(async () => addresses.forEach(url => onNavigationStateChange({ url })));
  await bench.pass();
}

it('takes a callback once, and the purchase stands when only its token cannot be added', async () => {
  const cryptoCurrency = {
    id: 'g',
    symbol: 'GLD',
    address: `0x${'1'.repeat(40)}`,
    decimals: 6,
    network: { chainId: bench.chainId() },
  };
  bench.answers['/order-id'] = () => ({ id: 'o1' });
  bench.answers['/orders'] = () => ({ id: 'o1', cryptoCurrency });
  const addToken = jest
    .spyOn(Engine.context.TokensController, 'addToken')
    .mockRejectedValue(new Error('No room'));
  await checkout();
  // The same return is reported twice, yet the order, the notice and the closing of the flow must
  // each come once. `addToken` rejects, which may only leave a log entry.
  await goTo(PAID, PAID);

  expect(bench.orders()).toMatchObject([{ id: 'o1', account: ME, cryptocurrency: 'GLD' }]);
  for (const once of [addToken, bench.closed, bench.notices]) expect(once).toHaveBeenCalledTimes(1);
  expect(bench.logged).toHaveBeenCalledWith(new Error('No room'), expect.stringContaining('token'));
  expect(bench.events('On-ramp Purchase Submitted')).toMatchObject([[{ is_apple_pay: false }]]);
});

it('keeps an order of which only the id could be learned', async () => {
  bench.answers['/order-id'] = () => ({ id: 'o1' });
  await checkout();
  await goTo(PAID);
  expect(bench.orders()).toMatchObject([
    { id: 'o1', state: 'PENDING', amount: null, network: bench.chainId() },
  ]);
});

it('waits for an order that the service does not know yet', async () => {
  // The 404 becomes an undefined id, not an error, so `Checkout` sleeps 2000 ms and asks again;
  // the second reply then brings the order.
  const replies = [new Refusal(404), { id: 'o1' }];
  bench.answers['/order-id'] = () => replies.shift();
  await checkout();
  await goTo(PAID);
  expect(bench.orders()).toEqual([]);
  await bench.pass(2000);
  expect(bench.orders()).toMatchObject([{ id: 'o1' }]);
  expect(bench.closed).toHaveBeenCalledTimes(1);
});

it('goes on asking for an unknown order, and never offers to pay again', async () => {
  const asked = (bench.answers['/order-id'] = jest.fn(() => new Refusal(404)));
  await checkout();
  await goTo(PAID);
  // Five tries have four pauses of 2000 ms between them, so the last question comes after 8000 ms
  // and the message is up by 10,000.
  await bench.pass(10_000);
  const told = `Order ID could not be retrieved. Callback was ${PAID}`;
  expect(screen.getByText(told, { exact: false })).toHaveTextContent(/Do not pay again/);
  // Retrying claims the kept callback again. It must not bring back the provider's page, where the
  // buyer could pay twice.
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.queryByTestId('provider-page')).toBeNull();
  screen.unmount();
  // The phone's clock is put forward, or the app was closed for days.
  jest.setSystemTime(Date.now() + 3 * 86_400_000);
  await refreshPendingOrders();
  // Age alone does not drop a callback: three days later, one more unanswered question still
  // leaves it in the store. Only after the many refreshes below is it gone, and then nothing is
  // asked.
  expect(store.getState().fiatOrders).toMatchObject({ orders: [], callbacks: [{ url: PAID }] });

  for (let times = 0; times < 360; times++) await refreshPendingOrders();
  expect(store.getState().fiatOrders.callbacks).toEqual([]);
  asked.mockClear();
  await refreshPendingOrders();
  expect(asked).not.toHaveBeenCalled();
});

it('finds a paid order later when the buyer gives up after a failed question, and asks no more then', async () => {
  bench.answers['/order-id'] = () => new Refusal(503);
  await checkout();
  await goTo(PAID);
  screen.unmount();
  // This question fails with 503 as well. The callback has to outlive both failures, since it is
  // all that leads to the order below.
  await refreshPendingOrders();
  expect(bench.orders()).toEqual([]);

  const asked = (bench.answers['/order-id'] = jest.fn(() => ({ id: 'o1' })));
  await refreshPendingOrders();
  // The order was found by the refresh before, so this one must not ask for its id again.
  await refreshPendingOrders();
  expect(bench.orders()).toMatchObject([{ id: 'o1', account: ME, state: 'PENDING' }]);
  expect(asked).toHaveBeenCalledTimes(1);
});

it('keeps an order for the account that the page was opened for', async () => {
  bench.answers['/order-id'] = () => ({ id: 'o1' });
  await checkout();
  // `Checkout` holds the buyer from its first render, so this switch comes too late to move the
  // order to the other account.
  act(() => Engine.context.PreferencesController.setSelectedAddress(`0x${'2'.repeat(40)}`));
  await goTo(PAID);
  act(() => Engine.context.PreferencesController.setSelectedAddress(ME));
  expect(bench.orders()).toMatchObject([{ id: 'o1', account: ME }]);
});

it.each([
  ['a failure status', () => new Refusal(503), 'サービスがリクエストを処理できませんでした（コード 503）'],
  [
    'no connection',
    () => Promise.reject(new TypeError('Network request failed')),
    'サーバーに接続できません',
  ],
])("tells of %s in the user's language", async (_, answer, told) => {
  bench.answers['/order-id'] = answer;
  await setLocale('ja');
  try {
    await checkout();
    await goTo(PAID);
    expect(screen.getByText(told, { exact: false })).toBeTruthy();
  } finally {
    // The locale is shared by the tests, and others look for English text such as 'Try again', so
    // it is put back even when an expectation fails.
    await act(() => setLocale('en'));
  }
});

it('keeps the purchase when the connection drops on the way back from the provider', async () => {
  bench.answers['/order-id'] = () => ({ id: 'o1' });
  await checkout();
  const nativeEvent = { url: PAID, description: 'net::ERR_INTERNET_DISCONNECTED' };
  // The callback page itself fails to load. Its address has a query and is therefore kept, and
  // 'Try again' claims the order without loading anything.
  await act(async () => webView().onError({ nativeEvent, preventDefault() {} }));
  fireEvent.press(screen.getByText('Try again'));
  await bench.pass();
  expect(bench.orders()).toMatchObject([{ id: 'o1' }]);
});

it("hears neither an address that only holds the callback nor a stranger's frame", async () => {
  await checkout();
  await goTo(`https://seller.example/?next=${PAID}`);
  // The message names the real callback but is posted from another origin, which matches neither
  // that address nor the page that was opened, so it is ignored.
  const data = JSON.stringify({ type: 'NAV_CHANGE', payload: { url: PAID } });
  await act(async () => webView().onMessage({ nativeEvent: { data, url: 'https://ads.example' } }));
  expect(screen.getByTestId('provider-page')).toBeTruthy();
});

it("shows an HTTP error of the provider's page, and of no other", async () => {
  await checkout();
  const fail = (url: string) =>
    act(async () => webView().onHttpError({ nativeEvent: { url, statusCode: 404 } }));
  // Neither the opened page nor a callback, so its 404 must not replace the page with an error.
  await fail('https://seller.example/icon.png');
  await fail(PAGE);
  expect(screen.getByText('WebView received error status code: 404')).toBeTruthy();
});

it.each(['', 'javascript:alert(1)', 'file:///data/vault'])(
  'loads nothing for the address "%s"',
  async url => {
    await checkout(url);
    expect(screen.queryByTestId('provider-page')).toBeNull();
  },
);

it("takes a blank page for MoonPay's return only after its page has loaded", async () => {
  await bench.show(
    <MoonPayWebView navigation={navigation} route={{ name: 'MoonPayFlow', params: { url: PAGE } }} />,
  );
  // Nothing has loaded yet, so this blank address is the view's own starting state and not a
  // return.
  await goTo('about:blank');
  expect(webView().onShouldStartLoadWithRequest({ url: 'intent://pay' })).toBe(false);
  webView().onLoad({ nativeEvent: { url: PAGE } });
  // Whoever ends the app now has paid, and finds the order again.
  let tell = (_: object) => {};
  // The reply is held back until `tell` is called, so that the order can be seen as it stands
  // before the service has said anything about it.
  bench.answers['/transactions/t1'] = () => new Promise(resolve => (tell = resolve));
  await goTo('about:blank?transactionId=t1', 'about:blank?transactionId=t1');
  expect(bench.orders()).toMatchObject([{ id: 't1', provider: 'MOONPAY', state: 'PENDING' }]);
  tell({ id: 't1', status: 'pending', baseCurrencyAmount: 100, currency: { code: 'bnb_bsc' } });
  await bench.pass();
  expect(bench.orders()).toMatchObject([{ id: 't1', account: ME, amount: 100, cryptocurrency: 'BNB' }]);
  expect(bench.notices).toHaveBeenCalledTimes(1);
});
