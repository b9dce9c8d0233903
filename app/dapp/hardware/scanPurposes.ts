/**
 * Names the UR types that are read for hardware wallets and sorts them by purpose. Pairing takes
 * either of two types and signing just one; the `Record` makes the compiler demand an entry for
 * each purpose.
 */
export const SUPPORTED_UR_TYPE = {
  CRYPTO_HDKEY: 'crypto-hdkey',
  CRYPTO_ACCOUNT: 'crypto-account',
  ETH_SIGNATURE: 'eth-signature',
} as const;

export type ScanPurpose = 'sync' | 'sign';

/** What the scanner takes for each purpose, and the keys of its texts. */
export const scanPurposes: Record<ScanPurpose, { types: string[]; hint: string; wrongCode: string }> = {
  sync: {
    types: [SUPPORTED_UR_TYPE.CRYPTO_HDKEY, SUPPORTED_UR_TYPE.CRYPTO_ACCOUNT],
    hint: 'connect_qr_hardware.purpose_connect',
    wrongCode: 'transaction.invalid_qr_code_sync',
  },
  sign: {
    types: [SUPPORTED_UR_TYPE.ETH_SIGNATURE],
    hint: 'connect_qr_hardware.purpose_sign',
    wrongCode: 'transaction.invalid_qr_code_sign',
  },
};
