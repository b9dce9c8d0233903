/** What quotes are asked for. Addresses of tokens are lower case; the zero address is the native coin. */
export interface FetchParams {
  sourceToken: string;
  destinationToken: string;
  /** Minimal units, decimal text. */
  sourceAmount: string;
  /** Per cent. */
  slippage: number;
  walletAddress: string;
}

export interface TradedTokens {
  destinationTokenInfo: { decimals: number };
}

/** Numbers are hexadecimal texts. */
export interface SwapsTransaction {
  from: string;
  to: string;
  data: string;
  value?: string;
  gas?: string;
}

/** How a quote compares with the market. Amounts are whole native coins, as decimal text. */
export interface PriceSlippage {
  /** "low", "medium" or "high". */
  bucket?: string;
  /** The value sold divided by the value received. */
  ratio?: number;
  /** Empty when the market price was found. */
  calculationError?: string;
  sourceAmountInETH?: string;
  destinationAmountInETH?: string;
}

/** One source's offer. Amounts are minimal units, as decimal text. */
export interface Quote {
  aggregator: string;
  aggType?: string;
  sourceAmount: string;
  destinationAmount: string;
  /** In per cent, like `fee`. */
  slippage?: number;
  fee?: number;
  trade: SwapsTransaction;
  gasEstimate?: number;
  gasMultiplier?: number;
  maxGas: number;
  /** Milliseconds that the source took. */
  fetchTime?: number;
  /** Native coins for one destination token, where the service knows. */
  destinationTokenRate?: number;
  priceSlippage: PriceSlippage;
}

/** The cost and net value of a quote, as decimal text in whole native coins. */
export interface QuoteValues {
  ethFee: string;
  maxEthFee: string;
  overallValueOfQuote: string;
  tradeGasLimit: string;
  tradeMaxGasLimit: string;
}

/** Decimal texts in gwei. */
export type SwapsGasFee =
  { gasPrice: string } | { maxFeePerGas: string; maxPriorityFeePerGas: string; estimatedBaseFee: string };
