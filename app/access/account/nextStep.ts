/** The phone's own wallet. */
export type VaultState = 'none' | 'locked' | 'open';

/** Where to find the private key of the address that is bound to the marketplace account. */
export type AccountKey =
  /** The account has no address yet. */
  | 'unbound'
  /** In a wallet that was generated for the account on this phone, but never installed. */
  | 'prepared'
  | 'in the vault'
  | 'elsewhere';

export type Step =
  | 'bind a new wallet'
  | 'install the prepared wallet'
  | 'enter'
  /** Tries to unlock the vault with the account's password. The part after "else" is the fallback if that fails. */
  | 'unlock, else ask'
  | 'unlock, else import';

/**
 * Decides what follows a successful log-in. A locked vault must always be unlocked or replaced first: anyone who holds
 * the phone can sign in, and can even bind their own account to the owner's address.
 */
export function nextStep(vault: VaultState, key: AccountKey): Step {
  if (key === 'unbound') return 'bind a new wallet';
  if (key === 'prepared') return 'install the prepared wallet';
  if (vault !== 'locked') return 'enter';
  return key === 'in the vault' ? 'unlock, else ask' : 'unlock, else import';
}
