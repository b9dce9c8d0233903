import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import { ShortfallNotice } from 'app/send/confirm/ShortfallNotice';
import type { Shortfall } from 'app/send/transfer/validateAmount';

interface Props {
  /** Keeps the transaction from being sent. */
  problem?: Shortfall;
  /** Only a warning: the transaction may count on an earlier one that is not mined yet. */
  mayRevert?: boolean;
  /** The way to more money leads out of the sheet, and so rejects its request. */
  reject: () => void;
}

/** Says what speaks against a transaction. */
export function TransactionNotice({ problem, mayRevert, reject }: Props) {
  if (problem) return <ShortfallNotice {...problem} navigation={{ navigate }} onLeave={reject} />;
  return mayRevert ? <WarningNotice warningMessage={strings('approval.may_revert')} /> : null;
}
