import { createId } from '../controllers/createId';
import { RelaySocket } from '../relay/RelaySocket';
import { Budget } from '../rpc/Budget';
import type { ErrorRecord } from '../rpc/engine/JsonRpcEngine';
import { isRecord } from '../rpc/engine/Middleware';
import { openEnvelope, sealEnvelope } from './envelope';
import type { Pairing } from './parsePairingUri';
import {
  MOST_PAYMENTS,
  peerMeta,
  requestId,
  topic,
  type PeerMeta,
  type SessionRecord,
} from './SessionRecord';

export type RequestId = string | number;

export interface Peer {
  peerId: string;
  peerMeta: PeerMeta;
}

export interface PeerCall {
  id: RequestId;
  method: string;
  params: unknown;
}

/** What a peer knows of the wallet. */
export interface SessionState {
  chainId: number;
  accounts: string[];
}

interface ClientListener {
  /** Comes at most once, and is answered with `approveSession` or `killSession`. */
  onSessionRequest(peer: Peer): void;
  /** What must be kept of the session has changed without the listener's doing. */
  onChange(): void;
  /** Comes only in an approved session. */
  onCallRequest(call: PeerCall): void;
  /** The session is over, whoever has ended or refused it. Comes once. */
  onDisconnect(): void;
}

const REMEMBERED_ENVELOPES = 1000;
/** In characters. It is deciphered in one go, for which the app stands still. */
const LONGEST_PAYLOAD = 1_000_000;

let lastId = 0;
const nextId = () => (lastId = Math.max(lastId + 1, Date.now() * 1000));

/** The wallet's side of one WalletConnect v1 session: a new one from a peer's link, or a stored one. */
export class WalletConnectClient {
  readonly #socket: RelaySocket;
  readonly #seen = new Set<string>();
  #record: Pairing & Pick<SessionRecord, 'clientId'> & Partial<SessionRecord>;
  #phase: 'waiting' | 'asked' | 'connected' | 'ended';

  constructor(
    start: Pairing | SessionRecord,
    private readonly clientMeta: PeerMeta,
    private readonly listener: ClientListener,
  ) {
    this.#record = { clientId: createId(), ...start };
    this.#phase = 'peerId' in start ? 'connected' : 'waiting';
    const onMessage = (_: string, payload: string) => this.#receive(payload);
    this.#socket = new RelaySocket(start.bridge, { onMessage }, new Budget());
    this.#socket.subscribe(this.#record.clientId);
    if (this.#phase === 'waiting') this.#socket.subscribe(start.handshakeTopic);
  }

  /** What must be kept to take the session up again; nothing unless it is approved and alive. It holds the key. */
  get session(): SessionRecord | undefined {
    return this.#phase === 'connected' ? (this.#record as SessionRecord) : undefined;
  }

  isPairedBy({ handshakeTopic, key }: Pairing): boolean {
    return this.#record.handshakeTopic === handshakeTopic && this.#record.key === key;
  }

  approveSession(state: SessionState): void {
    if (this.#phase !== 'asked') return;
    this.#phase = 'connected';
    this.#record = { ...this.#record, ...state };
    const { handshakeId: id, clientId } = this.#record;
    this.#send({ id, result: { approved: true, ...state, peerId: clientId, peerMeta: this.clientMeta } });
  }

  updateSession(state: SessionState): void {
    if (this.#phase !== 'connected') return;
    this.#record = { ...this.#record, ...state };
    this.#sendUpdate({ approved: true, ...state });
  }

  answer(response: { id: RequestId } & ({ result: unknown } | { error: ErrorRecord })): void {
    if (this.#phase === 'connected') this.#send(response);
  }

  /** Ends an approved session, and refuses one that is only asked for. */
  killSession(): void {
    if (this.#phase === 'connected') this.#sendUpdate({ approved: false, chainId: null, accounts: null });
    if (this.#phase === 'asked')
      this.#send({ id: this.#record.handshakeId, error: { code: -32000, message: 'Session Rejected' } });
    this.#end();
  }

  reconnect(): void {
    this.#socket.reconnect();
  }

  #receive(payload: string): void {
    if (payload.length > LONGEST_PAYLOAD) return;
    const opened = openEnvelope(this.#record.key, payload);
    if (!opened || !isRecord(opened.message) || this.#isRepeated(opened.hmac)) return;
    const { method, params } = opened.message;
    const id = requestId(opened.message.id);
    if (id === undefined || typeof method !== 'string') return;
    const first = Array.isArray(params) && isRecord(params[0]) ? params[0] : {};
    if (method === 'wc_sessionRequest') this.#takeSessionRequest(id, first);
    else if (method === 'wc_sessionUpdate') {
      if (first.approved === false) this.#end();
    } else if (this.#phase === 'connected') {
      if (method === 'eth_sendTransaction') this.#keepPayment(opened.hmac);
      this.listener.onCallRequest({ id, method, params });
    }
  }

  /** With the session, since the relay could else ask for what was paid once more after a restart. */
  #keepPayment(hmac: string): void {
    const payments = [...(this.#record.payments ?? []), hmac].slice(-MOST_PAYMENTS);
    this.#record = { ...this.#record, payments };
    this.listener.onChange();
  }

  /** Guards against replays: the relay cannot forge an envelope, but it can deliver one twice. */
  #isRepeated(hmac: string): boolean {
    if (this.#seen.has(hmac) || this.#record.payments?.includes(hmac)) return true;
    this.#seen.add(hmac);
    if (this.#seen.size > REMEMBERED_ENVELOPES) this.#seen.delete(this.#seen.values().next().value!);
    return false;
  }

  #takeSessionRequest(handshakeId: RequestId, request: Record<string, unknown>): void {
    const peerId = topic(request.peerId);
    if (this.#phase !== 'waiting' || !peerId) return;
    const meta = peerMeta(request.peerMeta);
    this.#phase = 'asked';
    this.#record = { ...this.#record, handshakeId, peerId, peerMeta: meta };
    // Without an address the user could not be told who asks.
    if (meta) this.listener.onSessionRequest({ peerId, peerMeta: meta });
    else this.killSession();
  }

  #sendUpdate(update: object): void {
    this.#send({ id: nextId(), method: 'wc_sessionUpdate', params: [update] });
  }

  #send(message: object): void {
    const { peerId, key } = this.#record;
    this.#socket.publish(peerId!, sealEnvelope(key, { jsonrpc: '2.0', ...message }));
  }

  #end(): void {
    if (this.#phase === 'ended') return;
    this.#phase = 'ended';
    this.#socket.close();
    this.listener.onDisconnect();
  }
}
