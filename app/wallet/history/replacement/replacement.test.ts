import { parseGwei, toHex } from 'viem';
import { setLocale } from 'app/i18n/strings';
import type { GasFeeState } from 'kit/controllers/GasFeeController';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { marketMeetsFloors, missedFloor, replacementFloors } from './replacementFloors';
import { replacementFeeText, validateTransactionActionBalance } from './replaceTransaction';

const ME = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const gwei = (amount: string) => toHex(parseGwei(amount));

const pending = (fees: object, change: object = {}) =>
  ({
    id: 'a',
    status: 'submitted',
    transaction: { from: ME.toLowerCase(), value: gwei('1000000'), gas: toHex(100_000), ...fees },
    ...change,
  }) as TransactionRecord;
const legacy = pending({ gasPrice: gwei('5') });
const feeMarket = pending({ maxFeePerGas: gwei('30'), maxPriorityFeePerGas: gwei('2') });

beforeAll(() => setLocale('en'));

test('the fee is the raised price times the gas of the replacement, in the coin of the network', () => {
  expect(replacementFeeText(legacy, 'speedup', 'BNB')).toBe('0.00055 BNB');
  expect(replacementFeeText(legacy, 'cancel', 'BNB')).toBe('0.00016 BNB');
  const cancelling = { ...legacy, cancellation: { fees: { gasPrice: gwei('10') } } } as TransactionRecord;
  expect(replacementFeeText(cancelling, 'cancel')).toBe('0.00032 ETH');
});

test.each([
  ['speedup', '1550000', 1.1],
  ['cancel', '157500', 1.5],
] as const)('a %s needs %s gwei: only a speed-up sends the value', (_, needed, rate) => {
  const isShort = (wei: bigint) =>
    validateTransactionActionBalance(legacy, rate, { [ME]: { balance: toHex(wei) } });
  expect([isShort(parseGwei(needed)), isShort(parseGwei(needed) - 1n)]).toEqual([false, true]);
  expect(validateTransactionActionBalance(legacy, rate, {})).toBe(false);
});

test.each([
  ['speedup', '33', '2.2', undefined],
  ['speedup', '32.999999999', '1', /^Max Fee must be at least 33 GWEI \(10%/],
  ['speedup', '40', '2', /^Max Priority Fee must be at least 2.2 GWEI \(10%/],
  ['cancel', '45', '3', undefined],
  ['cancel', '40', '3', /^Max Fee must be at least 45 GWEI \(50%/],
] as const)('a %s of 30 and 2 gwei with %s and %s', (kind, max, tip, message) => {
  const numbers = { suggestedMaxFeePerGas: max, suggestedMaxPriorityFeePerGas: tip };
  const market = { gasEstimateType: 'fee-market', gasFeeEstimates: { medium: numbers } } as GasFeeState;
  const floors = replacementFloors(feeMarket, kind);
  expect(missedFloor(numbers, floors, kind)).toEqual(message && expect.stringMatching(message));
  expect(marketMeetsFloors(market, floors, kind)).toBe(!message);
});

test('without the prices of a fee market the editor opens on the floors', () => {
  const market = { gasEstimateType: 'eth_gasPrice', gasFeeEstimates: { gasPrice: '99' } } as GasFeeState;
  expect(marketMeetsFloors(market, replacementFloors(feeMarket, 'cancel'), 'cancel')).toBe(false);
});
