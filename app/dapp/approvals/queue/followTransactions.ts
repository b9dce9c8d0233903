import { isAskingForCamera } from 'app/components/askForCamera';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import { AppLogger } from 'app/engine/AppLogger';
import type { EngineContext } from 'app/engine/createControllers';
import { TxTypeConstants } from 'app/engine/TransactionStatuses';
import { alertSendFailure } from 'app/transactions/alertSendFailure';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { onAppState } from 'platform/appState';
import { questionOf } from '../../rpc/openQuestions';
import { isOwnSwap } from '../swaps/isOwnSwap';
import { readPlainApproval } from '../transaction/readPlainApproval';
import type { ApprovalQueue } from './ApprovalQueue';
import { isTransaction } from './ApprovalRequest';
import { listen } from './listen';

/** Queues the transactions that need the user's approval. Returns a function that unsubscribes. */
export function followTransactions(
  queue: ApprovalQueue,
  { TransactionController }: Pick<EngineContext, 'TransactionController'>,
): () => void {
  const take = (record: TransactionRecord) => {
    const { id, origin = '', transaction } = record;
    // The wallet's own screens have asked the user already.
    if (origin === TxTypeConstants.VXM) return;
    if (isOwnSwap(record)) {
      import('../swaps/approveSwap')
        .then(({ approveSwap }) => approveSwap(record))
        .catch(error => {
          // In a browser the module may fail to load. The swap must not be left waiting without a word.
          TransactionController.cancelTransaction(id);
          alertSendFailure(error, 'Main');
        });
      return;
    }
    TransactionController.hub.once(`${id}:finished`, () => queue.remove(id));
    queue.add({
      id,
      kind: readPlainApproval(transaction) ? 'TOKEN_APPROVE' : 'TRANSACTION',
      origin,
      page: questionOf(id)?.page,
      data: record,
      refuse: () => TransactionController.cancelTransaction(id),
    });
  };

  if (Object.keys(TransactionController.state.swapsTransactions).length)
    import('../swaps/approveSwap').then(one => one.watchEarlierSwaps()).catch(AppLogger.error);

  // Leaving the app rejects the transaction on the screen. While the lock screen is up, none is on the screen.
  const refuseShown = (state: string) => {
    const [shown] = queue.requests;
    if (state === 'background' && !lockCover.get() && !isAskingForCamera())
      queue.refuseAll(one => one === shown && isTransaction(one));
  };

  // Only those of pages and peers: the swaps flow has its own way to go on.
  for (const record of TransactionController.state.transactions)
    if (record.status === 'unapproved' && questionOf(record.id)) take(record);

  const stops = [listen(TransactionController.hub, 'unapprovedTransaction', take), onAppState(refuseShown)];
  return () => stops.forEach(stop => stop());
}
