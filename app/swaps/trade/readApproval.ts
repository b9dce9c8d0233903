import { withLimit } from 'app/dapp/approvals/allowance/spendLimit';
import { readPlainApproval } from 'app/dapp/approvals/transaction/readPlainApproval';
import type { SwapsTransaction } from 'kit/swaps/Quote';

/** The spend limit that the user has chosen in the place of the proposed one, in minimal units. */
export interface OwnLimit {
  limit?: bigint;
  setLimit: (limit: bigint) => void;
}

export interface Approval extends Required<OwnLimit> {
  /** As it would be sent. */
  transaction: SwapsTransaction;
  /** The limit that the service asks for. */
  proposed: bigint;
}

/** The approval that a swap needs, with the user's own limit where there is one. */
export function readApproval(proposal: SwapsTransaction | null, own: OwnLimit): Approval | undefined {
  const call = proposal && readPlainApproval(proposal);
  if (!call) return undefined;
  const limit = own.limit ?? call.amount;
  return { ...own, limit, proposed: call.amount, transaction: { ...proposal, data: withLimit(call, limit) } };
}
