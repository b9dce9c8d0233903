import type { Address } from 'viem';
import { getContractConfig } from '../ChainConfig';
import type { Signer } from './getWallet';
import { readContract } from './readContract';

/** The default LMR allowance, which is effectively unlimited. */
const UNLIMITED_LMR = 99_999_999_999n * 10n ** 18n;

export const readAllowance = (owner: Address, spender: string) =>
  readContract('erc20', getContractConfig().lmr, 'allowance', [owner, spender as Address]);

export const approveLmr = (signer: Signer, spender: string, amount = UNLIMITED_LMR) =>
  signer.send('erc20', getContractConfig().lmr, 'approve', [spender as Address, amount]);

/** Lets a contract spend the signer's LMR, unless it may already. Without an amount, for any price. */
export async function ensureAllowance(signer: Signer, spender: string, needed = UNLIMITED_LMR / 2n) {
  if ((await readAllowance(signer.address, spender)) < needed) await approveLmr(signer, spender);
}

/** Lets a contract spend this much of the signer's LMR and no more, whatever it was allowed before. */
export async function limitAllowance(signer: Signer, spender: string, limit: bigint) {
  if ((await readAllowance(signer.address, spender)) !== limit) await approveLmr(signer, spender, limit);
}
