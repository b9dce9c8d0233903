import { KeyringTypes } from './KeyringTypes';
import { LocalKeyring } from './LocalKeyring';
import { addressOfKey, readPrivateKey } from './privateKeys';

/** Imported private keys. */
export class SimpleKeyring extends LocalKeyring {
  static readonly type = KeyringTypes.simple;
  readonly type = KeyringTypes.simple;
  /** By address. */
  #keys = new Map<string, string>();

  async serialize(): Promise<string[]> {
    return [...this.#keys.values()];
  }

  async deserialize(keys: string[]): Promise<void> {
    this.#keys = new Map(keys.map(readPrivateKey).map(key => [addressOfKey(key), key]));
  }

  getAccounts(): string[] {
    return [...this.#keys.keys()];
  }

  async exportAccount(address: string): Promise<string> {
    const key = this.#keys.get(this.#find(address));
    if (!key) throw new Error(`There is no key for ${address}`);
    return key;
  }

  removeAccount(address: string): void {
    this.#keys.delete(this.#find(address));
  }

  #find(address: string): string {
    return this.getAccounts().find(one => one.toLowerCase() === address.toLowerCase()) ?? '';
  }
}
