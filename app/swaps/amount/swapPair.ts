import { AppDefaults } from 'app/engine/AppDefaults';
import { isSwapsNativeAsset, NATIVE_SWAPS_TOKEN_ADDRESS, type SwapsTokenInfo } from 'app/engine/swaps';

export type Side = 'source' | 'destination';

/** What the user has chosen beside the amount. */
export interface SwapPair {
  source?: SwapsTokenInfo;
  destination?: SwapsTokenInfo;
  /** Per cent. */
  slippage: number;
  /** The user has seen that few sources vouch for the destination. */
  isAcknowledged?: boolean;
}

const { DEFAULT_SLIPPAGE } = AppDefaults.SWAPS;

/** The contracts that give one token for one coin, by chain id. */
const wrappedCoins: Record<string, string | undefined> = {
  1: '0xc02aaa39b223fe8d0a0e5c4f27ead9083c756cc2',
  56: '0xbb4cdb9cbd36b01bd1cbaebf2de08d9173bc095c',
};

/** The coin against its wrapped token: that rate never moves. */
export function shouldEnableDirectWrapping({ source, destination }: SwapPair, chainId: string): boolean {
  const [wrapped, addresses] = [wrappedCoins[chainId], [source?.address, destination?.address]];
  return !!wrapped && addresses.includes(wrapped) && addresses.includes(NATIVE_SWAPS_TOKEN_ADDRESS);
}

export function pickToken(pair: SwapPair, side: Side, token: SwapsTokenInfo, chainId: string): SwapPair {
  const next = { ...pair, [side]: token };
  if (next.destination?.address !== pair.destination?.address) next.isAcknowledged = false;
  if (shouldEnableDirectWrapping(next, chainId)) next.slippage = 0;
  else if (shouldEnableDirectWrapping(pair, chainId)) next.slippage = DEFAULT_SLIPPAGE;
  return next;
}

export const switchTokens = ({ source, destination, slippage }: SwapPair): SwapPair => ({
  source: destination,
  destination: source,
  slippage,
});

export const isVerified = (token?: SwapsTokenInfo): boolean =>
  !token || isSwapsNativeAsset(token) || (token.occurrences ?? 0) > 1;

export const isBlocked = (pair: SwapPair): boolean => !isVerified(pair.destination) && !pair.isAcknowledged;
