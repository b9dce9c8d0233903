import type { MessageParams } from 'kit/controllers/AbstractMessageManager';
import type { SuggestedAsset } from 'kit/controllers/TokensController';
import type { TypedMessageParams } from 'kit/controllers/TypedMessageManager';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import type { Peer } from 'kit/walletConnect/WalletConnectClient';
import type { RequestData } from '../../rpc/ApprovalTypes';

/** What was known of a page at the moment when it asked. */
export type PageMeta = NonNullable<MessageParams['meta']>;

export type SignType = 'eth' | 'personal' | 'typed';

/** The kinds of request, each with what its sheet shows. */
export interface ApprovalData extends RequestData {
  WALLET_CONNECT_SESSION: Peer;
  SIGN_MESSAGE: { signType: SignType; messageParams: TypedMessageParams };
  WATCH_ASSET: SuggestedAsset;
  TRANSACTION: TransactionRecord;
  TOKEN_APPROVE: TransactionRecord;
}

export type ApprovalKind = keyof ApprovalData;

/** One question to the user. */
export interface ApprovalRequest<Kind extends ApprovalKind = ApprovalKind> {
  /** The id under which its controller knows it. */
  id: string;
  kind: Kind;
  /** The requester's origin, set by the wallet. See `parseRequester`. */
  origin: string;
  page?: PageMeta;
  data: ApprovalData[Kind];
  /** Sends the rejection to the requester. The queue calls it at most once, and only while the request is open. */
  refuse(): void;
}

export const isTransaction = (
  request: ApprovalRequest,
): request is ApprovalRequest<'TRANSACTION' | 'TOKEN_APPROVE'> =>
  request.kind === 'TRANSACTION' || request.kind === 'TOKEN_APPROVE';

export interface ApprovalSheetProps<Kind extends ApprovalKind = ApprovalKind> {
  request: ApprovalRequest<Kind>;
  /**
   * Runs `answer`, which tells the request's controller yes, and then closes the sheet. It does nothing while the
   * wallet is locked, for a request that has ended, or while an earlier answer runs. When `answer` fails, this fails
   * too and the sheet stays.
   */
  confirm: (answer: () => unknown) => Promise<void>;
  /** Answers 4001 and closes the sheet, as the backdrop, a swipe and the back button do. */
  reject: () => void;
  /** An answer is under way; the sheet cannot be left meanwhile. */
  isBusy: boolean;
}
