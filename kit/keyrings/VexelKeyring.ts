import { HDKey } from '@scure/bip32';
import type { Hex } from 'viem';
import type { Keyring } from './Keyring';
import { KeyringTypes } from './KeyringTypes';
import { ObservableStore } from './ObservableStore';
import { addressOfPublicKey } from './privateKeys';

/** What screens see of the exchange with the device. */
export interface QRKeyringState {
  /** `reading` while the code that pairs the device is awaited. */
  sync: { reading: boolean };
  /** `request` while the device is to sign something. */
  sign: { request?: { requestId: string; payload: { cbor: string; type: string } } };
}

export const idleQRState = (): QRKeyringState => ({ sync: { reading: false }, sign: {} });

/** The public key of a paired device, from which its addresses follow. */
export interface QRDevice {
  /** Fingerprint of the device's master key, 8 hexadecimal digits. */
  xfp: string;
  xpub: string;
  /** Where the key stands: `m/44'/60'/0'`. */
  path: string;
  name?: string;
}

export interface QRKeyringData {
  device?: QRDevice;
  accounts: { index: number; address: string }[];
}

/** The accounts of a hardware wallet that speaks through QR codes. Its keys never come here. */
export class VexelKeyring implements Keyring {
  static readonly type = KeyringTypes.qr;
  readonly type = KeyringTypes.qr;
  #data: QRKeyringData = { accounts: [] };

  constructor(readonly state = new ObservableStore<QRKeyringState>(idleQRState())) {}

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
    HDKey.fromExtendedKey(device.xpub);
    const isSame = this.#data.device?.xpub === device.xpub;
    this.#data = { device, accounts: isSame ? this.#data.accounts : [] };
  }

  addressAt(index: number): string {
    if (!this.#data.device) throw new Error('No QR hardware wallet is paired');
    const key = HDKey.fromExtendedKey(this.#data.device.xpub).deriveChild(0).deriveChild(index);
    return addressOfPublicKey(key.publicKey!);
  }

  addAccount(index: number): string {
    const address = this.addressAt(index);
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

  signTransaction = cannotSign;
  signMessage = cannotSign;
  signPersonalMessage = cannotSign;
  signTypedData = cannotSign;
}

async function cannotSign(): Promise<Hex> {
  throw new Error('This version cannot sign with a QR hardware wallet');
}
