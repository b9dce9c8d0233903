import { bytesToHex } from '@noble/hashes/utils';
import { HDKey } from '@scure/bip32';
import { deriveSeed, type Pbkdf2 } from './deriveSeed';
import { KeyringTypes } from './KeyringTypes';
import { LocalKeyring } from './LocalKeyring';
import { readPhrase } from './phrases';
import { addressOfKey } from './privateKeys';

const PATH = "m/44'/60'/0'/0";

interface HdAccount {
  index: number;
  address: string;
}

interface HdKeyringData {
  mnemonic: string;
  hdPath: string;
  accounts: HdAccount[];
}

/**
 * The accounts of a recovery phrase. Their addresses are kept beside the phrase, so that opening the vault derives
 * nothing; the seed is derived when a key is needed for the first time.
 */
export class HdKeyring extends LocalKeyring {
  static readonly type = KeyringTypes.hd;
  readonly type = KeyringTypes.hd;
  #phrase = '';
  #path = PATH;
  #accounts: HdAccount[] = [];
  #root?: Promise<HDKey>;
  /** The keys in use by address, so that a signature derives nothing. */
  #keys = new Map<string, string>();

  constructor(private readonly pbkdf2?: Pbkdf2) {
    super();
  }

  get phrase(): string {
    return this.#phrase;
  }

  async serialize(): Promise<HdKeyringData> {
    return { mnemonic: this.#phrase, hdPath: this.#path, accounts: this.#accounts };
  }

  async deserialize({ mnemonic, hdPath = PATH, accounts = [] }: Partial<HdKeyringData>): Promise<void> {
    const phrase = readPhrase(mnemonic ?? '');
    if (phrase !== this.#phrase || hdPath !== this.#path) {
      this.#root = undefined;
      this.#keys.clear();
    }
    this.#phrase = phrase;
    this.#path = hdPath;
    this.#accounts = accounts;
  }

  getAccounts(): string[] {
    return this.#accounts.map(account => account.address);
  }

  /** Adds the account after the last one and gives its address. Those that are `taken` are left out. */
  async addAccount(taken: readonly string[] = []): Promise<string> {
    const last = Math.max(-1, ...this.#accounts.map(account => account.index));
    for (let index = last + 1; ; index++) {
      const address = addressOfKey(await this.#keyAt(index));
      if (taken.includes(address)) continue;
      this.#accounts = [...this.#accounts, { index, address }];
      return address;
    }
  }

  /** Puts the first account back in its place, if this is its address and it was removed. */
  async restoreFirstAccount(wanted: string): Promise<void> {
    const address = addressOfKey(await this.#keyAt(0));
    if (address.toLowerCase() === wanted.toLowerCase())
      this.#accounts = [{ index: 0, address }, ...this.#accounts.filter(({ index }) => index !== 0)];
  }

  async exportAccount(address: string): Promise<string> {
    const account = this.#accounts.find(one => one.address.toLowerCase() === address.toLowerCase());
    if (!account) throw new Error(`There is no key for ${address}`);
    const known = this.#keys.get(account.address);
    if (known) return known;
    const key = await this.#keyAt(account.index);
    if (addressOfKey(key) !== account.address)
      throw new Error(`The vault is damaged: ${address} has another key`);
    this.#keys.set(account.address, bytesToHex(key));
    return bytesToHex(key);
  }

  removeAccount(address: string): void {
    this.#accounts = this.#accounts.filter(one => one.address.toLowerCase() !== address.toLowerCase());
  }

  async #keyAt(index: number): Promise<Uint8Array> {
    this.#root ??= this.#deriveRoot();
    const { privateKey } = (await this.#root).deriveChild(index);
    if (!privateKey) throw new Error('The phrase gives no key');
    return privateKey;
  }

  async #deriveRoot(): Promise<HDKey> {
    try {
      return HDKey.fromMasterSeed(await deriveSeed(this.#phrase, this.pbkdf2)).derive(this.#path);
    } catch (error) {
      this.#root = undefined;
      throw error;
    }
  }
}
