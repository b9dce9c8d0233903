import type { Hex } from 'viem';
import type { QRExchange } from './QRExchange';
import type { SignableTransaction } from './signTransaction';
import type { TypedDataVersion } from './typedData';

export interface SerializedKeyring {
  type: string;
  data: unknown;
}

/** Holds accounts of one origin and signs for them. Addresses go in in any letter case and come out checksummed. */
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
  /** Signs a message that begins with the words that tell it from a transaction. */
  signPersonalMessage(address: string, message: string): Promise<Hex>;
  signTypedData(address: string, data: unknown, version: TypedDataVersion): Promise<Hex>;
}

export interface KeyringClass {
  readonly type: string;
  new (exchange: QRExchange): Keyring;
}
