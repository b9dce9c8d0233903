import { HDKey } from '@scure/bip32';
import type { Hex } from 'viem';
import { keccak256, stringToHex } from 'viem/utils';
import type { Question } from '../qrSigner/askDevice';
import type { Keyring } from './Keyring';
import { KeyringTypes } from './KeyringTypes';
import { hashPersonalMessage, messageToHex } from './personalMessage';
import { addressOfPublicKey } from './privateKeys';
import { QRExchange } from './QRExchange';
import { type HashSignature, joinSignature } from './signHash';
import { prepareTransaction, type SignableTransaction } from './signTransaction';
import { hashTypedData, type TypedDataVersion } from './typedData';

const PAGE_SIZE = 5;

interface DeviceKey {
  path: string;
  address: string;
}

/** A paired device: either an extended public key from which its addresses are derived, or a list of keys. */
export type QRDevice = {
  /** Fingerprint of the device's master key, 8 hexadecimal digits. */
  xfp: string;
} & (
  | {
      xpub: string;
      /** The derivation path of the key, such as `m/44'/60'/0'`. */
      path: string;
      /** The relative path from that key to an account, with `*` for the account index. */
      children?: string;
    }
  | { keys: DeviceKey[] }
);

export interface QRAccount {
  index: number;
  address: string;
}

interface QRKeyringData {
  device?: QRDevice;
  accounts: QRAccount[];
}

/** The accounts of a hardware wallet that speaks through QR codes. Its keys never come here. */
export class VexelKeyring implements Keyring {
  static readonly type = KeyringTypes.qr;
  readonly type = KeyringTypes.qr;
  #data: QRKeyringData = { accounts: [] };
  #page = 0;

  constructor(private readonly exchange = new QRExchange()) {}

  get device(): QRDevice | undefined {
    return this.#data.device;
  }

  async serialize(): Promise<QRKeyringData> {
    return this.#data;
  }

  async deserialize(data: Partial<QRKeyringData> = {}): Promise<void> {
    this.#data = { device: data.device, accounts: data.accounts ?? [] };
  }

  getAccounts(): string[] {
    return this.#data.accounts.map(account => account.address);
  }

  /** Takes over a device's key. Accounts of another device are dropped: it could not sign for them. */
  pair(device: QRDevice): void {
    const isSame = JSON.stringify(this.#data.device) === JSON.stringify(device);
    this.#data = { device, accounts: isSame ? this.#data.accounts : [] };
  }

  /** The device's accounts on its first page (0), the next one (1) or the one before (-1). */
  turnPage(step: number): QRAccount[] {
    const device = this.#paired();
    const count = 'keys' in device ? device.keys.length : Infinity;
    const lastPage = Math.ceil(count / PAGE_SIZE) - 1;
    this.#page = step ? Math.max(0, Math.min(this.#page + step, lastPage)) : 0;
    const first = this.#page * PAGE_SIZE;
    return Array.from({ length: Math.min(PAGE_SIZE, count - first) }, (_, row) => ({
      index: first + row,
      address: this.#keyAt(first + row).address,
    }));
  }

  addAccount(index: number): string {
    const { address } = this.#keyAt(index);
    if (!this.getAccounts().includes(address))
      this.#data = { ...this.#data, accounts: [...this.#data.accounts, { index, address }] };
    return address;
  }

  removeAccount(address: string): void {
    const accounts = this.#data.accounts.filter(one => one.address.toLowerCase() !== address.toLowerCase());
    this.#data = { ...this.#data, accounts };
  }

  forgetDevice(): void {
    this.#data = { accounts: [] };
  }

  async exportAccount(): Promise<string> {
    throw new Error('The keys of a hardware wallet cannot be exported');
  }

  async signTransaction(address: string, transaction: SignableTransaction): Promise<Hex> {
    const { unsigned, isLegacy, withSignature } = prepareTransaction(transaction);
    const kind = isLegacy ? 'legacyTransaction' : 'typedTransaction';
    const chainId = Number(transaction.chainId);
    return withSignature(
      await this.#ask(address, { kind, data: unsigned, hash: keccak256(unsigned), chainId }),
    );
  }

  /**
   * Devices do not sign a raw hash, since it could be a transaction's. The 32 bytes are signed as a personal message.
   */
  signMessage(address: string, hash: string): Promise<Hex> {
    return this.signPersonalMessage(address, hash);
  }

  async signPersonalMessage(address: string, message: string): Promise<Hex> {
    const hash = hashPersonalMessage(message);
    return joinSignature(await this.#ask(address, { kind: 'message', data: messageToHex(message), hash }));
  }

  async signTypedData(address: string, typed: unknown, version: TypedDataVersion): Promise<Hex> {
    const hash = hashTypedData(typed, version);
    const data = stringToHex(typeof typed === 'string' ? typed : JSON.stringify(typed));
    return joinSignature(await this.#ask(address, { kind: 'typedData', data, hash }));
  }

  async #ask(address: string, question: Question): Promise<HashSignature> {
    const account = this.#data.accounts.find(one => one.address.toLowerCase() === address.toLowerCase());
    if (!account) throw new Error(`The hardware wallet does not hold ${address}`);
    const signer = { ...this.#keyAt(account.index), xfp: this.#paired().xfp };
    const { askDevice } = await import('../qrSigner/askDevice');
    return askDevice(this.exchange, signer, question);
  }

  #paired(): QRDevice {
    if (!this.#data.device) throw new Error('No QR hardware wallet is paired');
    return this.#data.device;
  }

  #keyAt(index: number): DeviceKey {
    const device = this.#paired();
    if ('keys' in device) {
      if (!device.keys[index]) throw new Error(`The hardware wallet has shown no account ${index}`);
      return device.keys[index];
    }
    const steps = (device.children ?? '0/*').replace('*', String(index));
    const key = HDKey.fromExtendedKey(device.xpub).derive(`m/${steps}`);
    return { path: `${device.path}/${steps}`, address: addressOfPublicKey(key.publicKey!) };
  }
}
