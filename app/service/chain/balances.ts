import type { Address } from 'viem';
import { formatUnits } from 'viem/utils';
import { UnreadableAnswerError } from 'kit/rpc/errors';
import { query } from 'kit/rpc/query';
import { toDecimal } from 'kit/units/Decimal';
import { marketNode } from './marketNode';
import { readContract } from './readContract';

/** A balance of one of the marketplace's tokens, which all have 18 decimals, as decimal text. */
export const getBalance = async (token: string, owner: string): Promise<string> =>
  formatUnits(await readContract('erc20', token, 'balanceOf', [owner as Address]), 18);

/** The BNB balance of an account, as decimal text. */
export async function getNativeBalance(owner: string): Promise<string> {
  const { node } = await marketNode();
  const balance = await query<string>(node, 'getBalance', [owner, 'latest']);
  if (!/^0x[\da-f]+$/i.test(balance))
    throw new UnreadableAnswerError('The node gave a balance that cannot be read');
  return formatUnits(BigInt(balance), 18);
}

/** With less BNB than this, the fees of a payment and its approval cannot be paid. */
const LEAST_BNB = '0.001';

export const hasFees = async (owner: string): Promise<boolean> =>
  toDecimal(await getNativeBalance(owner)).gte(LEAST_BNB);
