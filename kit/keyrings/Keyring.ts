import type { Hex } from 'viem';
import type { QRExchange } from './QRExchange';
import type { SignableTransaction } from './signTransaction';
import type { TypedDataVersion } from './typedData';

export interface SerializedKeyring {
  type: string;
  data: unknown;
}

/**
 * Holds accounts of one kind and signs for them. It accepts addresses in any letter case and returns them checksummed.
 */
export interface Keyring {
  readonly type: string;
  getAccounts(): string[];
  /** What the vault keeps of it. */
  serialize(): Promise<unknown>;
  /** Replaces all that it holds. */
  deserialize(data: unknown): Promise<void>;
  /** The private key as 64 hexadecimal digits. */
  exportAccount(address: string): Promise<string>;
  removeAccount(address: string): void;

  /** Gives the signed transaction, ready to be sent. */
  signTransaction(address: string, transaction: SignableTransaction): Promise<Hex>;
  /** Signs a hash of 32 bytes as it stands. */
  signMessage(address: string, hash: string): Promise<Hex>;
  /** Signs a message with the EIP-191 prefix, which keeps it from being a valid transaction. */
  signPersonalMessage(address: string, message: string): Promise<Hex>;
  signTypedData(address: string, data: unknown, version: TypedDataVersion): Promise<Hex>;
}

export interface KeyringClass {
  readonly type: string;
  new (exchange: QRExchange): Keyring;
}
