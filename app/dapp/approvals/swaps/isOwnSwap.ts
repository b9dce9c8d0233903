import { isSwapsAllowed } from 'app/engine/swaps';
import { getSwapsContractAddress } from 'app/engine/swapsContracts';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { readPlainApproval } from '../transaction/readPlainApproval';

/**
 * Whether the user has already confirmed this transaction on the swaps screens. Only those screens add transactions
 * without an origin: every external entry point sets one.
 */
export function isOwnSwap({ origin, chainId = '', transaction }: TransactionRecord): boolean {
  const contract = getSwapsContractAddress(chainId);
  if (origin !== undefined || !contract || !isSwapsAllowed(chainId)) return false;
  return transaction.to === contract || readPlainApproval(transaction)?.party === contract;
}
