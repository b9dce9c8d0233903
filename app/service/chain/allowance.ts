import type { Address } from 'viem';
import { getContractConfig } from '../ChainConfig';
import type { Signer } from './getWallet';
import { readContract } from './readContract';

export const readAllowance = (owner: Address, spender: string) =>
  readContract('erc20', getContractConfig().lmr, 'allowance', [owner, spender as Address]);

/** Lets a contract spend this much of the signer's LMR and no more, whatever it was allowed before. */
export const approveLmr = (signer: Signer, spender: string, amount: bigint) =>
  signer.send('erc20', getContractConfig().lmr, 'approve', [spender as Address, amount]);

/** The same, unless that is so already: an earlier try may have come this far. */
export async function limitAllowance(signer: Signer, spender: string, amount: bigint): Promise<void> {
  if ((await readAllowance(signer.address, spender)) !== amount) await approveLmr(signer, spender, amount);
}
