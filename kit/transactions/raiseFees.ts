import type { TransactionFees } from './TransactionRecord';

/** How much more a transaction must pay to take the place of another one. */
export const SPEED_UP_RATE = 1.1;
export const CANCEL_RATE = 1.5;

/** The fee times the rate, rounded up: less would not be enough. */
const raise = (fee: string, rate: number): string => {
  const percent = BigInt(Math.round(rate * 100));
  return `0x${((BigInt(fee) * percent + 99n) / 100n).toString(16)}`;
};

/** The fees of a replacement: the chosen ones, or those of the replaced transaction raised by the rate. */
export function raiseFees(current: TransactionFees, rate: number, chosen?: TransactionFees): TransactionFees {
  const { gasPrice, maxFeePerGas, maxPriorityFeePerGas } = current;
  if (maxFeePerGas)
    return {
      maxFeePerGas: chosen?.maxFeePerGas ?? raise(maxFeePerGas, rate),
      maxPriorityFeePerGas: chosen?.maxPriorityFeePerGas ?? raise(maxPriorityFeePerGas ?? '0x0', rate),
    };
  return { gasPrice: chosen?.gasPrice ?? raise(gasPrice ?? '0x0', rate) };
}
