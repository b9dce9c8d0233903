export type TransactionStatus =
  | 'unapproved'
  | 'approved'
  | 'signed'
  | 'submitted'
  | 'pending'
  | 'confirmed'
  | 'failed'
  | 'cancelled'
  | 'rejected';

/** Amounts are hexadecimal texts. */
export interface TransactionParams {
  from: string;
  to?: string;
  value?: string;
  data?: string;
  gas?: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  nonce?: string;
  accessList?: readonly { address: string; storageKeys: readonly string[] }[];
  /** What the fee figures were made from. */
  estimatedBaseFee?: string;
  /** Known once it is mined. */
  gasUsed?: string;
}

export interface TransactionFees {
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
}

/** What a user may choose for a replacement. */
export type ChosenFees = TransactionFees & Pick<TransactionParams, 'gas' | 'estimatedBaseFee'>;

export interface TransactionRecord {
  id: string;
  status: TransactionStatus;
  /** Milliseconds since 1970. */
  time: number;
  /** Decimal texts. */
  networkID?: string;
  chainId?: string;
  blockNumber?: string;
  /** Who asked for it; absent for swaps made in the app. */
  origin?: string;
  deviceConfirmedOn?: string;
  transaction: TransactionParams;
  /** The request named no price: the one that it began with was the node's. */
  isPriceEstimated?: boolean;
  transactionHash?: string;
  rawTx?: string;
  /** Hexadecimal wei, by the receipt: its own, or that of the cancellation that took its place. */
  paidFee?: string;
  toSmartContract?: boolean;
  /** A token transfer that the explorer reported; `value` counts the token's minimal units. */
  isTransfer?: boolean;
  transferInformation?: { contractAddress: string; decimals: number; symbol: string };
  /** Nobody needs to be told of it. */
  silent?: boolean;
  error?: { message: string; code?: number };
  /** The transaction without effect that is to take this one's place. */
  cancellation?: { transactionHash: string; rawTx: string; fees: TransactionFees };
  /** It failed without a clear answer of the node, which may have it all the same. */
  mayBeSent?: boolean;
}
