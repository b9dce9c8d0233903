import { AppLogger } from 'app/engine/AppLogger';
import { randomBytes } from 'platform/crypto';
import { toHex } from 'platform/hex';
import { RelayClient } from './RelayClient';

export const SYNC_TIMEOUT = 'Sync::timeout';
const TIMEOUT = 30_000;

interface Message {
  event?: string;
  data?: string;
  currentPkg?: number;
  totalPkg?: number;
}

/** A UUID of version 4. These become keys, so they come from the phone's own randomness. */
function randomUuid(): string {
  const bytes = randomBytes(16);
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  return toHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

/** The sync session with the desktop extension, from the pairing code to the last chunk of its wallet. */
export class PairingChannel {
  #client: RelayClient;
  #received = '';
  #lastPiece = -1;
  /** Set while `startSync` waits: called with true for a piece that is not the last, with false at any end. */
  #heard?: (more: boolean) => void;

  constructor(
    private channelName: string,
    cipherKey: string,
  ) {
    this.#client = new RelayClient(cipherKey);
  }

  generateCipherKeyAndChannelName(address: string): { cipherKey: string; channelName: string } {
    return { cipherKey: `${address.slice(-4)}-${randomUuid()}`, channelName: `vxm-${randomUuid()}` };
  }

  /** Moves to a new channel and key, since anyone may have seen the QR code with the first ones. */
  async establishConnection(address: string): Promise<void> {
    const { cipherKey, channelName } = this.generateCipherKeyAndChannelName(address);
    const first = this.#client;
    await this.#publish(
      { event: 'connection-info', channel: channelName, cipher: cipherKey },
      'establishConnection',
    );
    first.close();
    this.#client = new RelayClient(cipherKey);
    this.channelName = channelName;
  }

  addMessageListener(onError: () => void, onData: (payload: unknown) => void): void {
    const fail = (reason: string) => {
      void AppLogger.error(new Error(reason));
      this.disconnectWebsockets();
      onError();
    };
    const finish = () => {
      let payload: unknown;
      try {
        payload = JSON.parse(this.#received);
      } catch {
        // The parser's own error quotes the text, which holds the phrase.
        return fail('Sync::parsing');
      }
      this.#client.listener = undefined;
      this.#heard?.(false);
      onData(payload);
    };
    const onMessage = (channel: string, body: unknown) => {
      if (channel !== this.channelName || !body)
        return void AppLogger.error(new Error('Unrecognized message'), {
          thisChannelName: this.channelName,
          channel,
        });
      const { event, data = '', currentPkg = -1, totalPkg } = body as Message;
      if (event === 'error-sync') return fail('Sync::error-sync');
      if (event !== 'syncing-data' || currentPkg <= this.#lastPiece) return;
      this.#lastPiece = currentPkg;
      this.#received += data;
      if (currentPkg === totalPkg) finish();
      else this.#heard?.(true);
    };
    this.#client.listener = { onMessage, onLost: () => fail('Sync::connection-lost') };
  }

  subscribe(): void {
    this.#client.subscribe(this.channelName);
  }

  /** Requests the wallet. Resolves when the session ends, and rejects if the extension is silent for too long. */
  startSync(): Promise<void> {
    void this.#publish({ event: 'start-sync' }, 'startSync');
    return new Promise((resolve, reject) => {
      let timer: ReturnType<typeof setTimeout>;
      this.#heard = more => {
        clearTimeout(timer);
        if (more) timer = setTimeout(() => reject(new Error(SYNC_TIMEOUT)), TIMEOUT);
        else resolve();
      };
      this.#heard(true);
    });
  }

  endSync(done: () => void): void {
    void this.#publish({ event: 'end-sync', data: { status: 'success' } }, 'endSync').then(() =>
      this.disconnectWebsockets(),
    );
    done();
  }

  disconnectWebsockets(): void {
    this.#client.close();
    this.#received = '';
    this.#heard?.(false);
  }

  #publish(body: object, step: string): Promise<void> {
    return this.#client
      .publish(this.channelName, body)
      .catch(error => AppLogger.error(error, `Sync::error-${step}`));
  }
}
