import { isSwapsNativeAsset } from 'app/engine/swaps';
import type { Trade } from './Trade';

interface Balances {
  /** Of the source token, which may be the coin. */
  source: bigint;
  coins: bigint;
}

export interface MissingFunds {
  /** Minimal units of the coin or of the source token. */
  amount: bigint;
  isCoin: boolean;
  /** The balance covers the amount sold, but not the gas. */
  isForGas: boolean;
}

/** What the account lacks for a trade that may cost `maxFee` wei; nothing when it has enough. */
export function missingFunds(
  trade: Trade,
  { source, coins }: Balances,
  maxFee: bigint,
): MissingFunds | undefined {
  const amount = BigInt(trade.sourceAmount);
  const sellsCoin = isSwapsNativeAsset(trade.sourceToken);
  if (!sellsCoin && source < amount) return { amount: amount - source, isCoin: false, isForGas: false };
  const needed = maxFee + (sellsCoin ? amount : 0n);
  return coins < needed ? { amount: needed - coins, isCoin: true, isForGas: source >= amount } : undefined;
}
