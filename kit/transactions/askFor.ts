import { NodeUnreachableError } from '../rpc/errors';
import type { Provider } from '../rpc/Provider';

export interface Receipt {
  status?: string;
  blockNumber: string;
  gasUsed?: string;
  effectiveGasPrice?: string;
  logs?: unknown[];
}

export const isSameHash = (answer: unknown, hash?: string): boolean =>
  typeof answer === 'string' && answer.toLowerCase() === hash?.toLowerCase();

/** Null while the node does not know the hash. An answer counts only when it names that very transaction. */
async function askFor<Answer>(node: Provider, method: string, field: string, hash?: string) {
  const answer = await node.request<Record<string, unknown> | null>({ method, params: [hash] });
  if (answer !== null && !isSameHash(answer[field], hash))
    throw new NodeUnreachableError('The node gave an answer that cannot be read');
  return answer as Answer | null;
}

export const askForTransaction = (node: Provider, hash?: string) =>
  askFor<object>(node, 'eth_getTransactionByHash', 'hash', hash);

export const askForReceipt = (node: Provider, hash?: string) =>
  askFor<Receipt>(node, 'eth_getTransactionReceipt', 'transactionHash', hash);
