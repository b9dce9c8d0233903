import { readSoleCall, type TokenCall } from 'app/engine/transactionData';
import type { TransactionParams } from 'kit/transactions/TransactionRecord';

/** The approval that a transaction is. */
export function readPlainApproval(
  transaction: Pick<TransactionParams, 'to' | 'value' | 'data'>,
): TokenCall | undefined {
  const call = readSoleCall(transaction);
  return call?.method === 'approve' ? call : undefined;
}
