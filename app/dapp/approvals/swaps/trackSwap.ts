import type { EventParams } from 'app/analytics/Analytics';
import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { track, trackAnonymously, type EventName } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { fromTokenMinimalUnit } from 'app/engine/numbers';
import { isSwapsNativeAsset } from 'app/engine/swaps';
import type { SwapsTransactionRecord } from 'app/transactions/rowTypes';
import { sleep } from 'kit/controllers/sleep';
import { query } from 'kit/rpc/query';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { toDecimal } from 'kit/units/Decimal';
import { toBigInt } from 'kit/units/toBigInt';
import { tokensReceived, type MinedTransaction } from './tokensReceived';

const [TRIES, PAUSE] = [5, 1000];

/** The data that the swaps flow stores with a trade until its analytics event has been sent. */
export interface UnmeasuredSwap extends SwapsTransactionRecord {
  analytics?: EventParams;
  paramsForAnalytics?: {
    /** The time of the newest block when it was sent. */
    sentAt: string;
    gasEstimate: string | number;
    ethAccountBalance: string;
    approvalIds?: string[];
  };
}

/** Writes down what a trade used and brought in, and reports that beside what the quote promised. */
export async function trackSwap(name: EventName, record: TransactionRecord): Promise<void> {
  const swap: UnmeasuredSwap | undefined =
    Engine.context.TransactionController.state.swapsTransactions[record.id];
  if (!swap?.analytics) return;
  try {
    // A trade that was never signed, as after a no on the hardware wallet, has nothing to measure.
    trackAnonymously(name, record.transactionHash ? await measureSoon(record, swap) : swap.analytics);
  } catch (error) {
    void AppLogger.error(error, ANALYTICS_EVENT_OPTS.SWAP_TRACKING_FAILED);
    track('SWAP_TRACKING_FAILED');
  }
}

/** The node may be several machines, and another than the one that told of the block may lack it for a while. */
async function measureSoon(record: TransactionRecord, swap: UnmeasuredSwap): Promise<EventParams> {
  for (let tries = 1; ; tries++)
    try {
      return await measure(record, swap);
    } catch (error) {
      if (tries === TRIES) throw error;
      await sleep(PAUSE);
    }
}

const percent = (part: bigint, whole: bigint) =>
  `${toDecimal(part.toString()).div(whole.toString()).times(100).toFixed(2)}%`;

async function measure(
  record: TransactionRecord,
  { analytics, paramsForAnalytics, ...swap }: UnmeasuredSwap,
): Promise<EventParams> {
  const { TransactionController } = Engine.context;
  const node = TransactionController.ethQuery;
  const { sentAt, gasEstimate, ethAccountBalance, approvalIds = [] } = paramsForAnalytics!;
  const { address = '', decimals = 0 } = swap.destinationToken ?? {};
  const mined = async ({ transaction, transactionHash }: TransactionRecord): Promise<MinedTransaction> => ({
    transaction,
    receipt: await query(node, 'getTransactionReceipt', [transactionHash]),
  });

  const trade = await mined(record);
  const { gasUsed, blockHash, blockNumber } = trade.receipt;
  // Nodes soon forget the balances of old blocks, and only coins are counted by them.
  const balance = isSwapsNativeAsset({ address })
    ? await query<string>(node, 'getBalance', [record.transaction.from, blockNumber])
    : ethAccountBalance;
  const block = await query<{ timestamp: string }>(node, 'getBlockByHash', [blockHash, false]);
  const approvals = approvalIds.flatMap(id => TransactionController.getTransaction(id) ?? []);
  const received = tokensReceived({
    trade,
    approvals: await Promise.all(approvals.filter(one => one.transactionHash).map(mined)),
    destination: address,
    balanceBefore: toBigInt(ethAccountBalance),
    balanceAfter: toBigInt(balance),
  });

  const measured = { ...swap, gasUsed, ...(received && { receivedDestinationAmount: received.toString() }) };
  TransactionController.update({
    swapsTransactions: { ...TransactionController.state.swapsTransactions, [record.id]: measured },
  });
  return {
    ...analytics,
    time_to_mine: Number(toBigInt(block.timestamp) - toBigInt(sentAt)),
    estimated_vs_used_gasRatio: percent(toBigInt(gasUsed), toBigInt(gasEstimate)),
    quote_vs_executionRatio: percent(received ?? 0n, toBigInt(swap.destinationAmount)),
    token_to_amount_received: fromTokenMinimalUnit(received ?? 0n, decimals),
  };
}
