import type { Hex } from 'viem';
import { Engine } from 'app/engine/Engine';
import { LAG } from 'kit/controllers/TransactionController';
import { sleep } from 'kit/controllers/sleep';
import { isRevert, NodeUnreachableError, RpcError } from 'kit/rpc/errors';
import { query } from 'kit/rpc/query';
import { toHex } from 'kit/units/toHex';
import { marketNode } from './marketNode';

interface Call {
  from: string;
  to: string;
  data: Hex;
}

/**
 * Asks a contract by a state that holds the caller's own last transaction. A machine that is behind has no such block and
 * says so, where it would else answer by the past.
 */
export async function callAfterOwn(call: Call): Promise<Hex> {
  const { node } = await marketNode();
  const began = Date.now();
  for (;;)
    try {
      const head = BigInt(await query<string>(node, 'blockNumber'));
      const block = Engine.context.TransactionController.state.transactions
        .filter(
          ({ chainId, transaction }) =>
            chainId === node.chainId && transaction.from === call.from.toLowerCase(),
        )
        .reduce((newest, { blockNumber = 0 }) => {
          const own = BigInt(blockNumber);
          return own > newest ? own : newest;
        }, head);
      return await query<Hex>(node, 'call', [call, toHex(block)]);
    } catch (error) {
      if (!(error instanceof RpcError) || isRevert(error)) throw error;
      if (Date.now() - began > LAG) throw new NodeUnreachableError('The node is behind', { cause: error });
      await sleep(500);
    }
}

/** Whether the chain would carry a call out, which tells what no contract says. */
export const wouldCarryOut = (call: Call): Promise<boolean> =>
  callAfterOwn(call).then(
    () => true,
    error => {
      if (isRevert(error)) return false;
      throw error;
    },
  );
