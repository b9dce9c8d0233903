import { sleep } from '../controllers/sleep';
import { NodeUnreachableError } from '../rpc/errors';
import type { Provider } from '../rpc/Provider';
import { askForTransaction, isSameHash } from './askFor';

const ATTEMPTS = 3;
const isKnown = (error: unknown) =>
  /already (known|imported)|known transaction/i.test((error as Error).message);

/**
 * Hands a signed transaction to the node. When the answer gets lost it asks again, which is harmless: the same
 * transaction can never be mined twice. Fails with a `NodeUnreachableError` when nobody knows whether it arrived.
 */
export async function sendRawTransaction(
  node: Provider,
  rawTx: string,
  hash: string,
  pause = 1000,
): Promise<void> {
  for (let attempt = 1; ; attempt++) {
    try {
      const answer = await node.request({ method: 'eth_sendRawTransaction', params: [rawTx] });
      if (isSameHash(answer, hash)) return;
      throw new NodeUnreachableError('The node did not confirm that it has the transaction');
    } catch (error) {
      if (isKnown(error)) return;
      const found = await askForTransaction(node, hash).catch(() => undefined);
      if (found) return;
      if (!(error instanceof NodeUnreachableError) || attempt === ATTEMPTS) throw error;
      await sleep(pause * attempt);
    }
  }
}
