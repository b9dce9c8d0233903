import { toChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { renderFromWei } from 'app/engine/numbers';
import { getTicker } from 'app/engine/transactionData';
import { CANCEL_RATE, raiseFees, SPEED_UP_RATE } from 'kit/transactions/raiseFees';
import type { ChosenFees, TransactionFees, TransactionRecord } from 'kit/transactions/TransactionRecord';

/** The two ways to replace a pending transaction: resend it with a higher fee, or send an empty one with its nonce. */
export type Replacement = 'speedup' | 'cancel';

export const replacementRates = { speedup: SPEED_UP_RATE, cancel: CANCEL_RATE } as const;

/** The gas of a cancellation, which is an empty transfer. */
const PLAIN_GAS = '0x5208';

export const gasOfReplacement = ({ transaction }: TransactionRecord, kind: Replacement): string =>
  (kind === 'speedup' && transaction.gas) || PLAIN_GAS;

/** Wei that the replacement sends beside its fee. */
export const valueOfReplacement = ({ transaction }: TransactionRecord, kind: Replacement): bigint =>
  kind === 'speedup' ? BigInt(transaction.value ?? 0) : 0n;

/** The least fees with which the network takes the replacement, as hexadecimal wei. */
export const leastFees = (record: TransactionRecord, kind: Replacement): TransactionFees =>
  raiseFees(record.cancellation?.fees ?? record.transaction, replacementRates[kind]);

/** The most that the replacement's fee will be, in wei. */
function replacementFee(record: TransactionRecord, kind: Replacement): bigint {
  const { gasPrice, maxFeePerGas } = leastFees(record, kind);
  return BigInt(maxFeePerGas ?? gasPrice ?? 0) * BigInt(gasOfReplacement(record, kind));
}

/** `replacementFee` as text, with the network's ticker. */
export const replacementFeeText = (record: TransactionRecord, kind: Replacement, ticker?: string): string =>
  `${renderFromWei(replacementFee(record, kind))} ${getTicker(ticker)}`;

/**
 * True if the sender cannot afford a replacement at `SPEED_UP_RATE` or `CANCEL_RATE`; only a speed-up includes the
 * value. False if the balance is unknown.
 */
export function validateTransactionActionBalance(
  record: TransactionRecord,
  rate: number,
  accounts: Record<string, { balance?: string } | undefined>,
): boolean {
  const kind = rate === CANCEL_RATE ? 'cancel' : 'speedup';
  try {
    const { balance } = accounts[toChecksumAddress(record.transaction.from)]!;
    return BigInt(balance!) < valueOfReplacement(record, kind) + replacementFee(record, kind);
  } catch {
    return false;
  }
}

/** Sends the replacement, with the least fees unless others were chosen. Fails when the node or the user declines. */
export async function replaceTransaction(
  record: TransactionRecord,
  kind: Replacement,
  fees?: ChosenFees,
): Promise<void> {
  const { TransactionController } = Engine.context;
  if (kind === 'cancel') return TransactionController.stopTransaction(record.id, fees);
  return TransactionController.speedUpTransaction(record.id, fees);
}
