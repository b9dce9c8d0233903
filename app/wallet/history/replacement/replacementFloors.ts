import { formatGwei } from 'viem/utils';
import { feeAdvice } from 'app/fees/editors/feeAdvice';
import { numbersOf, type FeeNumbers } from 'app/fees/fees';
import type { GasFeeState } from 'kit/controllers/GasFeeController';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { toBigInt } from 'kit/units/toBigInt';
import { leastFees, type Replacement } from './replaceTransaction';

/** The least gwei with which a transaction of the fee market can be replaced. */
export function replacementFloors(record: TransactionRecord, kind: Replacement) {
  const { maxFeePerGas, maxPriorityFeePerGas } = leastFees(record, kind);
  return {
    suggestedMaxFeePerGas: formatGwei(toBigInt(maxFeePerGas)),
    suggestedMaxPriorityFeePerGas: formatGwei(toBigInt(maxPriorityFeePerGas)),
  };
}

type Floors = ReturnType<typeof replacementFloors>;

/** Which floor the numbers miss, in words. */
export function missedFloor(numbers: FeeNumbers, floors: Floors, kind: Replacement): string | undefined {
  const advice = (field: 'max_fee' | 'max_priority_fee', number: keyof Floors) =>
    feeAdvice(field, numbers[number] ?? 0, { floor: floors[number], isCancel: kind === 'cancel' });
  return (
    advice('max_fee', 'suggestedMaxFeePerGas') ?? advice('max_priority_fee', 'suggestedMaxPriorityFeePerGas')
  );
}

/** Whether the market's usual fee is enough; else the editor opens on the floors. */
export const marketMeetsFloors = (market: GasFeeState, floors: Floors, kind: Replacement): boolean =>
  !missedFloor(numbersOf('medium', market) ?? {}, floors, kind);
