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

export interface Version {
  transactionHash?: string;
  fees: TransactionFees;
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
  /** The request had no gas price, so the initial one is the node's estimate. */
  isPriceEstimated?: boolean;
  transactionHash?: string;
  rawTx?: string;
  /** The fee paid, in hexadecimal wei, from the transaction's receipt or from that of its cancellation. */
  paidFee?: string;
  toSmartContract?: boolean;
  /** A token transfer that the explorer reported; `value` counts the token's minimal units. */
  isTransfer?: boolean;
  transferInformation?: { contractAddress: string; decimals: number; symbol: string };
  /** No notification is shown for this transaction. */
  silent?: boolean;
  error?: { message: string; code?: number };
  /** What else it was signed as: before it was sped up, or for a speed-up that was refused. */
  earlier?: Version[];
  /** The empty transaction with the same nonce that was sent to cancel this one. */
  cancellation?: { transactionHash: string; rawTx: string; fees: TransactionFees };
  /**
   * Absent once a node has the transaction. `open`: it may have left, and is sent again by itself. `stopped`: no node has
   * it, and nobody expects it to leave any more, so its user decides.
   */
  delivery?: 'open' | 'stopped';
  /** Since when a block has it, and what it was before: the newest blocks may still leave the chain. */
  fresh?: { since: number; before: TransactionRecord };
  /** What it pays for. Stays until the buyer has been told how it ended, so that a further try takes this one up. */
  purchase?: string;
}
