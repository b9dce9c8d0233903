import type { Hex } from 'viem';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { Lock } from 'kit/controllers/Lock';
import { sleep } from 'kit/controllers/sleep';
import type { Provider } from 'kit/rpc/Provider';
import { sameEffect, sameNonce } from 'kit/transactions/nextNonce';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { marketNode } from './marketNode';
import { untoldPayments } from './untoldPayments';

/** A transaction that is in a block and has succeeded. */
export interface Receipt {
  hash: string;
}

/**
 * The transaction may have been mined, or may still be. Repeating the same call resumes it instead of sending another.
 */
export class OutcomeUnknownError extends Error {
  constructor() {
    super(strings('borvik.outcome_unknown'));
  }
}

interface Call {
  from: string;
  to: string;
  data: Hex;
  /** It costs LMR or points each time that it is carried out. */
  pays?: boolean;
}

/** How long to wait for the transaction to be mined, and how long for an unresponsive node. */
const BLOCK_PATIENCE = 120_000;
const SILENCE_PATIENCE = 15_000;

const starting = new Lock();

const controller = () => Engine.context.TransactionController;
const isUnderWay = (record: TransactionRecord) =>
  record.status === 'submitted' || record.status === 'signed' || !!record.mayBeSent;

/** The transaction and its speed-ups, which the user can send from the wallet's history. */
const attemptsAt = (first: TransactionRecord) =>
  controller().state.transactions.filter(
    one => one.time >= first.time && sameNonce(one, first) && sameEffect(one, first),
  );

/** `silent` identifies the marketplace's own transactions. The same call from a dapp is a separate purchase. */
const callsTo = (node: Provider, { from, to }: Call) =>
  controller().state.transactions.filter(
    ({ silent, chainId, transaction }) =>
      silent &&
      chainId === node.chainId &&
      transaction.from.toLowerCase() === from.toLowerCase() &&
      transaction.to?.toLowerCase() === to.toLowerCase(),
  );

const triesOf = (node: Provider, call: Call) =>
  callsTo(node, call).filter(({ transaction }) => transaction.data === call.data);

const hasNotFailed = (record: TransactionRecord) => isUnderWay(record) || record.status === 'confirmed';

const paymentOf = (node: Provider, { from, to, data }: Call) => [node.chainId, from, to, data].join('/');

/** Ignores transactions dated in the future, which were made before the clock was set back. */
const madeSince =
  (since: number) =>
  ({ time }: TransactionRecord) =>
    time >= since && time <= Date.now();

/** Whether sending this payment would only resume an earlier attempt, which may already have spent the money. */
export async function isRetry(call: Call): Promise<boolean> {
  const { node } = await marketNode();
  const isUntold = madeSince(await untoldPayments.since(paymentOf(node, call)));
  return triesOf(node, call).some(one => isUntold(one) && hasNotFailed(one));
}

/** The data of the last call of the same function, whatever its arguments were, that has succeeded or still may. */
export async function lastCallLike(call: Call): Promise<Hex | undefined> {
  const { node } = await marketNode();
  const selector = call.data.slice(0, 10);
  const alike = callsTo(node, call).filter(one => one.transaction.data?.startsWith(selector));
  return alike.filter(hasNotFailed).at(-1)?.transaction.data as Hex | undefined;
}

/**
 * Sends the call, unless an earlier attempt is still pending, and returns the first attempt. A mined attempt is reused
 * only for a payment whose outcome the user has not seen, since any other call may have been undone since.
 */
async function start(node: Provider, call: Call, payment?: string): Promise<TransactionRecord> {
  const isUntold = madeSince(payment ? await untoldPayments.note(payment) : Infinity);
  const tries = triesOf(node, call);
  // This chain is not polled while the wallet is on another, so an attempt that looks pending may have finished long
  // ago.
  for (const earlier of tries.filter(one => isUnderWay(one) || isUntold(one))) {
    await controller().lookUp(node, earlier).catch(giveUp);
    const has = (wanted: string) => attemptsAt(earlier).some(({ status }) => status === wanted);
    if (!has('submitted') && !(has('confirmed') && isUntold(earlier))) continue;
    if (payment) await untoldPayments.note(payment, earlier.time);
    return earlier;
  }
  const { from, to, data } = call;
  const sent = await controller().sendDirectly(node, { from, to, data });
  return tries.find(one => isUnderWay(one) && sameNonce(one, sent)) ?? sent;
}

function giveUp(): never {
  throw new OutcomeUnknownError();
}

async function waitForReceipt(node: Provider, first: TransactionRecord): Promise<Receipt> {
  const began = Date.now();
  let heard = began;
  for (let pause = 200; ; pause = Math.min(2 * pause, 2000)) {
    await controller()
      .lookUp(node, first)
      .then(
        () => (heard = Date.now()),
        () => undefined,
      );
    const attempts = attemptsAt(first);
    const hash = attempts.find(({ status }) => status === 'confirmed')?.transactionHash;
    if (hash) return { hash };
    if (!attempts.some(isUnderWay)) throw new Error(strings('borvik.not_carried_out'));
    if (Date.now() - began > BLOCK_PATIENCE || Date.now() - heard > SILENCE_PATIENCE) giveUp();
    await sleep(pause);
  }
}

/**
 * Sends a contract call and waits for its receipt. It goes through the wallet's own list of transactions, so that the
 * two never take the same nonce, and so that one that is under way is still known after a restart.
 */
export async function sendAndWait(call: Call): Promise<Receipt> {
  const { node } = await marketNode();
  const payment = call.pays ? paymentOf(node, call) : undefined;
  const first = await starting.run(() => start(node, call, payment));
  const receipt = await waitForReceipt(node, first);
  if (payment) await untoldPayments.forget(payment);
  return receipt;
}

/** Waits until no try of the call is under way, whether it succeeds or not. Rejects when that stays unknown. */
export async function waitForEarlierTries(call: Call): Promise<void> {
  const { node } = await marketNode();
  for (const earlier of triesOf(node, call).filter(isUnderWay))
    await waitForReceipt(node, earlier).catch(error => {
      if (error instanceof OutcomeUnknownError) throw error;
    });
}
