import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { navigate } from 'app/navigation/navigation';
import { ShortfallNotice } from 'app/send/confirm/ShortfallNotice';
import type { Shortfall } from 'app/send/transfer/validateAmount';

interface Props {
  /** Keeps the transaction from being sent. */
  problem?: Shortfall;
  /** Leaves the choice to the user. */
  warning?: string;
  /** The way to more money leads out of the sheet, and so rejects its request. */
  reject: () => void;
}

/** Says what speaks against a transaction. */
export function TransactionNotice({ problem, warning, reject }: Props) {
  if (problem) return <ShortfallNotice {...problem} navigation={{ navigate }} onLeave={reject} />;
  return warning ? <WarningNotice warningMessage={warning} /> : null;
}
