import { later } from '../controllers/later';
import type { Budget } from '../rpc/Budget';
import { json, oneOf, record, required, text } from '../shape/shapes';

const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 15_000;
/** How long queued messages may still wait for a connection after `close`. */
const FAREWELL_TIME = 60_000;
const LONGEST_TEXT = 4_000_000;

const publication = json(
  record({ type: required(oneOf('pub')), topic: required(text()), payload: required(text(LONGEST_TEXT)) }),
  LONGEST_TEXT,
);

interface RelaySocketListener {
  onMessage(topic: string, payload: string): void;
  /** If set, a failed or lost connection ends the socket and calls this. Otherwise the socket reconnects. */
  onLost?(): void;
}

/**
 * The connection to a relay, which hands what is published under a topic to those who subscribe to it.
 *
 * @example
 * const socket = new RelaySocket('https://relay.example', { onMessage: (topic, payload) => {} });
 * socket.subscribe('mine');
 * socket.publish('theirs', 'sealed text');
 */
export class RelaySocket {
  readonly #topics = new Set<string>();
  /** Messages that wait for a connection. */
  readonly #outbox: string[] = [];
  /** The newest one, which may still be opening. */
  #socket?: WebSocket;
  #isOpen = false;
  #isClosing = false;
  #hasEnded = false;
  #pause = FIRST_PAUSE;
  #cancelRetry?: () => void;

  constructor(
    private readonly url: string,
    private readonly listener: RelaySocketListener,
    /** Beyond it the connection is dropped, and taken up again after a pause. */
    private readonly budget?: Budget,
  ) {
    this.reconnect();
  }

  subscribe(topic: string): void {
    this.#topics.add(topic);
    if (this.#isOpen) this.#socket?.send(frame(topic, 'sub'));
  }

  publish(topic: string, payload: string): void {
    if (this.#isClosing) return;
    if (this.#isOpen) this.#socket?.send(frame(topic, 'pub', payload));
    else this.#outbox.push(frame(topic, 'pub', payload));
  }

  /** Takes a new connection. One that died while the app was in the background can still look open. */
  reconnect(): void {
    if (this.#hasEnded) return;
    this.#cancelRetry?.();
    this.#isOpen = false;
    this.#socket?.close();
    this.#socket = undefined;
    try {
      this.#watch(new WebSocket(this.url.replace(/^http/i, 'ws')));
    } catch {
      this.#cancelRetry = later(() => this.#lost(), 0);
    }
  }

  /** Stops receiving. Messages that were already published are still sent. */
  close(): void {
    this.#isClosing = true;
    this.#topics.clear();
    if (this.#outbox.length) later(() => this.#end(), FAREWELL_TIME);
    else this.#end();
  }

  #watch(socket: WebSocket): void {
    this.#socket = socket;
    socket.onopen = () => {
      if (socket !== this.#socket) return;
      this.#isOpen = true;
      for (const topic of this.#topics) socket.send(frame(topic, 'sub'));
      for (const waiting of this.#outbox.splice(0)) socket.send(waiting);
      if (this.#isClosing) this.#end();
      // The backoff is reset only once the connection has lasted, so a relay that drops it at once is not hammered.
      else this.#cancelRetry = later(() => (this.#pause = FIRST_PAUSE), LONGEST_PAUSE);
    };
    // The relay delivers a message only once, so it also counts when it arrives on a connection that was replaced.
    socket.onmessage = ({ data }) => {
      if (this.budget && !this.budget.allows(String(data))) return socket.close();
      const message = publication(data);
      if (message && !this.#isClosing) this.listener.onMessage(message.topic, message.payload);
    };
    // Every error is followed by a close.
    socket.onerror = () => {};
    socket.onclose = () => socket === this.#socket && this.#lost();
  }

  #lost(): void {
    this.#isOpen = false;
    this.#cancelRetry?.();
    if (this.listener.onLost) {
      this.#end();
      return this.listener.onLost();
    }
    this.#cancelRetry = later(() => this.reconnect(), this.#pause);
    this.#pause = Math.min(this.#pause * 2, LONGEST_PAUSE);
  }

  #end(): void {
    const socket = this.#socket;
    this.#socket = undefined;
    this.#isOpen = false;
    this.#isClosing = this.#hasEnded = true;
    this.#cancelRetry?.();
    socket?.close();
  }
}

const frame = (topic: string, type: 'pub' | 'sub', payload = '') =>
  JSON.stringify({ topic, type, payload, silent: true });
