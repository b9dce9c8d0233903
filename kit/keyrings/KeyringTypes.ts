/** The kinds of keyrings, as the vault and the keyring list name them. */
export const KeyringTypes = {
  /** Accounts of the recovery phrase. */
  hd: 'HD Key Tree',
  /** Imported private keys. */
  simple: 'Simple Key Pair',
  /** Accounts of a QR hardware wallet. */
  qr: 'QR Hardware Wallet Device',
} as const;
