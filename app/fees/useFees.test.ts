import { act, renderHook } from '@testing-library/react-native';
import { parseGwei, toHex } from 'viem/utils';
import type { GasNeed } from 'app/engine/gas';
import type { GasFeeState } from 'kit/controllers/GasFeeController';
import { useFees, type FeeRequest } from './useFees';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const OTHER = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

let mockMarket: GasFeeState;
const mockContext = { currentCurrency: 'usd', nativeCurrency: 'BNB' };
const mockEstimates: Record<string, (answer: GasNeed) => void> = {};
jest.mock('react-redux', () => ({ useSelector: () => '56' }));
jest.mock('./useGasEstimates', () => ({ useGasEstimates: () => mockMarket }));
jest.mock('./useFeeContext', () => ({ useFeeContext: () => mockContext }));
jest.mock('app/engine/gas', () => ({
  getGasLimit: ({ from }: { from: string }) => new Promise(resolve => (mockEstimates[from] = resolve)),
}));

const prices = (medium: string): GasFeeState => ({
  gasEstimateType: 'legacy',
  gasFeeEstimates: { low: '1', medium, high: '90' },
});

function open(request: FeeRequest = { gasLimit: 21000n }) {
  mockMarket = prices('5');
  const { result, rerender } = renderHook((given: FeeRequest) => useFees(given), { initialProps: request });
  return {
    result,
    rerender,
    move(market: GasFeeState, more?: FeeRequest) {
      mockMarket = market;
      rerender({ ...request, ...more });
    },
    type: (numbers: object) =>
      act(() => result.current.editor.change({ ...result.current.editor.numbers, ...numbers })),
    expectPrice: (gwei: string) => expect(result.current.fee?.fields.gasPrice).toBe(toHex(parseGwei(gwei))),
  };
}

test('a preset follows the market, except while it is being sent', () => {
  const { move, expectPrice } = open();
  move(prices('7.1234567899'));
  expectPrice('7.123456789');
  move(prices('9'), { stopUpdateGas: true });
  expectPrice('7.123456789');
});

test("the user's numbers count once saved", () => {
  const { result, move, type, expectPrice } = open();
  type({ suggestedGasPrice: '8' });
  expectPrice('5');
  act(() => result.current.editor.cancel());
  expect(result.current.editor.numbers.suggestedGasPrice).toBe('5');

  type({ suggestedGasPrice: '.5' });
  act(() => result.current.editor.save());
  move(prices('9'));
  expectPrice('0.5');
});

test('a typed gas limit ends with the need that it was typed for, the price does not', () => {
  const { result, rerender, type } = open({ gasLimit: 210_000n, estimatedGas: '140000' });
  type({ suggestedGasLimit: '180000', suggestedGasPrice: '8' });
  act(() => result.current.editor.save());
  expect(result.current.fee?.fields.gas).toBe(toHex(180_000));
  rerender({ gasLimit: 390_000n, estimatedGas: '260000' });
  expect(result.current.fee?.fields).toMatchObject({ gas: toHex(390_000), gasPrice: toHex(parseGwei('8')) });
});

const nodePrice: GasFeeState = { gasEstimateType: 'eth_gasPrice', gasFeeEstimates: { gasPrice: '3' } };

test('what the user typed or chose stays while the gas service fails, and follows it again afterwards', () => {
  const { result, move, type, expectPrice } = open();
  move(nodePrice);
  expectPrice('3');
  move(prices('5'));

  type({ suggestedGasPrice: '8' });
  move(nodePrice);
  expect(result.current.editor.numbers.suggestedGasPrice).toBe('8');
  act(() => result.current.editor.change({}, 'high'));
  act(() => result.current.editor.save());
  expectPrice('90');
  move({ gasEstimateType: 'legacy', gasFeeEstimates: { low: '1', medium: '5', high: '70' } });
  expectPrice('70');

  // Another network has other prices.
  move({ gasEstimateType: 'none', gasFeeEstimates: {} });
  move(nodePrice);
  expectPrice('3');
});

test('the open editor keeps its fields while the node does not answer, but nothing can be sent', async () => {
  const request = { transaction: { from: ME, to: OTHER } };
  const { result, rerender, type } = open(request);
  await act(async () => mockEstimates[ME]({ gas: 30000n }));
  type({ suggestedGasPrice: '8' });
  rerender({});
  expect(result.current.fee).toBeUndefined();
  expect(result.current.editor).toMatchObject({ isComplete: true, numbers: { suggestedGasPrice: '8' } });
  act(() => result.current.editor.save());
  rerender(request);
  await act(async () => mockEstimates[ME]({ gas: 40000n }));
  expect(result.current.fee?.fields).toMatchObject({ gas: toHex(40000), gasPrice: toHex(parseGwei('8')) });
});

test.each([
  { suggestedGasPrice: '' },
  { suggestedGasPrice: '.' },
  { suggestedGasPrice: '-1' },
  { suggestedGasPrice: '0.0000000001' },
  { suggestedGasLimit: '2100' },
  { suggestedGasLimit: '21000.5' },
])('%j leaves the last good figures and cannot be saved', numbers => {
  const { result, type, expectPrice } = open();
  type({ suggestedGasPrice: '10' });
  type(numbers);
  expect(result.current.editor).toMatchObject({
    isComplete: false,
    numbers,
    fee: { total: parseGwei('210000') },
  });
  act(() => result.current.editor.save());
  expectPrice('5');
});

test('coins wait while the node does not tell their gas, unless the user does', async () => {
  const { result, type } = open({ transaction: { from: ME, to: OTHER } });
  await act(async () => mockEstimates[ME]({ gas: 21000n, failure: new Error('No answer') }));
  expect(result.current.problem).toBeDefined();
  type({ suggestedGasLimit: '90000' });
  act(() => result.current.editor.save());
  expect(result.current.problem).toBeUndefined();
});

test('another payer waits for an estimate of its own, whenever the earlier one comes', async () => {
  const { result, rerender } = open({ transaction: { from: ME, to: OTHER } });
  rerender({ transaction: { from: OTHER, to: OTHER } });
  await act(async () => mockEstimates[ME]({ gas: 30000n }));
  expect(result.current.fee).toBeUndefined();
  await act(async () => mockEstimates[OTHER]({ gas: 50000n }));
  expect(result.current.fee?.fields.gas).toBe(toHex(50000));
});
