import { isValidAddress, toChecksumAddress } from 'app/engine/addresses';
import { toLowerCaseEquals } from 'app/engine/general';
import { getTransferMethod } from 'app/engine/knownCollectibleContracts';
import { readTokenCall } from 'app/engine/transactionData';
import type { AssetRecord, TransactionData } from 'app/store/slices/transaction';
import { toBigInt } from 'kit/units/toBigInt';

/**
 * Decodes the real recipient and amount from the transaction, so that a screen shows exactly what is signed. The amount
 * is in minimal units, and 1 for a collectible. Undefined if the transaction does not move that asset.
 */
export function readTransfer(
  asset: AssetRecord,
  transaction: TransactionData,
): { recipient: string; amount: bigint } | undefined {
  try {
    const { to, value } = transaction;
    const data = transaction.data && transaction.data !== '0x' ? transaction.data : undefined;
    const paid = (recipient: string, amount: bigint) =>
      isValidAddress(recipient) ? { recipient: toChecksumAddress(recipient), amount } : undefined;
    if (asset.isETH) return data || !to ? undefined : paid(to, toBigInt(value));
    const call = readTokenCall(transaction);
    if (!toLowerCaseEquals(to, asset.address) || toBigInt(value)) return undefined;
    if (!call || call.method !== (asset.tokenId ? getTransferMethod(asset) : 'transfer')) return undefined;
    if (!asset.tokenId) return paid(call.party, call.amount);
    const isOwn = !call.owner || toLowerCaseEquals(call.owner, transaction.from);
    return isOwn && call.amount === BigInt(asset.tokenId) ? paid(call.party, 1n) : undefined;
  } catch {
    return undefined;
  }
}
