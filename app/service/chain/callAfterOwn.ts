import type { Hex } from 'viem';
import { Engine } from 'app/engine/Engine';
import { isRevert } from 'kit/rpc/errors';
import { query } from 'kit/rpc/query';
import { askSince } from 'kit/transactions/askSince';
import { sameSender } from 'kit/transactions/nextNonce';
import { toHex } from 'kit/units/toHex';
import { marketNode } from './marketNode';

interface Call {
  from: string;
  to: string;
  data: Hex;
}

/** Asks a contract by a state that holds all that the caller has sent. */
export async function callAfterOwn(call: Call): Promise<Hex> {
  const { node } = await marketNode();
  const caller = { chainId: node.chainId, transaction: { from: call.from.toLowerCase() } };
  const sent = Engine.context.TransactionController.state.transactions.filter(one => sameSender(one, caller));
  return askSince(node, sent, block => query<Hex>(node, 'call', [call, toHex(block)]));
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
