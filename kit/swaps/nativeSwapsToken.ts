import { chains } from '../chains';
import type { SwapsToken } from '../controllers/SwapsController';

export const NATIVE_SWAPS_TOKEN_ADDRESS = '0x0000000000000000000000000000000000000000';

/** A chain's coin in the form of a token. */
export function getNativeSwapsToken(chainId: string): SwapsToken | undefined {
  const chain = chains[chainId];
  return chain?.hasSwaps && { ...chain.coin, address: NATIVE_SWAPS_TOKEN_ADDRESS, decimals: 18 };
}
