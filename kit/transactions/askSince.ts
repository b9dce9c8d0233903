import { elapsedSince } from '../controllers/elapsedSince';
import { sleep } from '../controllers/sleep';
import { isRevert, NodeUnreachableError, RpcError } from '../rpc/errors';
import type { Provider } from '../rpc/Provider';
import { query } from '../rpc/query';
import type { TransactionRecord } from './TransactionRecord';

/** For so long, some of the machines behind a node's address may not have the block that another has told of. */
export const LAG = 30_000;

/**
 * Asks by a state that holds these transactions. `ask` gets the newest block that is known: a machine that lacks it says so,
 * where it would else answer by the past, and is asked again.
 */
export async function askSince<Answer>(
  node: Provider,
  sent: readonly TransactionRecord[],
  ask: (block: bigint) => Promise<Answer>,
): Promise<Answer> {
  const own = sent.map(({ blockNumber = 0 }) => BigInt(blockNumber));
  const began = Date.now();
  for (;;)
    try {
      const head = BigInt(await query<string>(node, 'blockNumber'));
      return await ask(own.reduce((newest, block) => (block > newest ? block : newest), head));
    } catch (error) {
      if (!(error instanceof RpcError) || isRevert(error)) throw error;
      if (elapsedSince(began) > LAG) throw new NodeUnreachableError('The node is behind', { cause: error });
      await sleep(500);
    }
}
