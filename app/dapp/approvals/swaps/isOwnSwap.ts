import { isSwapsAllowed } from 'app/engine/swaps';
import { getSwapsContractAddress } from 'app/engine/swapsContracts';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { readTokenCall } from '../transaction/readTokenCall';

/**
 * Whether the user has already confirmed this transaction on the swaps screens. Only those screens add transactions
 * without an origin: every external entry point sets one.
 */
export function isOwnSwap({ origin, chainId = '', transaction }: TransactionRecord): boolean {
  const contract = getSwapsContractAddress(chainId);
  if (origin !== undefined || !contract || !isSwapsAllowed(chainId)) return false;
  return transaction.to === contract || readTokenCall('approve', transaction)?.party === contract;
}
