import type { SwapsTokenInfo } from 'app/engine/swaps';
import type { Quote, QuoteValues } from 'kit/swaps/Quote';

/** What the user wants to trade. */
export interface Trade {
  sourceToken: SwapsTokenInfo;
  destinationToken: SwapsTokenInfo;
  /** Minimal units, decimal text. */
  sourceAmount: string;
  /** Per cent. */
  slippage: number;
  walletAddress: string;
  chainId: string;
}

/** What the sources offer for a trade. */
export interface Offer {
  /** The one that would be taken. */
  quote: Quote;
  values: QuoteValues;
  /** All of them, the best first. */
  quotes: Quote[];
  /** Whether the quotes' output can be compared with their gas cost. */
  showOverallValue: boolean;
}
