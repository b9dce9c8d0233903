import { RpcError } from '../rpc/errors';
import type { Provider } from '../rpc/Provider';
import type { TransactionRecord } from './TransactionRecord';

export type Outcome =
  /** The node has it and waits for a block. */
  | { kind: 'waiting' }
  | { kind: 'mined'; succeeded: boolean; blockNumber: string; gasUsed?: string }
  /** The transaction without effect took its place. */
  | { kind: 'cancelled' }
  /** Another transaction with its number was mined. */
  | { kind: 'replaced' }
  /** The node does not know it. */
  | { kind: 'forgotten' };

/** Asks the node what became of a sent transaction. */
export async function lookUpTransaction(node: Provider, record: TransactionRecord): Promise<Outcome> {
  const ask = (method: string, ...params: unknown[]) => node.request({ method, params });
  const { transactionHash, cancellation, transaction } = record;

  const receipt = await ask('eth_getTransactionReceipt', transactionHash);
  if (receipt)
    return {
      kind: 'mined',
      succeeded: receipt.status !== '0x0',
      blockNumber: BigInt(receipt.blockNumber).toString(),
      gasUsed: receipt.gasUsed,
    };
  if (cancellation && (await ask('eth_getTransactionReceipt', cancellation.transactionHash)))
    return { kind: 'cancelled' };

  if (await ask('eth_getTransactionByHash', transactionHash)) return { kind: 'waiting' };
  if (cancellation && (await ask('eth_getTransactionByHash', cancellation.transactionHash)))
    return { kind: 'waiting' };

  const mined = Number(await ask('eth_getTransactionCount', transaction.from, 'latest'));
  return { kind: mined > Number(transaction.nonce) ? 'replaced' : 'forgotten' };
}

/** Hands a forgotten transaction to the node once more. Gives the reason when the node refuses it. */
export async function sendAgain(node: Provider, record: TransactionRecord): Promise<Error | undefined> {
  const rawTx = record.cancellation?.rawTx ?? record.rawTx;
  try {
    await node.request({ method: 'eth_sendRawTransaction', params: [rawTx] });
    return undefined;
  } catch (error) {
    return error instanceof RpcError ? error : undefined;
  }
}
