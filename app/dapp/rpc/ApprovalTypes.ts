import type { PageMeta } from './Requester';

export const ApprovalTypes = {
  CONNECT_ACCOUNTS: 'CONNECT_ACCOUNTS',
  SIGN_MESSAGE: 'SIGN_MESSAGE',
  ADD_ETHEREUM_CHAIN: 'ADD_ETHEREUM_CHAIN',
  SWITCH_ETHEREUM_CHAIN: 'SWITCH_ETHEREUM_CHAIN',
} as const;

export interface NetworkToAdd {
  /** Hexadecimal. */
  chainId: string;
  chainName: string;
  rpcUrl: string;
  ticker: string;
  blockExplorerUrl: string | null;
  /** The warning from the check against the public chain registry, if any. */
  alert: 'INVALID_CHAIN' | 'UNRECOGNIZED_CHAIN' | null;
}

export interface NetworkToSwitchTo {
  /** "new" right after the network was added. */
  type: 'switch' | 'new';
  chainId: string;
  chainName: string;
  ticker?: string;
  /** Of a custom network. */
  rpcUrl?: string;
  /** Of a built-in network. */
  chainColor?: string;
}

/** What each kind carries in the approval controller, beside `pageMeta`. */
export interface RequestData {
  CONNECT_ACCOUNTS: { hostname: string };
  ADD_ETHEREUM_CHAIN: NetworkToAdd;
  SWITCH_ETHEREUM_CHAIN: NetworkToSwitchTo;
}

/** What waits in the approval controller. */
export interface DappApprovalRequest {
  id: string;
  origin: string;
  type: keyof RequestData;
  /** The kind's own data, and the page as it was when it asked. */
  requestData: { pageMeta: PageMeta };
}
