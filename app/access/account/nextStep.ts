/** The phone's own wallet. */
export type VaultState = 'none' | 'locked' | 'open';

/** Where the key is to the address that an account of the marketplace is bound to. */
export type AccountKey =
  /** The account has no address yet. */
  | 'unbound'
  /** In a wallet that was made for it here, and that never became the phone's own. */
  | 'prepared'
  | 'in the vault'
  | 'elsewhere';

export type Step =
  | 'bind a new wallet'
  | 'install the prepared wallet'
  | 'enter'
  /** The account's password is tried on the vault; the second half is what happens when it is not the vault's. */
  | 'unlock, else ask'
  | 'unlock, else import';

/**
 * What follows the back end's yes to a log-in. Nobody simply enters beside a locked vault: anyone can hold the phone
 * and sign in, and can even bind an account of their own to the owner's address.
 */
export function nextStep(vault: VaultState, key: AccountKey): Step {
  if (key === 'unbound') return 'bind a new wallet';
  if (key === 'prepared') return 'install the prepared wallet';
  if (vault !== 'locked') return 'enter';
  return key === 'in the vault' ? 'unlock, else ask' : 'unlock, else import';
}
