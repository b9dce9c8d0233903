/** The password does not open the vault, or the vault is damaged, which cannot be told apart. */
export class WrongPasswordError extends Error {}

/** The keys are not in memory. */
export class WalletLockedError extends Error {}

/** There is no vault to open. */
export class NoVaultError extends Error {}
