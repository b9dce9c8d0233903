import type { TRANSACTION_TYPES } from 'app/engine/transactionData';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';

export type TransactionType = (typeof TRANSACTION_TYPES)[keyof typeof TRANSACTION_TYPES];

interface Token {
  address: string;
  symbol: string;
  decimals: number;
}

/** What the swaps flow has kept of a transaction. Amounts are minimal units. */
export interface SwapsTransactionRecord {
  action?: 'swap' | 'approval';
  sourceToken?: Partial<Token>;
  /** An approval has only `swaps` here, since its counterpart is the swaps contract. */
  destinationToken?: Partial<Token> & { swaps?: string };
  sourceAmount?: string;
  destinationAmount?: string;
  receivedDestinationAmount?: string;
  /** The approved allowance. */
  upTo?: string;
  gasUsed?: string;
}

export interface RowArguments {
  tx: TransactionRecord;
  selectedAddress: string;
  ticker?: string;
  /** Decimal text. */
  chainId: string;
  swapsTransactions?: Record<string, SwapsTransactionRecord>;
  swapsTokens?: readonly Token[] | null;
  conversionRate?: number | null;
  currentCurrency: string;
  /** Prices in the network's coin, by address. */
  contractExchangeRates?: Record<string, number | undefined>;
  collectibleContracts?: readonly { address: string; name?: string; symbol?: string }[];
  /** By address. */
  tokens?: Record<string, Token | undefined>;
  /** "ETH" shows coins first, anything else the user's currency. */
  primaryCurrency: string;
  /** The asset whose history is being shown. */
  assetSymbol?: string;
}

/** A transaction in a list. */
export interface TransactionElement {
  /** Its title. */
  actionKey: string;
  /** Title of its notice, for swaps. */
  notificationKey?: string;
  value?: string;
  fiatValue?: string | false;
  transactionType?: TransactionType;
  renderFrom?: string;
  renderTo?: string;
  nonce?: string;
  isIncomingTransfer?: true;
  contractDeployment?: true;
}

export interface TransactionSummaryLines {
  summaryAmount?: string;
  summaryFee?: string;
  summaryTotalAmount?: string;
  summarySecondaryTotalAmount?: string;
}

export interface TransactionDetails extends TransactionSummaryLines {
  renderFrom: string;
  renderTo: string;
  transactionHash?: string;
  renderValue: string;
  renderGas?: string | number;
  /** Whole gwei. */
  renderGasPrice?: number;
  renderTotalGas?: string;
  transactionType?: TransactionType;
}

export type TransactionRowData = [TransactionElement, TransactionDetails];
