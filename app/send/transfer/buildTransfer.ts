import { isValidAddress } from 'app/engine/addresses';
import { getTransferMethod } from 'app/engine/knownCollectibleContracts';
import { BNToHex } from 'app/engine/numbers';
import { generateTransferData } from 'app/engine/transactionData';
import type { AssetRecord } from 'app/store/slices/transaction';

/** What goes on chain to move an asset. */
export interface Transfer {
  to: string;
  /** Hexadecimal wei. */
  value: string;
  data?: string;
}

/**
 * The transfer of the coin, a token or a collectible. `amount` counts minimal units; a collectible needs none.
 * Nothing when the asset cannot be sent or somebody's address is missing.
 */
export function buildTransfer({
  asset,
  from,
  to,
  amount = 0n,
}: {
  asset: AssetRecord;
  from?: string | null;
  to?: string | null;
  amount?: bigint;
}): Transfer | undefined {
  if (!isValidAddress(to)) return undefined;
  if (asset.isETH) return { to, value: BNToHex(amount) };
  const { address, tokenId } = asset;
  if (!isValidAddress(address)) return undefined;
  const call = (data: string): Transfer => ({ to: address, value: '0x0', data });
  if (!tokenId) return call(generateTransferData('transfer', { toAddress: to, amount: BNToHex(amount) }));

  const id = BNToHex(BigInt(tokenId));
  switch (getTransferMethod(asset)) {
    case 'transferFrom':
      if (!isValidAddress(from)) return undefined;
      return call(generateTransferData('transferFrom', { fromAddress: from, toAddress: to, tokenId: id }));
    case 'transfer':
      return call(generateTransferData('transfer', { toAddress: to, amount: id }));
    default:
      return undefined;
  }
}
