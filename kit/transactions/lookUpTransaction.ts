import type { Provider } from '../rpc/Provider';
import type { TransactionFees, TransactionRecord } from './TransactionRecord';
import { askForReceipt, askForTransaction, type Receipt } from './askFor';

type Outcome =
  /** The node has it and waits for a block. */
  | { kind: 'waiting' }
  | { kind: 'mined'; succeeded: boolean; blockNumber: string; gasUsed?: string; paidFee?: string }
  /** Its cancellation was mined instead. */
  | { kind: 'cancelled'; paidFee?: string }
  /** Another transaction with the same nonce was mined. */
  | { kind: 'replaced' }
  /** The node does not know it. */
  | { kind: 'forgotten' };

/** Nodes of chains without a fee market may leave the price out: there it is the one that was signed. */
function feeOf({ gasUsed, effectiveGasPrice }: Receipt, signed: TransactionFees): string | undefined {
  const price = effectiveGasPrice ?? signed.gasPrice;
  return gasUsed && price ? `0x${(BigInt(gasUsed) * BigInt(price)).toString(16)}` : undefined;
}

/** Asks the node what became of a sent transaction. */
export async function lookUpTransaction(node: Provider, record: TransactionRecord): Promise<Outcome> {
  const { transactionHash, cancellation, transaction } = record;

  const receipt = await askForReceipt(node, transactionHash);
  if (receipt)
    return {
      kind: 'mined',
      succeeded: receipt.status !== '0x0',
      blockNumber: BigInt(receipt.blockNumber).toString(),
      gasUsed: receipt.gasUsed,
      paidFee: feeOf(receipt, transaction),
    };
  const cancelled = cancellation && (await askForReceipt(node, cancellation.transactionHash));
  if (cancelled) return { kind: 'cancelled', paidFee: feeOf(cancelled, cancellation.fees) };

  if (await askForTransaction(node, transactionHash)) return { kind: 'waiting' };
  if (cancellation && (await askForTransaction(node, cancellation.transactionHash)))
    return { kind: 'waiting' };

  const mined = Number(
    await node.request({ method: 'eth_getTransactionCount', params: [transaction.from, 'latest'] }),
  );
  return { kind: mined > Number(transaction.nonce) ? 'replaced' : 'forgotten' };
}
