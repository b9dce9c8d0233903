import { toLowerCaseEquals } from 'app/engine/general';
import { getSwapsContractAddress } from 'app/engine/swapsContracts';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';

type Swap = Partial<Record<'sourceToken' | 'destinationToken', { address?: string }>>;

/** Whether a record is a call of the token's contract, a transfer of it, or a swap from or into it. */
export function concernsToken(
  record: TransactionRecord,
  token: string,
  chainId: string,
  swaps: Record<string, Swap | undefined> = {},
): boolean {
  const isToken = (address?: string) => toLowerCaseEquals(address, token);
  const { to } = record.transaction;
  if (isToken(to)) return true;
  if (record.isTransfer) return isToken(record.transferInformation?.contractAddress);
  const swap = swaps[record.id];
  return (
    !!swap &&
    toLowerCaseEquals(to, getSwapsContractAddress(chainId)) &&
    (isToken(swap.sourceToken?.address) || isToken(swap.destinationToken?.address))
  );
}
