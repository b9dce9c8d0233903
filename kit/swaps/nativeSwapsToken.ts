import type { SwapsToken } from '../controllers/SwapsController';

export const NATIVE_SWAPS_TOKEN_ADDRESS = '0x0000000000000000000000000000000000000000';

const coins: Record<string, { symbol: string; name: string } | undefined> = {
  1: { symbol: 'ETH', name: 'Ether' },
  56: { symbol: 'BNB', name: 'BNB' },
  137: { symbol: 'MATIC', name: 'Matic' },
  1337: { symbol: 'ETH', name: 'Test Ether' },
  43114: { symbol: 'AVAX', name: 'Avalanche' },
};

/** A chain's coin in the form of a token. */
export function getNativeSwapsToken(chainId: string): SwapsToken | undefined {
  const coin = coins[chainId];
  return coin && { ...coin, address: NATIVE_SWAPS_TOKEN_ADDRESS, decimals: 18 };
}
