import type { Provider } from '../rpc/Provider';
import type { TransactionRecord } from './TransactionRecord';

const sameSender = (one: TransactionRecord, other: TransactionRecord): boolean =>
  one.chainId === other.chainId && one.transaction.from === other.transaction.from;

export const sameNonce = (one: TransactionRecord, other: TransactionRecord): boolean =>
  sameSender(one, other) &&
  one.transaction.nonce !== undefined &&
  one.transaction.nonce === other.transaction.nonce;

/** The same transaction, whatever its fee. */
export const sameEffect = (
  { transaction: one }: TransactionRecord,
  { transaction: other }: TransactionRecord,
): boolean => one.to === other.to && one.value === other.value && one.data === other.data;

/** The number of the sender's next transaction, beyond those that are under way. */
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

  // A second try takes the number of the first, which may be in a block by now.
  const [tried] = numbersOf(one => one.mayBeSent && sameEffect(one, record));
  if (tried !== undefined) return `0x${tried.toString(16)}`;

  // A transaction whose fate is unknown gives its number away: then only one of the two can ever be mined.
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
