import type { Address } from 'viem';
import { formatUnits } from 'viem/utils';
import { query } from 'kit/rpc/query';
import { marketNode } from './marketNode';
import { readContract } from './readContract';

/** A balance of one of the marketplace's tokens, which all have 18 decimals, as decimal text. */
export const getBalance = async (token: string, owner: string): Promise<string> =>
  formatUnits(await readContract('erc20', token, 'balanceOf', [owner as Address]), 18);

/** The same of BNB. */
export async function getNativeBalance(owner: string): Promise<string> {
  const { node } = await marketNode();
  return formatUnits(BigInt(await query<string>(node, 'getBalance', [owner, 'latest'])), 18);
}
