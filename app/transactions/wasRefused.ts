import type { TransactionRecord } from 'kit/transactions/TransactionRecord';

/** It failed without ever reaching a block, so it has cost nothing and no explorer knows it. */
export const wasRefused = ({ status, blockNumber, transaction }: TransactionRecord): boolean =>
  status === 'failed' && !blockNumber && !transaction.gasUsed;
