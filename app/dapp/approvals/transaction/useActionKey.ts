import { useEffect, useState } from 'react';
import { getTransactionReviewActionKey } from 'app/engine/classifyTransaction';
import { readSoleCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';

/** The title that says what a transaction does. A contract call is "unknown method" until its lookup finishes. */
export function useActionKey({ transaction, chainId }: TransactionRecord): string {
  const [title, setTitle] = useState<string>();
  useEffect(() => {
    getTransactionReviewActionKey(transaction, chainId).then(setTitle, () => undefined);
  }, [transaction, chainId]);

  const unknown = strings('transactions.tx_review_unknown');
  const [confirm, transfer] = [
    strings('transactions.tx_review_confirm'),
    strings('transactions.tx_review_transfer'),
  ];
  if (readSoleCall(transaction)?.method === 'transfer') return transfer;
  if (!transaction.data) return title ?? confirm;
  // These two titles would claim that the amount below them is all that moves.
  return !title || title === transfer || title === confirm ? unknown : title;
}
