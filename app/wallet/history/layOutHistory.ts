import { isReplaceable } from 'app/transactions/isReplaceable';
import type { ListedTransaction, TransactionHistory } from './splitTransactionHistory';

/** At the usual size of type. Nothing in the list is measured, so it can jump to what it has never drawn. */
export const HEIGHTS = { row: 92, actions: 48, marker: 68 } as const;

export interface HistoryItem {
  key: string;
  /** Missing for the mark of when the account came to this phone. */
  tx?: ListedTransaction;
  /** From the top of the first item. */
  offset: number;
  length: number;
}

/** The items of the list with their places: what is under way comes first. */
export function layOutHistory(
  { submittedTransactions, transactions }: TransactionHistory,
  importTime: number | undefined,
  fontScale = 1,
): HistoryItem[] {
  const items: HistoryItem[] = [];
  let offset = 0;
  const add = (key: string, height: number, tx?: ListedTransaction) => {
    const length = Math.ceil(height * Math.max(1, fontScale));
    items.push({ key, tx, offset, length });
    offset += length;
  };
  for (const tx of [...submittedTransactions, ...transactions]) {
    const isMarked = tx.insertImportTime && importTime !== undefined;
    if (isMarked && importTime > tx.time) add('import', HEIGHTS.marker);
    add(tx.id, HEIGHTS.row + (isReplaceable(tx) ? HEIGHTS.actions : 0), tx);
    if (isMarked && importTime <= tx.time) add('import', HEIGHTS.marker);
  }
  return items;
}
