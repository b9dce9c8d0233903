import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { navigate } from 'app/navigation/navigation';
import { ShortfallNotice } from 'app/send/confirm/ShortfallNotice';
import type { Shortfall } from 'app/send/transfer/validateAmount';

interface Props {
  /** An error that blocks sending. */
  problem?: Shortfall;
  /** A warning that does not block sending. */
  warning?: string;
  /** Called when the user follows the link to get more funds, which leaves the sheet. */
  reject: () => void;
}

/** Shows a transaction's error or warning. */
export function TransactionNotice({ problem, warning, reject }: Props) {
  if (problem) return <ShortfallNotice {...problem} navigation={{ navigate }} onLeave={reject} />;
  return warning ? <WarningNotice warningMessage={warning} /> : null;
}
