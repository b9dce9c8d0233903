import { elapsedSince } from '../controllers/elapsedSince';
import { sameEffect, sameNonce } from './nextNonce';
import type { TransactionRecord } from './TransactionRecord';
import { versionsOf } from './versionsOf';

// The rules of the wallet's journal that need no node. Records stand in the order in which they were added.

type Records = readonly TransactionRecord[];

/** For so long after the tap, its user expects a transaction to leave by itself. */
export const EXPECTED = 10 * 60_000;
/** How a transaction ends when another one has its nonce. */
export const REPLACED = {
  status: 'failed',
  error: { message: 'Another transaction with the same nonce was confirmed' },
} as const;

/** It is not signed yet, so it can still be declined. */
export const isOpen = ({ status }: TransactionRecord) => status === 'unapproved' || status === 'approved';

/** Whether it may leave by itself: a node has had it, or its user has just asked for it. */
export const isExpected = ({ status, delivery, time }: TransactionRecord) =>
  status === 'submitted' && (!delivery || (delivery === 'open' && elapsedSince(time) <= EXPECTED));

/** Whether a later payment has its nonce by now, and would be pushed out unseen. */
export const hasLostPlace = (records: Records, record: TransactionRecord): boolean =>
  records.slice(records.indexOf(record) + 1).some(one => isExpected(one) && sameNonce(one, record));

/**
 * Ends a transaction, and with it the others that wait for its nonce if a block has used that. Gives all that have ended.
 */
export function endTransaction(
  records: Records,
  record: TransactionRecord,
  change: Partial<TransactionRecord>,
) {
  const isNumberTaken = change.blockNumber !== undefined;
  const ended: TransactionRecord[] = [];
  const end = (one: TransactionRecord) => {
    ended.push(one);
    return [one];
  };
  const transactions = records.flatMap(one => {
    if (one.id === record.id) {
      const fresh = isNumberTaken ? { since: Date.now(), before: record } : undefined;
      return end({ ...record, ...change, delivery: undefined, fresh });
    }
    if (!isNumberTaken || one.status !== 'submitted' || !sameNonce(one, record)) return [one];
    // The same payment, made anew after it had stopped, is removed; any other transaction is marked as failed.
    return sameEffect(one, record) ? [] : end({ ...one, ...REPLACED, delivery: undefined });
  });
  return { transactions, ended };
}

/** Adds what the explorer has found. Nothing when all of it is known. */
export function mergeHistory(
  records: Records,
  found: Records,
  isSwap: (record: TransactionRecord) => boolean,
): TransactionRecord[] | undefined {
  const cancellations = new Set(records.map(one => one.cancellation?.transactionHash));
  const known = new Map(records.map(one => [one.id, one]));
  const byHash = new Map(
    records
      .filter(one => !one.isTransfer)
      .flatMap(one => versionsOf(one).map(({ transactionHash }) => [transactionHash, one])),
  );
  const corrected = new Map<string, TransactionRecord>();
  const added = found.filter(one => {
    if (cancellations.has(one.transactionHash)) return false;
    const sent = byHash.get(one.transactionHash);
    // A swap's own record already shows the tokens that it brought in.
    if (one.isTransfer && sent && isSwap(sent)) return false;
    const own = one.isTransfer ? known.get(one.id) : sent;
    // Corrects a transaction that we gave up on but that was mined anyway. Of one with a block the node has told us.
    if (own && !own.blockNumber && own.status !== one.status && own.status !== 'submitted')
      corrected.set(own.id, {
        ...own,
        status: one.status,
        error: one.error,
        blockNumber: one.blockNumber,
        transactionHash: one.transactionHash,
      });
    return !own;
  });
  if (!added.length && !corrected.size) return undefined;
  return [...records.map(one => corrected.get(one.id) ?? one), ...added];
}

const MOST_RECEIVED = 1000;

/** Anybody can send an account as much as they like, so only the newest of that is kept on each chain. */
export function withoutOldReceipts(
  records: TransactionRecord[],
  account: string,
  chain: string,
): TransactionRecord[] {
  const own = account.toLowerCase();
  const received = records.filter(
    ({ rawTx, chainId, isTransfer, transaction: { from, to } }) =>
      !rawTx && chainId === chain && (from === own ? isTransfer : to === own),
  );
  const old = new Set(received.sort((one, other) => other.time - one.time).slice(MOST_RECEIVED));
  return old.size ? records.filter(one => !old.has(one)) : records;
}
