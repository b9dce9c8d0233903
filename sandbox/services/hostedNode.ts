import type { WorldChain } from '../World';

interface Asked {
  id: unknown;
  method: string;
  params?: unknown[];
}

/** How long the second machine takes to learn of a block. */
const LAG = 1500;
/** Where each request names the block whose state it wants. */
const BLOCK_AT: Record<string, number> = {
  eth_call: 1,
  eth_estimateGas: 1,
  eth_getBalance: 1,
  eth_getBlockByNumber: 0,
  eth_getCode: 1,
  eth_getTransactionCount: 1,
};

/**
 * The second of the two machines that a hosted node is here. The first answers whatever is asked about transactions, and
 * this one, which is a block behind for a while after each, all else. Gives what to ask the chain instead, or an answer.
 */
export function machineBehind(node: WorldChain) {
  let newest = -1;
  let since = 0;
  return async (asked: Asked): Promise<{ ask: Asked } | { answer: object }> => {
    const { id, method, params = [] } = asked;
    const block = Number(await node.rpc('eth_blockNumber'));
    if (newest !== block) since = newest < 0 ? 0 : Date.now();
    newest = block;
    const known = Date.now() - since < LAG ? block - 1 : block;
    if (method === 'eth_blockNumber')
      return { answer: { id, jsonrpc: '2.0', result: `0x${known.toString(16)}` } };
    const place = BLOCK_AT[method];
    if (place === undefined) return { ask: asked };
    const wanted = params[place];
    const isNumber = typeof wanted === 'string' && wanted.startsWith('0x');
    if (isNumber && Number(wanted) > known)
      return { answer: { id, jsonrpc: '2.0', error: { code: -32000, message: 'header not found' } } };
    const changed = [...params];
    changed[place] = isNumber ? wanted : `0x${known.toString(16)}`;
    return { ask: { ...asked, params: changed } };
  };
}
