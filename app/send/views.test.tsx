import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { TransactionReviewEIP1559 } from 'app/fees/summary/TransactionReviewEIP1559';
import { setLocale } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { resetTransaction, setTransactionObject } from 'app/store/slices/transaction';
import { persistor, store } from 'app/store/store';
import type { Token } from 'kit/controllers/TokensController';
import { Amount } from './amount/Amount';
import { ShortfallNotice } from './confirm/ShortfallNotice';
import { usePayment } from './confirm/usePayment';
import { readTransfer } from './transfer/readTransfer';

const mockMarket = { gasEstimateType: 'eth_gasPrice', gasFeeEstimates: { gasPrice: '5' } };
jest.mock('app/fees/useGasEstimates', () => ({ useGasEstimates: () => mockMarket }));
jest.mock('app/engine/gas', () => ({ getGasLimit: async () => ({ gas: 21000n }) }));
const mockSubmit = jest.fn();
jest.mock('app/transactions/submitTransaction', () => ({
  submitTransaction: (...sent: unknown[]) => mockSubmit(...sent),
}));

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const PAYEE = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const navigate = jest.fn();
const navigation = {
  navigate,
  setOptions() {},
  isFocused: () => true,
} as unknown as ScreenNavigation;
const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
async function show(element: ReactElement) {
  await settle();
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={phone}>{element}</SafeAreaProvider>
    </Provider>,
  );
  await settle();
}

beforeAll(async () => {
  await setLocale('en');
  await persistor.start();
  jest.useFakeTimers();
});
beforeEach(() => navigate.mockClear());

test('inside another screen the amount of a request is changed, and nothing else of it', async () => {
  Engine.context.AccountTrackerController.update({ accounts: { [ME]: { balance: `0x${'f'.repeat(16)}` } } });
  const request = { from: ME, to: PAYEE, transactionTo: PAYEE, value: '0x1', paymentRequest: true };
  store.dispatch(setTransactionObject({ ...request, selectedAsset: { isETH: true }, readableValue: '0.25' }));
  const onConfirm = jest.fn();
  await show(<Amount navigation={navigation} onConfirm={onConfirm} />);
  expect(screen.getByTestId('asset-button')).toBeDisabled();
  fireEvent.changeText(screen.getByDisplayValue('0.25'), '1,5');
  fireEvent.press(screen.getByText('Next'));
  await settle();
  expect([onConfirm.mock.calls.length, navigate.mock.calls.length]).toEqual([1, 0]);
  expect(store.getState().transaction).toMatchObject({
    paymentRequest: true,
    readableValue: '1.5',
    transaction: { from: ME, to: PAYEE, value: '0x14d1120d7b160000' },
  });
});

test('a payment that could not be sent can be sent again, and one that was sent stays as the user saw it', async () => {
  const { AccountTrackerController } = Engine.context;
  jest.spyOn(AccountTrackerController, 'refresh').mockResolvedValue(undefined);
  const hold = (account: object) =>
    act(() => AccountTrackerController.update({ accounts: { [ME]: account } }));
  hold({ balance: '0x1' });
  const payment = { from: ME, to: PAYEE, transactionTo: PAYEE, value: '0x10' };
  store.dispatch(setTransactionObject({ ...payment, selectedAsset: { isETH: true } }));
  const { result } = renderHook(usePayment, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  await settle();
  expect(result.current).toMatchObject({ isReady: false, problem: { over: true } });
  hold({ balance: '0x1', balanceError: true });
  expect(result.current).toMatchObject({
    isReady: false,
    problem: { message: expect.stringContaining('cannot be reached') },
  });
  hold({ balance: `0x${'f'.repeat(16)}` });
  await settle();
  expect(result.current).toMatchObject({ isReady: true, problem: undefined });

  for (const isAccepted of [false, true]) {
    if (isAccepted) mockSubmit.mockResolvedValueOnce({ chainId: '1' });
    else mockSubmit.mockRejectedValueOnce(new Error('No connection'));
    await act(async () => expect(await result.current.send()).toBe(isAccepted));
    expect(result.current).toMatchObject({ isReady: !isAccepted, isSent: isAccepted });
  }
  expect(mockSubmit.mock.calls[1][0]).toMatchObject({ from: ME, to: PAYEE, value: '0x10', gas: '0x5208' });
  act(() => void store.dispatch(resetTransaction()));
  expect(result.current).toMatchObject({ transfer: { recipient: PAYEE, amount: 16n }, problem: undefined });
});

test('a token from an older list is sent only when its contract has told the decimals', async () => {
  const { NetworkController, PreferencesController, TokenBalancesController, TokensController } =
    Engine.context;
  const balance = 10n ** 20n;
  jest.spyOn(TokenBalancesController, 'getERC20BalanceOf').mockResolvedValue(balance);
  PreferencesController.update({ selectedAddress: ME });
  const { chainId = '' } = NetworkController.state.provider;
  const list = (token: Token) => TokensController.update({ allTokens: { [chainId]: { [ME]: [token] } } });
  const old = { address: PAYEE, symbol: 'FREE', decimals: 20 };
  list(old);
  store.dispatch(
    setTransactionObject({ from: ME, transactionTo: PAYEE, selectedAsset: old, readableValue: '1' }),
  );
  const onConfirm = jest.fn();
  await show(<Amount navigation={navigation} onConfirm={onConfirm} />);
  fireEvent.press(screen.getByText('Next'));
  await settle();
  expect(onConfirm).not.toHaveBeenCalled();

  act(() => list({ ...old, symbol: 'GLD', decimals: 18, isChecked: true }));
  await settle();
  fireEvent.press(screen.getByText('Next'));
  await settle();
  expect(onConfirm).toHaveBeenCalled();
  expect(readTransfer(old, store.getState().transaction.transaction)?.amount).toBe(10n ** 18n);
  jest.restoreAllMocks();
});

test.each([
  ['56', 'Buy more', 'FiatOnRampAggregator', undefined],
  ['5', 'Go to faucet', 'BrowserView', expect.objectContaining({ newTabUrl: AppDefaults.URLS.VX_FAUCET })],
])('missing coins on network %s lead on with "%s"', async (network, text, route, params) => {
  Engine.context.NetworkController.update({ network });
  await show(<ShortfallNotice over message="Too little." navigation={navigation} />);
  fireEvent.press(screen.getByText(text));
  expect(navigate.mock.calls).toEqual([[route, params]]);
});

test("the card of a page's fee names the page, explains its doubts and can do without a total", async () => {
  await show(
    <TransactionReviewEIP1559
      gasEstimationReady
      hideTotal
      origin="shop.example"
      originWarning
      gasFeeNative="0.1 ETH"
      timeEstimate="Maybe in 30 seconds"
      timeEstimateId="maybe"
    />,
  );
  expect(screen.queryByText(/Total|Max amount/)).toBeNull();
  fireEvent.press(screen.getByLabelText(/shop.example suggested gas fee/));
  screen.getByText(/using legacy gas estimation/);
  fireEvent.press(screen.getByLabelText(/Maybe in 30 seconds/));
  screen.getByText('Low priority');
});
