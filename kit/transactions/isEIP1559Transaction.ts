import type { TransactionFees } from './TransactionRecord';

/** Whether a transaction names a maximum fee in place of a price. */
export const isEIP1559Transaction = (transaction: TransactionFees): boolean =>
  Boolean(transaction.maxFeePerGas ?? transaction.maxPriorityFeePerGas);
