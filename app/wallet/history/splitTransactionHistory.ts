import { toLowerCaseEquals } from 'app/engine/general';
import { addAccountTimeFlagFilter } from 'app/engine/transactionData';
import { TX_CONFIRMED, TX_SIGNED, TX_SUBMITTED, TX_UNAPPROVED } from 'app/engine/TransactionStatuses';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { sortTransactions } from './transactionFilters';

export interface ListedTransaction extends TransactionRecord {
  /** The list marks here when the account came to this phone. */
  insertImportTime?: boolean;
}

/** Both newest first. */
export interface TransactionHistory {
  /** What is under way: the latest attempt for each nonce. */
  submittedTransactions: readonly ListedTransaction[];
  /** Everything else. */
  transactions: readonly ListedTransaction[];
}

const underWay = new Set<string>([TX_SUBMITTED, TX_SIGNED, TX_UNAPPROVED]);

const nonceOf = ({ transaction }: TransactionRecord) => transaction.nonce;

/** The lists of one account's history, from the records that `predicate` accepts. No record is changed. */
export function splitTransactionHistory(
  records: readonly TransactionRecord[],
  selectedAddress: string,
  importTime: number | undefined,
  predicate: (record: TransactionRecord) => boolean,
): TransactionHistory {
  const isFromHere = ({ transaction }: TransactionRecord) =>
    toLowerCaseEquals(transaction.from, selectedAddress);
  const ids = new Set<string>();
  const accepted = sortTransactions(records.filter(predicate)).filter(
    ({ id }) => !ids.has(id) && ids.add(id),
  );
  // A token transfer carries the nonce of whoever moved the tokens.
  const own = accepted.filter(one => !one.isTransfer && isFromHere(one));
  // The explorer may list the tokens that left before the transaction that moved them, which shows them too.
  const sent = new Set(own.map(({ transactionHash }) => transactionHash));
  const listed = accepted.filter(
    one => !(one.isTransfer && isFromHere(one) && sent.has(one.transactionHash)),
  );
  const transactions: ListedTransaction[] = listed.filter(({ status }) => !underWay.has(status));

  const taken = new Set(own.filter(({ status }) => status === TX_CONFIRMED).map(nonceOf));
  const waiting = own.filter(
    one => underWay.has(one.status) && !taken.has(nonceOf(one)) && taken.add(nonceOf(one)),
  );

  if (transactions.length) {
    const older = transactions.findIndex(one => addAccountTimeFlagFilter(one, importTime, false));
    const marked = older < 0 ? transactions.length - 1 : older;
    transactions[marked] = { ...transactions[marked], insertImportTime: true };
  }
  return { transactions, submittedTransactions: waiting };
}
