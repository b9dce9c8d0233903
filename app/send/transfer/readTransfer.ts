import { isValidAddress, toChecksumAddress } from 'app/engine/addresses';
import { toLowerCaseEquals } from 'app/engine/general';
import { getTransferMethod } from 'app/engine/knownCollectibleContracts';
import {
  decodeTransferData,
  TRANSFER_FROM_FUNCTION_SIGNATURE,
  TRANSFER_FUNCTION_SIGNATURE,
} from 'app/engine/transactionData';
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
    const data = transaction.data && transaction.data !== '0x' ? transaction.data.toLowerCase() : undefined;
    const paid = (recipient: string, amount: bigint) =>
      isValidAddress(recipient) ? { recipient: toChecksumAddress(recipient), amount } : undefined;
    if (asset.isETH) return data || !to ? undefined : paid(to, toBigInt(value));
    if (!data || !toLowerCaseEquals(to, asset.address) || toBigInt(value)) return undefined;

    const method = asset.tokenId ? getTransferMethod(asset) : 'transfer';
    if (method === 'transferFrom') {
      if (!data.startsWith(TRANSFER_FROM_FUNCTION_SIGNATURE)) return undefined;
      const [owner, recipient, id] = decodeTransferData('transferFrom', data);
      const isThisOne = toLowerCaseEquals(owner, transaction.from) && BigInt(id) === BigInt(asset.tokenId!);
      return isThisOne ? paid(recipient, 1n) : undefined;
    }
    if (!method || !data.startsWith(TRANSFER_FUNCTION_SIGNATURE)) return undefined;
    const [recipient, number] = decodeTransferData('transfer', data);
    if (!asset.tokenId) return paid(recipient, BigInt(number));
    return BigInt(number) === BigInt(asset.tokenId) ? paid(recipient, 1n) : undefined;
  } catch {
    return undefined;
  }
}
