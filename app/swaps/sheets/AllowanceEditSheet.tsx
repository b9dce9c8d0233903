import { useState } from 'react';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { SpendLimitEditor } from 'app/dapp/approvals/allowance/SpendLimitEditor';
import { fromTokenMinimalUnit } from 'app/engine/numbers';
import type { Approval } from '../trade/readApproval';
import type { Trade } from '../trade/Trade';

interface AllowanceEditSheetProps {
  isVisible: boolean;
  dismiss: () => void;
  trade: Trade;
  approval: Approval;
}

/** Chooses how much the swaps contract may spend: no less than this trade takes. */
export function AllowanceEditSheet({ isVisible, dismiss, trade, approval }: AllowanceEditSheetProps) {
  const { sourceToken, sourceAmount } = trade;
  const isProposed = approval.limit === approval.proposed;
  const [choice, setChoice] = useState({
    spendLimitUnlimitedSelected: isProposed,
    spendLimitCustomValue: fromTokenMinimalUnit(
      isProposed ? sourceAmount : approval.limit,
      sourceToken.decimals,
    ),
  });
  return (
    <BottomSheet isVisible={isVisible} onClose={dismiss}>
      <SpendLimitEditor
        host="Swaps"
        token={sourceToken}
        originalApproveAmount={approval.proposed}
        minimumSpendLimit={BigInt(sourceAmount)}
        choice={choice}
        onChange={setChoice}
        onSetApprovalAmount={limit => {
          approval.setLimit(limit);
          dismiss();
        }}
        toggleEditPermission={dismiss}
      />
    </BottomSheet>
  );
}
