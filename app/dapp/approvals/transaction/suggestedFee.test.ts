import type { GasFeeState } from 'kit/controllers/GasFeeController';
import { isFarAboveMarket, suggestedFee } from './suggestedFee';

const price = { gasPrice: '0x3b9aca01' };
const both = { maxFeePerGas: '0x77359400', maxPriorityFeePerGas: '0x0' };
const market = (most: string, tip: string) => ({
  suggestedMaxFeePerGas: most,
  suggestedMaxPriorityFeePerGas: tip,
});

it.each([
  [price, 'legacy', { numbers: { suggestedGasPrice: '1.000000001' }, isOutdated: false }],
  [price, 'fee-market', { numbers: market('1.000000001', '1.000000001'), isOutdated: true }],
  [{ ...price, ...both }, 'fee-market', { numbers: market('2', '0'), isOutdated: false }],
  [both, 'eth_gasPrice', undefined],
  [{ maxFeePerGas: '0x1' }, 'fee-market', undefined],
  [{ gasPrice: '0x0' }, 'legacy', undefined],
])('%j on a %s chain', (fees, type, expected) => {
  expect(suggestedFee({ transaction: { from: '0x', ...fees } }, type)).toEqual(expected);
});

it("the node's own price is not put in the site's mouth", () => {
  expect(
    suggestedFee({ transaction: { from: '0x', ...price }, isPriceEstimated: true }, 'legacy'),
  ).toBeUndefined();
});

const high = { suggestedMaxFeePerGas: '1.2', suggestedMaxPriorityFeePerGas: '1' };
it.each([
  ['fee-market', { high }, both, true],
  ['fee-market', { high }, price, false],
  ['legacy', { high: '0.5' }, price, true],
  ['legacy', { high: '1' }, price, false],
  ['eth_gasPrice', { gasPrice: '0.5' }, price, true],
  ['none', {}, price, false],
])('on a %s chain with %j the fee %j is far too high: %s', (gasEstimateType, gasFeeEstimates, fees, isIt) => {
  const suggested = suggestedFee({ transaction: { from: '0x', ...fees } }, gasEstimateType)!;
  expect(isFarAboveMarket(suggested, { gasEstimateType, gasFeeEstimates } as GasFeeState)).toBe(isIt);
});
