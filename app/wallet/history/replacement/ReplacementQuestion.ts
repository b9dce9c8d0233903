import type { ChosenFees, TransactionRecord } from 'kit/transactions/TransactionRecord';
import type { Replacement } from './replaceTransaction';

/** What a sheet takes that asks whether to replace a transaction. */
export interface ReplacementQuestion {
  record: TransactionRecord;
  kind: Replacement;
  isVisible: boolean;
  /** The user has said yes, and the node has not answered yet. */
  isSending: boolean;
  /** Without `fees`, the minimum fees for a replacement are used. */
  onConfirm: (fees?: ChosenFees) => void;
  onDismiss: () => void;
}
