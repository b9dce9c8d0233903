import { readTokenCall, type TokenCall } from 'app/engine/transactionData';
import type { TransactionParams } from 'kit/transactions/TransactionRecord';
import { toBigInt } from 'kit/units/toBigInt';

/** The approval that a transaction is. Nothing for one that sends coins along: shown as an approval, it would hide them. */
export function readPlainApproval(
  transaction: Pick<TransactionParams, 'to' | 'value' | 'data'>,
): TokenCall | undefined {
  const call = readTokenCall(transaction);
  return call?.method === 'approve' && !toBigInt(transaction.value) ? call : undefined;
}
