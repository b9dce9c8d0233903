export const TX_UNAPPROVED = 'unapproved';
export const TX_SUBMITTED = 'submitted';
export const TX_SIGNED = 'signed';
export const TX_PENDING = 'pending';
export const TX_CONFIRMED = 'confirmed';
export const TX_CANCELLED = 'cancelled';
export const TX_APPROVED = 'approved';
export const TX_FAILED = 'failed';
export const TX_REJECTED = 'rejected';

/** The maximum `uint256`, used for example as an unlimited allowance. */
export const UINT256_BN_MAX_VALUE = 2n ** 256n - 1n;
export const UINT256_HEX_MAX_VALUE = 'f'.repeat(64);

export const TxTypeConstants = {
  CUSTOM_GAS: {
    AVERAGE_GAS: 20,
    LOW_GAS: 10,
    FAST_GAS: 40,
    /** Enough for a plain transfer. */
    DEFAULT_GAS_LIMIT: '0x5208',
  },
  ASSET: {
    ETH: 'ETH',
    ERC20: 'ERC20',
    ERC721: 'ERC721',
  },
  /** Origin of the transactions that the wallet itself makes. */
  VXM: 'Vexel Mobile',
} as const;
