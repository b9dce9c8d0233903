import type { Hex } from 'viem';
import { isHex } from 'viem/utils';
import type { Keyring } from './Keyring';
import { hashPersonalMessage } from './personalMessage';
import { joinSignature, signHash } from './signHash';
import { type SignableTransaction, signTransaction } from './signTransaction';
import { hashTypedData, type TypedDataVersion } from './typedData';

/** A keyring whose private keys are on this device. */
export abstract class LocalKeyring implements Keyring {
  abstract readonly type: string;
  abstract getAccounts(): string[];
  abstract serialize(): Promise<unknown>;
  abstract deserialize(data: unknown): Promise<void>;
  abstract exportAccount(address: string): Promise<string>;
  abstract removeAccount(address: string): void;

  async signTransaction(address: string, transaction: SignableTransaction): Promise<Hex> {
    return signTransaction(transaction, await this.exportAccount(address));
  }

  async signMessage(address: string, hash: string): Promise<Hex> {
    if (!isHex(hash) || hash.length !== 66)
      throw new Error('Only a hash of 32 bytes can be signed like this');
    return this.#sign(address, hash);
  }

  async signPersonalMessage(address: string, message: string): Promise<Hex> {
    return this.#sign(address, hashPersonalMessage(message));
  }

  async signTypedData(address: string, data: unknown, version: TypedDataVersion): Promise<Hex> {
    return this.#sign(address, hashTypedData(data, version));
  }

  async #sign(address: string, hash: Hex): Promise<Hex> {
    return joinSignature(signHash(hash, await this.exportAccount(address)));
  }
}
