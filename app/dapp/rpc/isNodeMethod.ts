const PUBLIC = /^((eth|net|web3|trace)_\w+|debug_trace(Call|Transaction)|personal_ecRecover)$/;

/** These use or name accounts that the node itself holds. Some nodes read a method's name in any letter case. */
const WITH_ACCOUNTS =
  /^eth_(send(?!Raw)|resend|sign|submit|decrypt|getEncryption|accounts|requestAccounts|coinbase)/i;

/**
 * Whether a request that the wallet does not answer itself may go on to the node. The node may be the user's own,
 * with open accounts and methods that manage it, so strangers get only what any public node offers. That includes
 * handing in a transaction that is signed already.
 */
export const isNodeMethod = (method: string): boolean => PUBLIC.test(method) && !WITH_ACCOUNTS.test(method);
