import { AppLogger } from 'app/engine/AppLogger';
import type { Peer } from 'kit/walletConnect/WalletConnectClient';
import { parseRequester, WALLET_CONNECT_ORIGIN } from '../../parseRequester';
import { REQUEST_SHOWN, SESSION_REJECTED, SESSION_REQUEST, sessionHub } from '../../walletConnect/sessionHub';
import { wakeSessions } from '../../walletConnect/wakeSessions';
import type { ApprovalQueue } from './ApprovalQueue';
import { listen } from './listen';

/** Queues WalletConnect session requests, and resumes the stored sessions. Returns a function that unsubscribes. */
export function followSessionRequests(queue: ApprovalQueue): () => void {
  // A peer chooses its id itself, and must not be able to name another request with it.
  const idOf = (peerId: string) => WALLET_CONNECT_ORIGIN + peerId;
  const take = (peer: Peer) => {
    const refuse = () => void sessionHub.emit(SESSION_REJECTED, peer.peerId);
    // Requests are answered by id, so one approval would apply to both peers with the same id.
    if (queue.requests.some(({ id }) => id === idOf(peer.peerId))) return refuse();
    const { url, name, icons } = peer.peerMeta;
    queue.add({
      id: idOf(peer.peerId),
      kind: 'WALLET_CONNECT_SESSION',
      origin: WALLET_CONNECT_ORIGIN + url,
      page: { url, title: name, icon: icons?.[0] },
      data: peer,
      refuse,
    });
  };
  const drop = (peerId: string) => queue.remove(idOf(peerId));
  const tellShown = () => {
    const { kind, host } = parseRequester(queue.requests.at(0)?.origin);
    if (kind === 'peer') sessionHub.emit(REQUEST_SHOWN, host);
  };
  const stops = [
    queue.state.subscribe(tellShown),
    listen(sessionHub, SESSION_REQUEST, take),
    listen(sessionHub, SESSION_REJECTED, drop),
  ];
  wakeSessions().catch(AppLogger.error);
  return () => stops.forEach(stop => stop());
}
