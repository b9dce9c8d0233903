import { sha256 } from '@noble/hashes/sha2';
import { Buffer } from 'buffer';
import { settings } from 'app/buildSettings';
import { RelaySocket } from 'kit/relay/RelaySocket';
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
  readonly #socket = new RelaySocket(settings.relayUrl, {
    onMessage: (channel, payload) => this.#inTurn(() => this.#read(channel, payload)),
    onLost: () => this.#inTurn(() => this.listener?.onLost()),
  });
  /** Decryption is asynchronous, so messages are chained to keep their order. */
  #reading = Promise.resolve();

  constructor(cipherKey: string) {
    this.#key = sha256(Buffer.from(cipherKey));
  }

  async publish(channel: string, body: object): Promise<void> {
    const nonce = randomBytes(NONCE);
    const sealed = await aesEncrypt('GCM', this.#key, nonce, Buffer.from(JSON.stringify(body)));
    this.#socket.publish(channel, Buffer.from([...nonce, ...sealed]).toString('base64'));
  }

  subscribe(channel: string): void {
    this.#socket.subscribe(channel);
  }

  close(): void {
    this.listener = undefined;
    this.#socket.close();
  }

  #inTurn(step: () => void | Promise<void>): void {
    this.#reading = this.#reading.then(step).catch(() => undefined);
  }

  async #read(channel: string, payload: string): Promise<void> {
    const bytes = Buffer.from(payload, 'base64');
    const body = await aesDecrypt('GCM', this.#key, bytes.subarray(0, NONCE), bytes.subarray(NONCE))
      .then(plain => JSON.parse(Buffer.from(plain).toString()))
      .catch(() => undefined);
    this.listener?.onMessage(channel, body);
  }
}
