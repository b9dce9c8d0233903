import type { Hex, Log } from 'viem';
import { Engine } from 'app/engine/Engine';
import { TextError } from 'app/engine/explainFailure';
import { renderFromWei } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { Lock } from 'kit/controllers/Lock';
import { sleep } from 'kit/controllers/sleep';
import type { Provider } from 'kit/rpc/Provider';
import { query } from 'kit/rpc/query';
import { sameEffect, sameNonce } from 'kit/transactions/nextNonce';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { confirm } from 'platform/alert';
import { untilSeen } from '../texts/untilSeen';
import { marketNode } from './marketNode';

/** A transaction that is in a block and has succeeded. */
export interface Receipt {
  hash: string;
  /** What a purchase has moved. Missing if the node does not tell. */
  logs?: Log[];
}

/** A job has not come to its end, which is no failure. The message says all that the user needs to know. */
export class UnfinishedError extends TextError {}

/**
 * The transaction may have been mined, or may still be. Repeating the same call resumes it instead of sending another.
 * `waiting` is the one that the node knows of and no block takes.
 */
export class OutcomeUnknownError extends UnfinishedError {
  constructor(readonly waiting?: TransactionRecord) {
    super(strings(waiting ? 'borvik.still_waiting' : 'borvik.outcome_unknown'));
  }
}

interface Call {
  from: string;
  to: string;
  data: Hex;
  purchase?: string;
}

/** What an earlier try is known by: its call, whose data may be given in part, or else the name of its purchase. */
type Wanted = Pick<Call, 'from'> & Partial<Call>;

/** How long to wait for the transaction to be mined, and how long for an unresponsive node. */
const BLOCK_PATIENCE = 120_000;
const SILENCE_PATIENCE = 15_000;

const starting = new Lock();
const controller = () => Engine.context.TransactionController;

/** Tries that are under way, and a purchase that has succeeded without its buyer knowing. */
const triesOf = (node: Provider, { from: sender, to: contract, data: start, purchase: name }: Wanted) =>
  controller().state.transactions.filter(
    ({ silent, chainId, status, purchase, transaction: { from, to, data } }) =>
      // `silent` identifies the marketplace's own transactions. The same call from a dapp is a separate one.
      silent &&
      chainId === node.chainId &&
      from === sender.toLowerCase() &&
      (status === 'submitted' || (status === 'confirmed' && purchase && purchase === name)) &&
      (start ? to === contract?.toLowerCase() && data?.startsWith(start) : purchase === name),
  );

/** What no node has had in time stays aside for ever: a new transaction takes its nonce, so only one can be mined. */
async function findTry(node: Provider, wanted: Wanted): Promise<TransactionRecord | undefined> {
  // This chain is not polled while the wallet is on another, so what looks pending may have ended long ago.
  await Promise.all(triesOf(node, wanted).map(one => controller().lookUp(node, one))).catch(() => {
    throw new OutcomeUnknownError();
  });
  return triesOf(node, wanted).find(({ delivery }) => delivery !== 'stopped');
}

const readLogs = (node: Provider, hash: string): Promise<Log[] | undefined> =>
  query<{ logs: Log[] } | null>(node, 'getTransactionReceipt', [hash]).then(
    receipt => receipt?.logs,
    () => undefined,
  );

/** Nothing if the transaction was not carried out. The user may have sped it up or cancelled it in the history. */
async function waitForReceipt(node: Provider, first: TransactionRecord): Promise<Receipt | undefined> {
  const began = Date.now();
  let heard = began;
  for (let pause = 200; ; pause = Math.min(2 * pause, 2000)) {
    await controller()
      .lookUp(node, first)
      .then(
        () => (heard = Date.now()),
        () => undefined,
      );
    const attempts = controller().state.transactions.filter(
      one => sameNonce(one, first) && sameEffect(one, first),
    );
    const hash = attempts.find(({ status }) => status === 'confirmed')?.transactionHash;
    const waiting = attempts.findLast(({ status }) => status === 'submitted');
    if (hash || !waiting) {
      const logs = hash && first.purchase ? await readLogs(node, hash) : undefined;
      // The app may be ended at any moment, and whoever has not seen how it went would buy again. So nothing that takes
      // its time comes between this and the message.
      if (first.purchase) void untilSeen().then(() => controller().closePurchase(first));
      return hash ? { hash, logs } : undefined;
    }
    if (elapsedSince(heard) > SILENCE_PATIENCE) throw new OutcomeUnknownError();
    if (elapsedSince(first.time) > BLOCK_PATIENCE && elapsedSince(began) > SILENCE_PATIENCE)
      throw new OutcomeUnknownError(waiting);
    await sleep(pause);
  }
}

/** Whether such a call may still come into a block. */
export async function isUnderWay(wanted: Wanted): Promise<boolean> {
  const { node } = await marketNode();
  return triesOf(node, wanted).some(({ delivery }) => delivery !== 'stopped');
}

/** Waits until no such call is under way. Gives the receipt if there was one and it has succeeded. */
export async function finishEarlierTry(wanted: Wanted): Promise<Receipt | undefined> {
  const { node } = await marketNode();
  const first = await findTry(node, wanted);
  return first && waitForReceipt(node, first);
}

/** The same for a call that its user no longer wants: it does not leave any more, unless a node has it already. */
export async function giveUpEarlierTry(wanted: Wanted): Promise<void> {
  const { node } = await marketNode();
  await Promise.all(triesOf(node, wanted).map(one => controller().holdBack(node, one)));
  await finishEarlierTry(wanted);
}

/** No sheet shows the fees of these transactions, so an unusual one is asked about. */
async function acceptFee(fee: bigint): Promise<void> {
  const answers = { ok: strings('navigation.ok'), cancel: strings('navigation.cancel') };
  const question = strings('borvik.high_fee', { fee: renderFromWei(fee) });
  if (!(await confirm(strings('borvik.hint'), question, answers)))
    throw new UnfinishedError(strings('borvik.not_carried_out'));
}

/**
 * Sends a contract call and waits for its receipt, or takes up an earlier try of this very call. It goes through the
 * wallet's own list of transactions, so that the two never take the same nonce, and so that one that is under way is
 * still known after a restart.
 */
export async function sendAndWait(call: Call): Promise<Receipt> {
  const { node } = await marketNode();
  const first = await starting.run(
    async () =>
      (await findTry(node, call)) ??
      controller().sendDirectly(node, call, { purchase: call.purchase, acceptFee }),
  );
  const receipt = await waitForReceipt(node, first);
  if (!receipt) throw new TextError(strings('borvik.not_carried_out'));
  return receipt;
}
