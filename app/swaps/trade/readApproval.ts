import { withLimit } from 'app/dapp/approvals/allowance/spendLimit';
import { readPlainApproval } from 'app/dapp/approvals/transaction/readPlainApproval';
import type { SwapsState } from 'kit/controllers/SwapsController';
import type { SwapsTransaction } from 'kit/swaps/Quote';
import { toBigInt } from 'kit/units/toBigInt';

/** The spend limit that the user has chosen in the place of the proposed one, in minimal units. */
export interface OwnLimit {
  limit?: bigint;
  setLimit: (limit: bigint) => void;
}

export interface Approval extends Required<OwnLimit> {
  /** What has to be sent before the trade, in this order. */
  transactions: SwapsTransaction[];
  /** The limit that the service asks for. */
  proposed: bigint;
}

/** The approval that a swap needs, with the user's own limit where there is one. */
export function readApproval(
  { approvalTransaction, approvalReset }: SwapsState,
  own: OwnLimit,
): Approval | undefined {
  const call = approvalTransaction && readPlainApproval(approvalTransaction);
  if (!call) return undefined;
  const limit = own.limit ?? call.amount;
  const approval = { ...approvalTransaction, data: withLimit(call, limit) };
  return {
    ...own,
    limit,
    proposed: call.amount,
    transactions: approvalReset ? [approvalReset, approval] : [approval],
  };
}

export const gasOf = (approval?: Approval): bigint =>
  (approval?.transactions ?? []).reduce((sum, { gas }) => sum + toBigInt(gas), 0n);
