import { afterInteractions } from 'app/components/hooks/afterInteractions';
import { Engine } from 'app/engine/Engine';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { TxTypeConstants } from 'app/engine/TransactionStatuses';
import type { TransactionInput } from 'kit/transactions/normalizeTransaction';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { WalletDevice } from 'kit/transactions/WalletDevice';

/**
 * Signs and sends a transaction that the controller has already, as pages and peers add theirs. Settles once the node
 * took it; from then on the user is told what becomes of it.
 */
export async function approveTransaction(
  record: Pick<TransactionRecord, 'id'>,
  assetType?: string,
): Promise<TransactionRecord> {
  const { KeyringController, TransactionController } = Engine.context;
  await KeyringController.resetQRKeyringState();
  await TransactionController.approveTransaction(record.id);
  const sent = TransactionController.getTransaction(record.id)!;
  afterInteractions(() => TransactionNotifier.watchSubmittedTransaction({ ...sent, assetType }));
  return sent;
}

/** Adds, signs and sends a transaction of the wallet's own. Fails with what the user should know. */
export async function submitTransaction(
  transaction: TransactionInput,
  assetType?: string,
): Promise<TransactionRecord> {
  const { transactionMeta } = await Engine.context.TransactionController.addTransaction(
    transaction,
    TxTypeConstants.VXM,
    WalletDevice.VX_MOBILE,
  );
  return approveTransaction(transactionMeta, assetType);
}
