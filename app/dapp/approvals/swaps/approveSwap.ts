import { Engine } from 'app/engine/Engine';
import { alertSendFailure } from 'app/transactions/alertSendFailure';
import { approveTransaction } from 'app/transactions/submitTransaction';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { listen } from '../queue/listen';
import { trackSwap } from './trackSwap';

/** Sends a transaction of the swaps flow without a sheet, and measures how it ends. */
export async function approveSwap(record: TransactionRecord): Promise<void> {
  watch(record);
  // Passed as "ERC20", so that token balances are refreshed once the transaction is confirmed.
  await approveTransaction(record, 'ERC20').catch(error => alertSendFailure(error, 'Main'));
}

/** Measures the swaps of an earlier run of the app, which ended before it knew. */
export function watchEarlierSwaps(): void {
  const { NetworkController, TransactionController } = Engine.context;
  const { swapsTransactions, transactions } = TransactionController.state;
  const { chainId } = NetworkController.state.provider;
  for (const record of transactions.filter(one => swapsTransactions[one.id])) {
    if (record.status === 'submitted') watch(record);
    if (record.status === 'confirmed' && record.chainId === chainId) void trackSwap('SWAP_COMPLETED', record);
  }
}

function watch({ id }: TransactionRecord): void {
  const { hub } = Engine.context.TransactionController;
  const onChange = (record: TransactionRecord) => {
    // A transaction that was sent may still fail on the chain.
    if (record.status === 'submitted') return;
    for (const stop of stops) stop();
    void trackSwap(record.status === 'confirmed' ? 'SWAP_COMPLETED' : 'SWAP_FAILED', record);
  };
  const stops = [listen(hub, `${id}:finished`, onChange), listen(hub, `${id}:confirmed`, onChange)];
}
