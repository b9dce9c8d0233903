import { sha256 } from '@noble/hashes/sha2';
import { Buffer } from 'buffer';
import { settings } from 'app/buildSettings';
import { aesDecrypt, aesEncrypt, randomBytes } from 'platform/crypto';

const NONCE = 12;

export interface RelayListener {
  /** The body is missing when the cipher key does not open it. */
  onMessage(channel: string, body?: unknown): void;
  /** The connection broke, or never came about. */
  onLost(): void;
}

/** Channels of the relay, whose messages only those can read who have the cipher key. */
export class RelayClient {
  listener?: RelayListener;
  readonly #key: Uint8Array;
  readonly #socket = new WebSocket(settings.relayUrl.replace(/^http/, 'ws'));
  readonly #opened: Promise<void>;
  /** Deciphering takes its time, and must not change the order of the messages. */
  #reading = Promise.resolve();

  constructor(cipherKey: string) {
    this.#key = sha256(Buffer.from(cipherKey));
    this.#opened = new Promise((resolve, reject) => {
      this.#socket.onopen = () => resolve();
      this.#socket.onclose = () => {
        reject(new Error('The relay cannot be reached'));
        this.#inTurn(() => this.listener?.onLost());
      };
    });
    this.#opened.catch(() => undefined);
    this.#socket.onmessage = ({ data }) => this.#inTurn(() => this.#read(String(data)));
  }

  async publish(channel: string, body: object): Promise<void> {
    const nonce = randomBytes(NONCE);
    const sealed = await aesEncrypt('GCM', this.#key, nonce, Buffer.from(JSON.stringify(body)));
    await this.#send(channel, 'pub', Buffer.from([...nonce, ...sealed]).toString('base64'));
  }

  subscribe(channel: string): Promise<void> {
    return this.#send(channel, 'sub', '');
  }

  close(): void {
    this.listener = undefined;
    this.#socket.close();
  }

  async #send(topic: string, type: 'pub' | 'sub', payload: string): Promise<void> {
    await this.#opened;
    this.#socket.send(JSON.stringify({ topic, type, payload, silent: true }));
  }

  #inTurn(step: () => void | Promise<void>): void {
    this.#reading = this.#reading.then(step).catch(() => undefined);
  }

  async #read(text: string): Promise<void> {
    const { topic, type, payload } = JSON.parse(text);
    if (type !== 'pub') return;
    const bytes = Buffer.from(String(payload), 'base64');
    const body = await aesDecrypt('GCM', this.#key, bytes.subarray(0, NONCE), bytes.subarray(NONCE))
      .then(plain => JSON.parse(Buffer.from(plain).toString()))
      .catch(() => undefined);
    this.listener?.onMessage(topic, body);
  }
}
