import { RpcError } from '../rpc/errors';
import type { Provider } from '../rpc/Provider';
import { isSameHash } from './askFor';

/**
 * What nodes say of a transaction that they refuse as it is. All else, such as a time-out or a limit, leaves open whether
 * the node has it. So does "nonce too low": the number may have been used by this very transaction.
 */
const REFUSAL = new RegExp(
  [
    'insufficient (funds|balance)',
    'underpriced',
    'intrinsic gas too low',
    'exceeds (the )?(block gas limit|configured cap)',
    'max (priority )?fee per gas',
    'invalid (sender|signature|chain id)',
    'transaction type not supported',
    'oversized data',
    'initcode size exceeded',
    'sender not an eoa',
  ].join('|'),
  'i',
);

/** A signed transaction with its hash. */
interface Signed {
  rawTx?: string;
  transactionHash?: string;
}

/**
 * Hands a signed transaction to the node, which can be done at any time: the same bytes are never mined twice. Gives
 * whether the node is known to have it, and rejects only if the node refuses the transaction itself.
 */
export async function broadcast(node: Provider, { rawTx, transactionHash }: Signed): Promise<boolean> {
  try {
    const answer = await node.request({ method: 'eth_sendRawTransaction', params: [rawTx] });
    return isSameHash(answer, transactionHash);
  } catch (error) {
    if (error instanceof RpcError && REFUSAL.test(error.message)) throw error;
    return /already (known|imported)|known transaction/i.test((error as Error).message);
  }
}
