import { toLowerCaseEquals } from 'app/engine/general';
import { isSwapsNativeAsset } from 'app/engine/swaps';
import type { TransactionParams } from 'kit/transactions/TransactionRecord';
import { toBigInt } from 'kit/units/toBigInt';

const TRANSFER_TOPIC = '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef';

export interface MinedTransaction {
  transaction: TransactionParams;
  receipt: {
    status: string;
    blockHash: string;
    blockNumber: string;
    gasUsed: string;
    effectiveGasPrice?: string;
    logs: { address: string; topics: string[]; data: string }[];
  };
}

export interface Swap {
  trade: MinedTransaction;
  approvals: MinedTransaction[];
  destination: string;
  /** The account's coins before the approvals and after the trade. */
  balanceBefore: bigint;
  balanceAfter: bigint;
}

const feeOf = ({ receipt, transaction }: MinedTransaction) =>
  toBigInt(receipt.gasUsed) * toBigInt(receipt.effectiveGasPrice ?? transaction.gasPrice);

/** The minimal units that a swap brought in; nothing when it failed or the chain does not tell. */
export function tokensReceived({
  trade,
  approvals,
  destination,
  balanceBefore,
  balanceAfter,
}: Swap): bigint | undefined {
  if (!toBigInt(trade.receipt.status)) return undefined;
  // The native coin emits no transfer log, so the amount is the balance change plus the fees paid.
  const received = isSwapsNativeAsset({ address: destination })
    ? [trade, ...approvals].reduce((sum, one) => sum + feeOf(one), balanceAfter - balanceBefore)
    : trade.receipt.logs
        .filter(
          ({ address, topics }) => toLowerCaseEquals(address, destination) && topics[0] === TRANSFER_TOPIC,
        )
        .filter(({ topics }) => toBigInt(topics[2]) === toBigInt(trade.transaction.from))
        .reduce((sum, { data }) => sum + toBigInt(data), 0n);
  return received > 0n ? received : undefined;
}
