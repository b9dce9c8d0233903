import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { findByChain } from 'app/engine/networks';
import { switchNetwork } from 'app/engine/switchNetwork';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { alert } from 'platform/alert';
import { failureToast, infoToast } from '../texts/notices';
import { untilSeen } from '../texts/untilSeen';
import { failureText } from './failureText';
import { OutcomeUnknownError, UnfinishedError } from './sendAndWait';

/** Opens a transaction in the wallet's history, which lists the current network. */
function showInHistory({ id, chainId }: TransactionRecord): void {
  const { NetworkController, PreferencesController } = Engine.context;
  const network = chainId && findByChain(chainId, PreferencesController.state.frequentRpcList);
  if (network && NetworkController.state.provider.chainId !== chainId) switchNetwork(network);
  TransactionNotifier.setTransactionToView(id);
  navigate('TransactionsHomeModal');
}

/**
 * Tells why a job on the chain failed, in a sentence that begins with `what`. An unknown outcome is not called a failure,
 * and a transaction that does not get through is one tap away.
 */
export function tellFailure(what: string, failure: unknown): void {
  if (!(failure instanceof UnfinishedError)) {
    void AppLogger.error(failure, what);
    return failureToast(what + failureText(failure));
  }
  const { message } = failure;
  const waiting = failure instanceof OutcomeUnknownError && failure.waiting;
  if (!waiting) return infoToast(message);
  void untilSeen().then(() =>
    alert(strings('transaction.submitted'), message, [
      { text: strings('navigation.ok') },
      { text: strings('transactions_view.title'), onPress: () => showInHistory(waiting) },
    ]),
  );
}
