import { EventHub } from 'kit/controllers/EventHub';

/** A peer asks for a session. Carries the peer. */
export const SESSION_REQUEST = 'walletconnectSessionRequest';
/** The two answers carry the peer's id. A session says "rejected" itself when it ends before the user has answered. */
export const SESSION_APPROVED = 'walletconnectSessionRequest::approved';
export const SESSION_REJECTED = 'walletconnectSessionRequest::rejected';
/** A request of a peer is on the screen. Carries the peer's host name. */
export const REQUEST_SHOWN = 'walletconnectRequestShown';
/** A session was approved, or has ended. */
export const SESSIONS_CHANGED = 'walletconnectSessionsChanged';
export const END_ALL_SESSIONS = 'walletconnectEndAllSessions';

/**
 * The event hub between sessions and `ApprovalHost`. It has its own file so that the host does not load the protocol
 * code.
 */
export const sessionHub = new EventHub();
