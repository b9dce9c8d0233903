import type { TransactionRecord, Version } from './TransactionRecord';

/**
 * All that was signed for a record: its cancellation, the transaction, and this with other fees. The first is the one that
 * is wanted, but any of them may be in a block in the end, and only one.
 */
export const versionsOf = ({
  cancellation,
  transactionHash,
  transaction,
  earlier = [],
}: TransactionRecord): Version[] => [
  ...(cancellation ? [cancellation] : []),
  { transactionHash, fees: transaction },
  ...earlier,
];
