import { isSwapsAllowed } from 'app/engine/swaps';
import { getSwapsContractAddress } from 'app/engine/swapsContracts';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { readTokenCall } from '../transaction/readTokenCall';

/**
 * Whether the user has confirmed a transaction on the swaps screens already. Only those add one without an origin:
 * every gate to the outside stamps its own.
 */
export function isOwnSwap({ origin, chainId = '', transaction }: TransactionRecord): boolean {
  const contract = getSwapsContractAddress(chainId);
  if (origin !== undefined || !contract || !isSwapsAllowed(chainId)) return false;
  return transaction.to === contract || readTokenCall('approve', transaction)?.party === contract;
}
