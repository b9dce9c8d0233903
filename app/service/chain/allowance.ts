import type { Address } from 'viem';
import { getContractConfig } from '../ChainConfig';
import { callAfterOwn } from './callAfterOwn';
import { encodeCall } from './ContractCall';
import type { Signer } from './getWallet';

/** How much of the owner's LMR a contract may still take after the owner's last payment. */
export async function readAllowance(owner: Address, spender: string): Promise<bigint> {
  const data = encodeCall('erc20', 'allowance', [owner, spender]);
  return BigInt(await callAfterOwn({ from: owner, to: getContractConfig().lmr, data }));
}

/** Lets a contract spend this much of the signer's LMR and no more, whatever it was allowed before. */
export const approveLmr = (signer: Signer, spender: string, amount: bigint) =>
  signer.send('erc20', getContractConfig().lmr, 'approve', [spender as Address, amount]);

/** The same, unless that is so already: an earlier try may have come this far. */
export async function limitAllowance(signer: Signer, spender: string, amount: bigint): Promise<void> {
  if ((await readAllowance(signer.address, spender)) !== amount) await approveLmr(signer, spender, amount);
}
