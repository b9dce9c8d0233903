import type { EventParams } from 'app/analytics/Analytics';
import type { UnmeasuredSwap } from 'app/dapp/approvals/swaps/trackSwap';
import { readPlainApproval } from 'app/dapp/approvals/transaction/readPlainApproval';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { TextError } from 'app/engine/explainFailure';
import type { SwapsTokenInfo } from 'app/engine/swaps';
import type { FeeFields } from 'app/fees/fees';
import { strings } from 'app/i18n/strings';
import { query } from 'kit/rpc/query';
import type { Quote, SwapsTransaction } from 'kit/swaps/Quote';
import { WalletDevice } from 'kit/transactions/WalletDevice';
import { toHex } from 'kit/units/toHex';
import { trackToken } from './trackToken';
import type { Trade } from './Trade';

export interface SwapOrder {
  trade: Trade;
  quote: Quote;
  /** What has to be sent before the trade. */
  approvals: SwapsTransaction[];
  /** The prices count for all transactions, the gas limit for the trade. */
  fee: FeeFields;
  /** The account's coins before the swap. */
  coins: bigint;
  sourceAmountInFiat?: string;
  analytics: EventParams;
  /** Whether the user has closed the swap. What has not had its turn by then is not sent. */
  hasLeft: () => boolean;
}

const brief = ({ address, symbol, decimals }: SwapsTokenInfo) => ({ address, symbol, decimals });

function remember(id: string, record: UnmeasuredSwap & { sourceAmountInFiat?: string }): void {
  const { TransactionController } = Engine.context;
  TransactionController.update({
    swapsTransactions: { ...TransactionController.state.swapsTransactions, [id]: record },
  });
}

const isOnChain = ({ chainId }: Trade) => Engine.context.NetworkController.state.provider.chainId === chainId;

/**
 * Without an origin, `ApprovalHost` signs and sends it without a sheet: the user has already confirmed by swiping. Gives
 * nothing when the user has left.
 */
async function add({ trade, hasLeft }: Pick<SwapOrder, 'trade' | 'hasLeft'>, transaction: SwapsTransaction) {
  // The controller gives a transaction to the present network, which may have changed while the approval was sent.
  if (!isOnChain(trade)) throw new TextError(strings('swaps.network_changed'));
  if (hasLeft()) return undefined;
  const { TransactionController } = Engine.context;
  const added = await TransactionController.addTransaction(transaction, undefined, WalletDevice.VX_MOBILE);
  if (!hasLeft()) return added;
  TransactionController.cancelTransaction(added.transactionMeta.id);
  return undefined;
}

/**
 * Hands in the approvals, if any are needed, and then the trade. Rejects when one of them cannot be added. Of a failure
 * to sign or send, the approval host tells the user.
 */
export async function executeSwap({
  trade,
  quote,
  approvals,
  fee,
  coins,
  hasLeft,
  ...notes
}: SwapOrder): Promise<void> {
  const { gas, estimatedBaseFee: _, ...prices } = fee;
  const sourceToken = brief(trade.sourceToken);

  const approvalIds: string[] = [];
  for (const approval of approvals) {
    const added = await add({ trade, hasLeft }, { ...approval, ...prices });
    if (!added) return;
    const { transactionMeta, result } = added;
    approvalIds.push(transactionMeta.id);
    const upTo = readPlainApproval(transactionMeta.transaction)?.amount.toString();
    remember(transactionMeta.id, {
      action: 'approval',
      sourceToken,
      destinationToken: { swaps: 'swaps' },
      upTo,
    });
    // Without its approval the trade could only burn its gas.
    if (!(await result.catch(() => undefined))) return;
  }

  const added = await add({ trade, hasLeft }, { ...quote.trade, ...prices, gas });
  if (!added) return;
  const { transactionMeta } = added;
  remember(transactionMeta.id, {
    ...notes,
    action: 'swap',
    sourceToken,
    destinationToken: brief(trade.destinationToken),
    sourceAmount: trade.sourceAmount,
    destinationAmount: quote.destinationAmount,
    paramsForAnalytics: {
      sentAt: toHex(BigInt(Math.floor(Date.now() / 1000))),
      gasEstimate: quote.gasEstimate ?? quote.maxGas,
      ethAccountBalance: toHex(coins),
      approvalIds,
    },
  });
  stampWithBlockTime(transactionMeta.id).catch(error => AppLogger.log('Swaps: no block time', error));

  // Each account has its own list of tokens on each network.
  const { selectedAddress } = Engine.context.PreferencesController.state;
  if (!isOnChain(trade) || selectedAddress !== trade.walletAddress) return;
  for (const token of [trade.destinationToken, trade.sourceToken])
    await trackToken(token).catch(error => AppLogger.error(error, 'Swaps: Error while adding a token'));
}

/** The time to mine is measured on the chain's clock; the phone's stands in until the node has told that. */
async function stampWithBlockTime(id: string): Promise<void> {
  const { TransactionController } = Engine.context;
  const block = await query<{ timestamp: string }>(TransactionController.ethQuery, 'getBlockByNumber', [
    'latest',
    false,
  ]);
  const record: UnmeasuredSwap | undefined = TransactionController.state.swapsTransactions[id];
  if (record?.paramsForAnalytics)
    remember(id, {
      ...record,
      paramsForAnalytics: { ...record.paramsForAnalytics, sentAt: block.timestamp },
    });
}
