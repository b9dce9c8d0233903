import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateBackgroundState } from 'app/store/slices/engine';
import { store } from 'app/store/store';
import { HoldingsKeeper } from './HoldingsKeeper';
import * as readHoldings from './readHoldings';
import { refreshHoldings } from './refreshHoldings';

jest.mock('./readHoldings');
jest.mock('./showInWallet');
jest.mock('../orders/bookings', () => ({ finishBookings: async () => false }));

const read = jest.mocked(readHoldings);
const readers = [read.readOwnNfts, read.readMerchantNfts, read.readBalances, read.readPrices];
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const select = (selectedAddress: string) =>
  act(() => void store.dispatch(updateBackgroundState('PreferencesController', { selectedAddress })));
const balances = () => store.getState().cell.coinBalance;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('holdings are asked for once at the start and once after each job, and are the selected account’s', async () => {
  const after = <Data,>(data: Data) => new Promise<Data>(resolve => setTimeout(resolve, 300, data));
  const held: Record<string, string> = { '0xa': '1', '0xb': '2' };
  read.readOwnNfts.mockImplementation(() => after([]));
  read.readMerchantNfts.mockImplementation(() => after([]));
  read.readBalances.mockImplementation(account => after({ lmr: held[account] }));
  read.readPrices.mockImplementation(() => after({ pricelmr: 3 }));
  const requests = () => readers.map(reader => reader.mock.calls.length);

  select('0xa');
  render(<HoldingsKeeper />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  await pass(0);
  await pass(700);
  expect([balances(), requests()]).toEqual([
    expect.objectContaining({ lmr: '1', pricelmr: 3 }),
    [1, 1, 1, 1],
  ]);
  held['0xa'] = '5';
  act(refreshHoldings);
  await pass(400);
  expect([balances().lmr, requests()]).toEqual(['5', [2, 2, 2, 2]]);

  act(refreshHoldings);
  select('0xb');
  expect(balances()).toEqual({});
  await pass(400);
  expect(balances().lmr).toBe('2');
});
