const PUBLIC = /^((eth|net|web3|trace)_\w+|debug_trace(Call|Transaction)|personal_ecRecover)$/;

/** These use or name accounts that the node itself holds. Some nodes read a method's name in any letter case. */
const WITH_ACCOUNTS =
  /^eth_(send(?!Raw)|resend|sign|submit|decrypt|getEncryption|accounts|requestAccounts|coinbase)/i;

/**
 * Whether a method that the wallet does not handle may be passed to the node. The node may be the user's own, with
 * unlocked accounts and admin methods, so dapps get only what a public node offers, including `eth_sendRawTransaction`.
 */
export const isNodeMethod = (method: string): boolean => PUBLIC.test(method) && !WITH_ACCOUNTS.test(method);
