import type { Provider } from '../rpc/Provider';
import { toBigInt } from '../units/toBigInt';
import type { TransactionFees, TransactionParams, TransactionRecord, Version } from './TransactionRecord';
import { askForReceipt, askForTransaction, type Receipt } from './askFor';
import { versionsOf } from './versionsOf';

type Outcome =
  /** The node has it and waits for a block. `isOutdated`: as it was before it was sped up or cancelled. */
  | { kind: 'waiting'; isOutdated: boolean }
  | {
      kind: 'mined';
      version: Version;
      succeeded: boolean;
      blockNumber: string;
      gasUsed?: string;
      paidFee?: string;
    }
  /** Its cancellation was mined instead. */
  | { kind: 'cancelled'; blockNumber: string; paidFee?: string }
  /** Another transaction with the same nonce was mined. */
  | { kind: 'replaced' }
  /** The node does not know it. */
  | { kind: 'forgotten' };

/** Nodes of chains without a fee market may leave the price out: there it is the one that was signed. */
function feeOf({ gasUsed, effectiveGasPrice }: Receipt, signed: TransactionFees): string | undefined {
  const price = effectiveGasPrice ?? signed.gasPrice;
  return gasUsed && price ? `0x${(BigInt(gasUsed) * BigInt(price)).toString(16)}` : undefined;
}

/** `transfer(address,uint256)` */
const TOKEN_TRANSFER = '0xa9059cbb';

/** Some tokens answer "false" to a transfer that they refuse, in place of a revert. Every one that is made leaves a log. */
const isRefused = ({ data, value }: TransactionParams, { logs }: Receipt): boolean =>
  !!data?.startsWith(TOKEN_TRANSFER) && !toBigInt(value) && logs?.length === 0;

/** Asks the node what became of a sent transaction. */
export async function lookUpTransaction(node: Provider, record: TransactionRecord): Promise<Outcome> {
  const { cancellation, transaction } = record;
  const versions = versionsOf(record);

  for (const version of versions) {
    const receipt = await askForReceipt(node, version.transactionHash);
    if (!receipt) continue;
    const paidFee = feeOf(receipt, version.fees);
    const blockNumber = BigInt(receipt.blockNumber).toString();
    if (version === cancellation) return { kind: 'cancelled', blockNumber, paidFee };
    return {
      kind: 'mined',
      version,
      succeeded: receipt.status !== '0x0' && !isRefused(transaction, receipt),
      blockNumber,
      gasUsed: receipt.gasUsed,
      paidFee,
    };
  }
  for (const [age, { transactionHash }] of versions.entries())
    if (await askForTransaction(node, transactionHash)) return { kind: 'waiting', isOutdated: age > 0 };

  const mined = Number(
    await node.request({ method: 'eth_getTransactionCount', params: [transaction.from, 'latest'] }),
  );
  return { kind: mined > Number(transaction.nonce) ? 'replaced' : 'forgotten' };
}
