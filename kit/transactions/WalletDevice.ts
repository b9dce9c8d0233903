/** The device on which a transaction was confirmed. */
export const WalletDevice = {
  VX_MOBILE: 'vexel_mobile',
} as const;
