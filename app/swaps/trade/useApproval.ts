import { useState } from 'react';
import { withLimit } from 'app/dapp/approvals/allowance/spendLimit';
import { readTokenCall } from 'app/dapp/approvals/transaction/readTokenCall';
import type { SwapsTransaction } from 'kit/swaps/Quote';

export interface Approval {
  /** As it would be sent. */
  transaction: SwapsTransaction;
  /** Minimal units: what the service asks for, and what would be approved. */
  proposed: bigint;
  limit: bigint;
  setLimit: (limit: bigint) => void;
}

/**
 * The approval that a swap needs, with the user's own limit. That limit outlives the rounds of quotes: falling back to
 * the proposed one unseen would allow the contract more than the user chose.
 */
export function useApproval(proposal: SwapsTransaction | null): Approval | undefined {
  const [ownLimit, setLimit] = useState<bigint>();
  const call = proposal && readTokenCall('approve', proposal);
  if (!call) return undefined;
  const limit = ownLimit ?? call.amount;
  return {
    transaction: { ...proposal, data: withLimit(call, limit) },
    proposed: call.amount,
    limit,
    setLimit,
  };
}
