import { toLowerCaseEquals } from 'app/engine/general';
import { TX_UNAPPROVED } from 'app/engine/TransactionStatuses';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';

export const isFromOrToSelectedAddress = (
  from: string | undefined,
  to: string | undefined,
  selectedAddress: string,
): boolean => toLowerCaseEquals(from, selectedAddress) || toLowerCaseEquals(to, selectedAddress);

/** Old records name only the network's id. */
export const isFromCurrentChain = (tx: TransactionRecord, networkId: string, chainId: string): boolean =>
  tx.chainId ? tx.chainId === chainId : tx.networkID === networkId;

/** Newest first, in place: hand it a copy of what the store holds. */
export const sortTransactions = <Timed extends { time: number }>(list: Timed[]): Timed[] =>
  list.sort((one, other) => other.time - one.time);

/** Whether a record belongs in the account's history. Anybody can send tokens, so only those that it lists count. */
export function filterByAddressAndNetwork(
  tx: TransactionRecord,
  tokens: readonly { address: string }[],
  selectedAddress: string,
  networkId: string,
  chainId: string,
): boolean {
  const { transaction, status, isTransfer, transferInformation } = tx;
  return (
    status !== TX_UNAPPROVED &&
    isFromCurrentChain(tx, networkId, chainId) &&
    isFromOrToSelectedAddress(transaction.from, transaction.to, selectedAddress) &&
    (!isTransfer ||
      tokens.some(({ address }) => toLowerCaseEquals(address, transferInformation?.contractAddress)))
  );
}
