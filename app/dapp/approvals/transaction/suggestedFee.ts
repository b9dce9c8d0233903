import { fromWei } from 'app/engine/numbers';
import { feeAdvice } from 'app/fees/editors/feeAdvice';
import { numbersOf, type FeeNumbers } from 'app/fees/fees';
import type { GasFeeState } from 'kit/controllers/GasFeeController';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { toBigInt } from 'kit/units/toBigInt';

export interface SuggestedFee {
  numbers: FeeNumbers;
  /** The requester gave a legacy gas price on an EIP-1559 chain. */
  isOutdated: boolean;
}

const gwei = (wei?: string) => fromWei(toBigInt(wei), 'gwei');

/** The fee that a requester named, in the form of the network's market; nothing when it named none that fits. */
export function suggestedFee(
  { transaction, isPriceEstimated }: Pick<TransactionRecord, 'transaction' | 'isPriceEstimated'>,
  gasEstimateType: string,
): SuggestedFee | undefined {
  const { gasPrice, maxFeePerGas, maxPriorityFeePerGas } = transaction;
  const hasPrice = !isPriceEstimated && toBigInt(gasPrice) > 0n;
  if (gasEstimateType !== 'fee-market')
    return hasPrice ? { numbers: { suggestedGasPrice: gwei(gasPrice) }, isOutdated: false } : undefined;

  const hasBoth = toBigInt(maxFeePerGas) > 0n && !!maxPriorityFeePerGas;
  if (!hasBoth && !hasPrice) return undefined;
  const [most, tip] = hasBoth ? [maxFeePerGas, maxPriorityFeePerGas] : [gasPrice, gasPrice];
  return {
    numbers: { suggestedMaxFeePerGas: gwei(most), suggestedMaxPriorityFeePerGas: gwei(tip) },
    isOutdated: !hasBoth,
  };
}

const priceOf = (numbers?: FeeNumbers) => numbers?.suggestedMaxFeePerGas ?? numbers?.suggestedGasPrice;

/** Whether the gas editors would call this fee too high. */
export function isFarAboveMarket({ numbers }: SuggestedFee, market: GasFeeState): boolean {
  const high = priceOf(numbersOf('high', market));
  return high !== undefined && !!feeAdvice('max_fee', priceOf(numbers), { high: String(high) });
}
