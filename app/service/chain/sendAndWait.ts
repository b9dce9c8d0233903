import type { Hex } from 'viem';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { Lock } from 'kit/controllers/Lock';
import type { Provider } from 'kit/rpc/Provider';
import { sameEffect, sameNonce } from 'kit/transactions/nextNonce';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { marketNode } from './marketNode';

/** A transaction that is in a block and has succeeded. */
export interface Receipt {
  hash: string;
}

/** The transaction may have been carried out, or may still be. The same call once more takes up this one. */
export class OutcomeUnknownError extends Error {
  constructor() {
    super(strings('borvik.outcome_unknown'));
  }
}

interface Call {
  from: string;
  to: string;
  data: Hex;
}

/** How long a block is waited for, and how long a node that does not answer. */
const BLOCK_PATIENCE = 120_000;
const SILENCE_PATIENCE = 15_000;
/** For so long the same call counts as a second try, and not as a second purchase. */
const RETRY_WINDOW = 10 * 60_000;

/** The last transaction, if its sender was told that the outcome is unknown. */
let untold: { record: TransactionRecord; until: number } | undefined;
const starting = new Lock();

const controller = () => Engine.context.TransactionController;
const isUnderWay = (record: TransactionRecord) =>
  record.status === 'submitted' || record.status === 'signed' || !!record.mayBeSent;

/** The transaction, and those that repeat it with another fee: the wallet's history can speed it up. */
const attemptsAt = (first: TransactionRecord) =>
  controller().state.transactions.filter(
    one => one.time >= first.time && sameNonce(one, first) && sameEffect(one, first),
  );

function findEarlier(node: Provider, { from, to, data }: Call): TransactionRecord | undefined {
  const isSame = ({ chainId, transaction }: TransactionRecord) =>
    chainId === node.chainId &&
    transaction.data === data &&
    transaction.from.toLowerCase() === from.toLowerCase() &&
    transaction.to?.toLowerCase() === to.toLowerCase();
  if (untold && Date.now() > untold.until) untold = undefined;
  if (untold && isSame(untold.record)) return untold.record;
  return controller().state.transactions.find(one => isUnderWay(one) && isSame(one));
}

function giveUp(record: TransactionRecord): never {
  untold = { record, until: Date.now() + RETRY_WINDOW };
  throw new OutcomeUnknownError();
}

/** Sends the call, unless the node has an earlier try of it. Gives the first try. */
async function start(node: Provider, call: Call): Promise<TransactionRecord> {
  const earlier = findEarlier(node, call);
  if (earlier) {
    await controller()
      .lookUp(node, earlier)
      .catch(() => giveUp(earlier));
    const has = (wanted: string) => attemptsAt(earlier).some(({ status }) => status === wanted);
    // Nobody follows this chain while the wallet is on another, so an old purchase may only now be found confirmed.
    const isRecent = earlier === untold?.record || Date.now() - earlier.time < RETRY_WINDOW;
    if (has('submitted') || (has('confirmed') && isRecent)) return earlier;
  }
  const sent = await controller().sendDirectly(node, call);
  return earlier && sameNonce(earlier, sent) ? earlier : sent;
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
    if (Date.now() - began > BLOCK_PATIENCE || Date.now() - heard > SILENCE_PATIENCE) giveUp(first);
    await new Promise(resolve => setTimeout(resolve, pause));
  }
}

/**
 * Sends a contract call and waits for its receipt. It goes through the wallet's own list of transactions, so that the
 * two never take the same nonce, and so that one that is under way is still known after a restart.
 */
export async function sendAndWait(call: Call): Promise<Receipt> {
  const { node } = await marketNode();
  const first = await starting.run(() => start(node, call));
  untold = undefined;
  return waitForReceipt(node, first);
}
