import type { Provider } from '../rpc/Provider';
import type { TransactionRecord } from './TransactionRecord';

const sameSender = (one: TransactionRecord, other: TransactionRecord): boolean =>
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

/** The nonce for the sender's next transaction, taking pending ones into account. */
export async function nextNonce(
  node: Provider,
  record: TransactionRecord,
  records: readonly TransactionRecord[],
): Promise<string> {
  const count = async (block: string) =>
    Number(
      await node.request({ method: 'eth_getTransactionCount', params: [record.transaction.from, block] }),
    );
  const numbersOf = (wanted: (one: TransactionRecord) => boolean | undefined) =>
    records
      .filter(one => one.transaction.nonce !== undefined && sameSender(one, record) && wanted(one))
      .map(one => Number(one.transaction.nonce));

  // A retry reuses the nonce of the first attempt, which may have been mined by now, so it cannot be paid twice.
  const [tried] = numbersOf(one => one.mayBeSent && sameEffect(one, record));
  if (tried !== undefined) return `0x${tried.toString(16)}`;

  // The nonce of a transaction that may or may not have been sent is reused, so that at most one of the two is mined.
  const uncertain = numbersOf(one => one.mayBeSent);
  if (uncertain.length) {
    const mined = await count('latest');
    const open = uncertain.filter(number => number >= mined);
    if (open.length) return `0x${Math.min(...open).toString(16)}`;
  }

  const taken = new Set(numbersOf(one => one.status === 'submitted' || one.status === 'signed'));
  let next = await count('pending');
  if (!Number.isSafeInteger(next)) throw new Error('The node gave no number for the next transaction');
  while (taken.has(next)) next++;
  return `0x${next.toString(16)}`;
}
