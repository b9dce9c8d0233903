import { Engine } from 'app/engine/Engine';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { TX_CONFIRMED, TX_SUBMITTED, TxTypeConstants } from 'app/engine/TransactionStatuses';
import type { TransactionInput } from 'kit/transactions/normalizeTransaction';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { WalletDevice } from 'kit/transactions/WalletDevice';

type OnSent = (record: TransactionRecord) => void;

/** A send without a clear response is marked as failed, but the node may turn out to have received it. */
function onLateArrival(id: string, onSent: OnSent): void {
  const { TransactionController } = Engine.context;
  if (!TransactionController.getTransaction(id)?.mayBeSent) return;
  const stop = TransactionController.subscribe(() => {
    const record = TransactionController.getTransaction(id);
    if (record?.mayBeSent) return;
    stop();
    if (record?.status === TX_SUBMITTED || record?.status === TX_CONFIRMED) onSent(record);
  });
}

/**
 * Signs and sends a transaction that is already in the controller, such as one from a dapp. Resolves once the node has
 * accepted it; notifications report its progress from then on. `onSent` is called on acceptance, which can be after a
 * reported failure.
 */
export async function approveTransaction(
  { id }: Pick<TransactionRecord, 'id'>,
  assetType?: string,
  onSent?: OnSent,
): Promise<TransactionRecord> {
  const { KeyringController, TransactionController } = Engine.context;
  const announce: OnSent = record => {
    TransactionNotifier.watchSubmittedTransaction({ ...record, assetType });
    onSent?.(record);
  };
  await KeyringController.resetQRKeyringState();
  try {
    await TransactionController.approveTransaction(id);
  } catch (error) {
    onLateArrival(id, announce);
    throw error;
  }
  const sent = TransactionController.getTransaction(id)!;
  announce(sent);
  return sent;
}

/** Adds, signs and sends a transaction of the wallet's own. Fails with what the user should know. */
export async function submitTransaction(
  transaction: TransactionInput,
  assetType?: string,
  onSent?: OnSent,
): Promise<TransactionRecord> {
  const { transactionMeta } = await Engine.context.TransactionController.addTransaction(
    transaction,
    TxTypeConstants.VXM,
    WalletDevice.VX_MOBILE,
  );
  return approveTransaction(transactionMeta, assetType, onSent);
}
