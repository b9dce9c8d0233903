import { TX_APPROVED, TX_SUBMITTED } from 'app/engine/TransactionStatuses';

/** Whether a transaction can still be sped up or cancelled. */
export const isReplaceable = ({ status }: { status: string }): boolean =>
  status === TX_SUBMITTED || status === TX_APPROVED;
