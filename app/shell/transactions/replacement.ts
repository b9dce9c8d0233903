import { safeToChecksumAddress } from 'app/engine/addresses';
import { CANCEL_RATE, raiseFees, SPEED_UP_RATE } from 'kit/transactions/raiseFees';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { toBigInt } from 'kit/units/toBigInt';

export type ReplacementAction = 'speedup' | 'cancel';

/** A cancel is a plain transfer of nothing to oneself. */
const CANCEL_GAS = 21000n;

/** What it costs to take the place of a transaction that still waits, and whether the account can pay it. */
export function readReplacement(
  { transaction }: TransactionRecord,
  action: ReplacementAction,
  accounts: Record<string, { balance?: string } | undefined> = {},
): { fee: bigint; isAffordable: boolean } {
  const isCancel = action === 'cancel';
  const { maxFeePerGas, gasPrice } = raiseFees(transaction, isCancel ? CANCEL_RATE : SPEED_UP_RATE);
  const gas = isCancel ? CANCEL_GAS : toBigInt(transaction.gas);
  const fee = toBigInt(maxFeePerGas ?? gasPrice) * gas;
  const balance = accounts[safeToChecksumAddress(transaction.from) ?? '']?.balance;
  const needed = isCancel ? fee : fee + toBigInt(transaction.value);
  // Without a known balance the node decides.
  return { fee, isAffordable: balance === undefined || toBigInt(balance) >= needed };
}
