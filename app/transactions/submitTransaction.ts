import { Engine } from 'app/engine/Engine';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { TxTypeConstants } from 'app/engine/TransactionStatuses';
import type { TransactionInput } from 'kit/transactions/normalizeTransaction';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { WalletDevice } from 'kit/transactions/WalletDevice';

/**
 * Signs and sends a transaction that is already in the controller, such as one from a dapp. Rejects if it was not sent;
 * notifications report its progress from then on.
 */
export async function approveTransaction(
  { id }: Pick<TransactionRecord, 'id'>,
  assetType?: string,
): Promise<TransactionRecord> {
  const { KeyringController, TransactionController } = Engine.context;
  await KeyringController.resetQRKeyringState();
  await TransactionController.approveTransaction(id);
  const sent = TransactionController.getTransaction(id)!;
  TransactionNotifier.watchSubmittedTransaction({ ...sent, assetType });
  return sent;
}

/** Adds, signs and sends a transaction of the wallet's own. Fails with what the user should know. */
export async function submitTransaction(
  transaction: TransactionInput,
  assetType?: string,
  id?: string,
): Promise<TransactionRecord> {
  const { transactionMeta } = await Engine.context.TransactionController.addTransaction(
    transaction,
    TxTypeConstants.VXM,
    WalletDevice.VX_MOBILE,
    id,
  );
  return approveTransaction(transactionMeta, assetType);
}
