import { RpcError, USER_REJECTED } from '../rpc/errors';
import { ObservableStore } from './ObservableStore';
import type { HashSignature } from './signHash';

/** The prefix of the error message when the user cancels a hardware wallet's sign request. */
export const KEYSTONE_TX_CANCELED = 'KeystoneError#Tx_canceled';

export interface QRSignRequest {
  requestId: string;
  /** The account that is to sign. */
  from: string;
  /** Of a transaction, in decimal digits. A message belongs to no network. */
  chainId?: string;
  /** What the device must scan; `cbor` in hexadecimal. */
  payload: { cbor: string; type: string };
}

/** What screens see of the exchange with the device. */
export interface QRKeyringState {
  /** `reading` while the code that pairs the device is awaited. */
  sync: { reading: boolean };
  /** `request` while the device is to sign something. */
  sign: { request?: QRSignRequest };
}

export const idleQRState = (): QRKeyringState => ({ sync: { reading: false }, sign: {} });

/** The user declined to sign on the hardware wallet. */
export class SigningCancelledError extends RpcError {
  constructor() {
    super(`${KEYSTONE_TX_CANCELED}. The user declined to sign on the hardware wallet.`, USER_REJECTED);
  }
}

export class ForeignRequestError extends Error {
  constructor() {
    super('received signature request id is not matched with origin request');
  }
}

interface Waiting {
  request: QRSignRequest;
  /** Fails for anything but the signature that was asked for. */
  read(cbor: string): HashSignature;
  resolve(signature: HashSignature): void;
  reject(error: Error): void;
}

/**
 * The pairing and sign requests that wait for a QR code from the hardware wallet. They hold no secret, so they can stay
 * open while the wallet is locked.
 */
export class QRExchange extends ObservableStore<QRKeyringState> {
  #requests: Waiting[] = [];
  #pairings: (() => void)[] = [];

  constructor() {
    super(idleQRState());
  }

  /** Asks for the code that pairs a device, and waits until `endPairing`. */
  awaitPairing(): Promise<void> {
    return new Promise(resolve => {
      this.#pairings.push(resolve);
      this.updateState({ sync: { reading: true } });
    });
  }

  endPairing(): void {
    for (const resolve of this.#pairings.splice(0)) resolve();
    if (this.getState().sync.reading) this.updateState({ sync: { reading: false } });
  }

  /** Requests are shown one at a time, oldest first. */
  ask(request: QRSignRequest, read: Waiting['read']): Promise<HashSignature> {
    return new Promise((resolve, reject) => {
      if (this.#requests.push({ request, read, resolve, reject }) === 1) this.#show();
    });
  }

  /** Fails for a wrong signature; the request then stays open. */
  answer(requestId: string, cbor: string): void {
    const shown = this.#requests.at(0);
    if (shown?.request.requestId !== requestId) throw new ForeignRequestError();
    shown.resolve(shown.read(cbor));
    this.#requests.shift();
    this.#show();
  }

  /** Ends the oldest requests as declined by the user. */
  cancel(count = Infinity): void {
    for (const { reject } of this.#requests.splice(0, count)) reject(new SigningCancelledError());
    this.#show();
  }

  #show(): void {
    this.updateState({ sign: { request: this.#requests.at(0)?.request } });
  }
}
