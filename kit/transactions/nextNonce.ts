import type { Provider } from '../rpc/Provider';
import type { TransactionRecord } from './TransactionRecord';

type Sent = Pick<TransactionRecord, 'chainId' | 'transaction'>;

export const sameSender = (one: Sent, other: Sent): boolean =>
  one.chainId === other.chainId && one.transaction.from === other.transaction.from;

export const sameNonce = (one: TransactionRecord, other: TransactionRecord): boolean =>
  sameSender(one, other) &&
  one.transaction.nonce !== undefined &&
  one.transaction.nonce === other.transaction.nonce;

/** Whether two transactions are the same apart from their fees. */
export const sameEffect = (
  { transaction: one }: TransactionRecord,
  { transaction: other }: TransactionRecord,
): boolean => one.to === other.to && one.value === other.value && one.data === other.data;

/**
 * The sender's next nonce, after those of the transactions under way. What the node does not count is handed to it once more,
 * so that nothing is missing before the next one. If it refuses that by now, the next one takes its nonce, since it would else
 * wait for ever; then only one of the two can be mined. Each is asked for anew before it leaves: its user may have given it up
 * while the node answered.
 */
export async function nextNonce(
  node: Provider,
  from: string,
  underWay: () => readonly TransactionRecord[],
  handOver: (one: TransactionRecord) => Promise<unknown>,
): Promise<string> {
  const count = Number(await node.request({ method: 'eth_getTransactionCount', params: [from, 'pending'] }));
  if (!Number.isSafeInteger(count)) throw new Error('The node gave no number for the next transaction');
  let next = count;
  const taken = new Set<number>();
  // Of several with one nonce, only the newest is wanted: the others may be what it has cancelled.
  const newest = () => new Map(underWay().map(one => [Number(one.transaction.nonce), one]));
  for (const nonce of newest().keys()) {
    const one = newest().get(nonce);
    if (!one || nonce < next) continue;
    const isWelcome = await handOver(one).then(
      () => true,
      () => false,
    );
    if (isWelcome) taken.add(nonce);
  }
  while (taken.has(next)) next++;
  return `0x${next.toString(16)}`;
}
