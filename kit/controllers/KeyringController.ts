import type { Hex } from 'viem';
import { HdKeyring } from '../keyrings/HdKeyring';
import type { Keyring, KeyringClass, SerializedKeyring } from '../keyrings/Keyring';
import { KeyringTypes } from '../keyrings/KeyringTypes';
import type { ObservableStore } from '../keyrings/ObservableStore';
import { createPhrase, readPhrase } from '../keyrings/phrases';
import { addressOfKey, readPrivateKey } from '../keyrings/privateKeys';
import type { Pbkdf2 } from '../keyrings/deriveSeed';
import type { SignableTransaction } from '../keyrings/signTransaction';
import { SimpleKeyring } from '../keyrings/SimpleKeyring';
import type { TypedDataVersion } from '../keyrings/typedData';
import { QRExchange, type QRKeyringState } from '../keyrings/QRExchange';
import { type QRAccount, VexelKeyring } from '../keyrings/VexelKeyring';
import { NoVaultError, WalletLockedError, WrongPasswordError } from '../keyrings/vaultErrors';
import { callListeners } from './callListeners';
import { Controller } from './Controller';
import { Lock } from './Lock';

export interface Encryptor {
  encrypt(password: string, value: unknown): Promise<string>;
  /** Fails with a `WrongPasswordError` when the password is wrong. */
  decrypt(password: string, text: string): Promise<unknown>;
}

export interface KeyringState {
  /** The encrypted keyrings; absent until a wallet exists. */
  vault?: string;
  /** Which accounts there are. It stays readable while the wallet is locked. */
  keyrings: { type: string; accounts: string[] }[];
}

/** How many accounts between the known ones of a phrase may have been removed. */
const MOST_REMOVED = 20;

/** Callbacks that report account changes to the controller that stores account names and the selection. */
interface KeyringOptions {
  removeIdentity?: (address: string) => void;
  syncIdentities?: (addresses: string[]) => unknown;
  updateIdentities?: (addresses: string[]) => void;
  setSelectedAddress?: (address: string) => void;
  setAccountLabel?: (address: string, label: string) => void;
}

interface KeyringConfig {
  encryptor: Encryptor;
  /** Kinds of keyrings beyond recovery phrase and imported keys. */
  keyringTypes?: readonly KeyringClass[];
  /** Native key derivation and randomness, where the phone has them. */
  pbkdf2?: Pbkdf2;
  randomBytes?: (length: number) => Uint8Array;
}

interface MessageToSign {
  data: unknown;
  from: string;
}

/**
 * Holds the private keys: in memory while unlocked, otherwise only in the encrypted vault. A change takes effect only
 * once the vault has been re-encrypted, and is rolled back if that fails.
 */
export class KeyringController extends Controller<KeyringState> {
  readonly name = 'KeyringController';
  #keyrings: Keyring[] = [];
  /** Keyrings of a kind that is not known here: kept as they are, so that nothing gets lost. */
  #unknown: SerializedKeyring[] = [];
  #password?: string;
  #lock = new Lock();
  #timesLocked = 0;
  #onLock = new Set<() => void>();
  #onUnlock = new Set<() => void>();
  #exchange = new QRExchange();

  constructor(
    private readonly options: KeyringOptions,
    private readonly config: KeyringConfig,
    state: Partial<KeyringState> = {},
  ) {
    super({ keyrings: [], ...state });
  }

  // The vault

  /** Replaces any vault by a new one with a new recovery phrase and its first account. */
  createNewVaultAndKeychain(password: string): Promise<void> {
    return this.createNewVaultAndRestore(password, createPhrase(this.config.randomBytes));
  }

  /**
   * Replaces any vault by a new one with the first account of this recovery phrase. Where that is among the `known`
   * addresses, the phrase's accounts up to the last known one come along.
   */
  async createNewVaultAndRestore(
    password: string,
    phrase: string,
    known: readonly string[] = [],
  ): Promise<void> {
    if (typeof password !== 'string') throw new Error('The password must be a text');
    const keyring = new HdKeyring(this.config.pbkdf2);
    await keyring.deserialize({ mnemonic: readPhrase(phrase) });
    const missing = new Set(known);
    if (missing.delete(await keyring.addAccount()))
      for (let tries = known.length + MOST_REMOVED; missing.size && tries > 0; tries--)
        missing.delete(await keyring.addAccount());
    await this.#lock.run(async () => {
      const vault = await this.config.encryptor.encrypt(password, await serialize([keyring]));
      this.#open(password, [keyring]);
      this.#exchange.cancel();
      this.update({ vault, keyrings: this.#describe() });
      this.options.updateIdentities?.(keyring.getAccounts());
      this.options.setSelectedAddress?.(keyring.getAccounts()[0]);
    });
    callListeners(this.#onUnlock);
  }

  /**
   * Takes a snapshot of the vault and returns a function that restores it. The restored vault is unlocked only if it is
   * unlocked now and the wallet is not locked in the meantime.
   */
  rememberVault(): () => Promise<void> {
    const { vault, keyrings } = this.state;
    const [password, known, unknown] = [this.#password, this.#keyrings, this.#unknown];
    const timesLocked = this.#timesLocked;
    return async () => {
      if (this.state.vault === vault) return;
      if (password !== undefined && timesLocked === this.#timesLocked) this.#open(password, known, unknown);
      else await this.setLocked();
      this.update({ vault, keyrings });
    };
  }

  /** Unlocks the vault. */
  async submitPassword(password: string): Promise<void> {
    await this.#lock.run(async () => {
      const records = await this.#decrypt(password);
      const known = await Promise.all(records.map(record => this.#restore(record)));
      this.#open(
        password,
        known.filter(keyring => keyring !== undefined),
        records.filter((_, index) => !known[index]),
      );
      this.update({ keyrings: this.#describe() });
      this.options.syncIdentities?.(this.#accounts());
    });
    callListeners(this.#onUnlock);
  }

  /** Drops the keys from memory. */
  async setLocked(): Promise<void> {
    await this.#lock.run(async () => {
      this.#keyrings = [];
      this.#unknown = [];
      this.#password = undefined;
      this.#timesLocked++;
    });
    callListeners(this.#onLock);
  }

  isUnlocked(): boolean {
    return this.#password !== undefined;
  }

  /** Fails when the password does not open the vault. */
  async verifyPassword(password: string): Promise<void> {
    await this.#decrypt(password);
  }

  /** Returns a function that unsubscribes. */
  onLock(listener: () => void): () => void {
    this.#onLock.add(listener);
    return () => void this.#onLock.delete(listener);
  }

  /** Returns a function that unsubscribes. */
  onUnlock(listener: () => void): () => void {
    this.#onUnlock.add(listener);
    return () => void this.#onUnlock.delete(listener);
  }

  /** Re-encrypts the vault with a new password in one step. Its contents do not change. */
  async changePassword(password: string, newPassword: string): Promise<void> {
    if (typeof newPassword !== 'string') throw new Error('The password must be a text');
    await this.#lock.run(async () => {
      const vault = await this.config.encryptor.encrypt(newPassword, await this.#decrypt(password));
      if (this.isUnlocked()) this.#password = newPassword;
      this.update({ vault });
    });
  }

  // The secrets

  /** The recovery phrase, its words separated by blanks. */
  exportSeedPhrase(password: string): string {
    this.#checkPassword(password);
    return this.#hdKeyring().phrase;
  }

  /** Reads the recovery phrase by decrypting the vault, without unlocking the wallet. */
  async readSeedPhrase(password: string): Promise<string> {
    const record = (await this.#decrypt(password)).find(({ type }) => type === HdKeyring.type);
    const keyring = record && (await this.#restore(record));
    if (!(keyring instanceof HdKeyring)) throw new Error('The wallet has no recovery phrase');
    return keyring.phrase;
  }

  /** The private key as 64 hexadecimal digits. */
  async exportAccount(password: string, address: string): Promise<string> {
    this.#checkPassword(password);
    return this.#keyringOf(address).exportAccount(address);
  }

  // The accounts

  /** The addresses of all keyrings, those of the recovery phrase first. */
  async getAccounts(): Promise<string[]> {
    return this.isUnlocked() ? this.#accounts() : this.state.keyrings.flatMap(keyring => keyring.accounts);
  }

  async getAccountKeyringType(address: string): Promise<string> {
    const wanted = address.toLowerCase();
    const keyring = this.state.keyrings.find(one => one.accounts.some(each => each.toLowerCase() === wanted));
    if (!keyring) throw new Error(`No keyring holds ${address}`);
    return keyring.type;
  }

  /** Adds the next account of the recovery phrase and gives its address. */
  async addNewAccount(): Promise<string> {
    const address = await this.addNewAccountWithoutUpdate();
    this.options.updateIdentities?.(this.#accounts());
    return address;
  }

  /** Like `addNewAccount`, but does not give the account a name. */
  addNewAccountWithoutUpdate(_keyring?: KeyringState['keyrings'][number]): Promise<string> {
    // An account whose key was imported belongs to that keyring.
    return this.#change(() => this.#hdKeyring().addAccount(this.#accounts()));
  }

  /** Brings back the first account of the recovery phrase after its removal. Any other address changes nothing. */
  async restoreFirstAccount(address: string): Promise<void> {
    await this.#change(() => this.#hdKeyring().restoreFirstAccount(address));
    this.options.updateIdentities?.(this.#accounts());
  }

  /** Imports a private key, `importAccountWithStrategy('privateKey', [key])`, and gives the account's address. */
  async importAccountWithStrategy(strategy: string, [secret]: readonly string[]): Promise<string> {
    if (strategy !== 'privateKey') throw new Error(`There is no way to import by "${strategy}"`);
    const key = readPrivateKey(secret);
    const address = addressOfKey(key);
    await this.#change(async () => {
      if (this.#accounts().includes(address)) throw new Error('This account is in the wallet already');
      const keyring = new SimpleKeyring();
      await keyring.deserialize([key]);
      this.#keyrings = [...this.#keyrings, keyring];
    });
    this.options.updateIdentities?.(this.#accounts());
    return address;
  }

  /** Removes an account. The recovery phrase stays, whatever becomes of its accounts. */
  async removeAccount(address: string): Promise<void> {
    await this.#change(async () => {
      this.#keyringOf(address);
      // Vaults of earlier versions may hold an account twice: by the phrase and by its imported key.
      for (const keyring of this.#keyrings) keyring.removeAccount(address);
      this.#keyrings = this.#keyrings.filter(
        one => one.type !== KeyringTypes.simple || one.getAccounts().length > 0,
      );
    });
    this.options.removeIdentity?.(address);
  }

  // Signing

  /** Fails unless this is the password of the open wallet, and the wallet can sign for the account. */
  checkSigner(password: string, address: string): void {
    this.#checkPassword(password);
    this.#keyringOf(address);
  }

  /** Derives an account's key ahead, so that its first signature need not wait for that. */
  async prepareToSign(address: string): Promise<void> {
    await this.#keyringOf(address).exportAccount(address);
  }

  signTransaction(transaction: SignableTransaction, from: string): Promise<Hex> {
    return this.#signWith(from, keyring => keyring.signTransaction(from, transaction));
  }

  signMessage({ data, from }: MessageToSign): Promise<Hex> {
    return this.#signWith(from, keyring => keyring.signMessage(from, String(data)));
  }

  signPersonalMessage({ data, from }: MessageToSign): Promise<Hex> {
    return this.#signWith(from, keyring => keyring.signPersonalMessage(from, String(data)));
  }

  signTypedMessage({ data, from }: MessageToSign, version: TypedDataVersion): Promise<Hex> {
    return this.#signWith(from, keyring => keyring.signTypedData(from, data, version));
  }

  async #signWith(from: string, sign: (keyring: Keyring) => Promise<Hex>): Promise<Hex> {
    return sign(this.#keyringOf(from));
  }

  // QR hardware wallet

  /** The observable state of the QR exchange: a pending pairing or sign request. */
  async getQRKeyringState(): Promise<ObservableStore<QRKeyringState>> {
    return this.#exchange;
  }

  /** Ends a pairing that nobody finished. Sign requests stay: each has a caller who waits for it. */
  async resetQRKeyringState(): Promise<void> {
    this.#exchange.endPairing();
  }

  /**
   * A page of the device's accounts: the first (0), the next (1) or the one before (-1). Without a paired device it
   * waits for one, and gives no accounts when the pairing is given up.
   */
  async connectQRHardware(page: number): Promise<QRAccount[]> {
    this.#checkUnlocked();
    if (!this.#qrKeyring()?.device) await this.#exchange.awaitPairing();
    const keyring = this.#qrKeyring();
    return keyring?.device ? keyring.turnPage(page) : [];
  }

  submitQRCryptoHDKey(cbor: string): Promise<void> {
    return this.#pair('crypto-hdkey', cbor);
  }

  submitQRCryptoAccount(cbor: string): Promise<void> {
    return this.#pair('crypto-account', cbor);
  }

  /** Adds the device's account with this index to the wallet, and gives its address. */
  async unlockQRHardwareWalletAccount(index: number): Promise<string> {
    const added = await this.#change(async () => {
      const known = this.#accounts();
      const address = this.#ensureQRKeyring().addAccount(index);
      if (known.includes(address)) throw new Error('This account is in the wallet already');
      return address;
    });
    this.options.updateIdentities?.(this.#accounts());
    return added;
  }

  /** Fails for a signature of another request or by another key; the request then stays open. */
  async submitQRSignature(requestId: string, cbor: string): Promise<void> {
    this.#checkUnlocked();
    this.#exchange.answer(requestId, cbor);
  }

  /** Declines the request that is shown, or all that wait. Their signing fails with code 4001. */
  async cancelQRSignRequest({ all = false } = {}): Promise<void> {
    this.#exchange.cancel(all ? Infinity : 1);
  }

  /** The keyring of the QR hardware wallet, an empty one if the vault had none. */
  async getOrAddQRKeyring(): Promise<VexelKeyring> {
    return this.#qrKeyring() ?? this.restoreQRKeyring();
  }

  /** Brings back a keyring from what its `serialize` gave. */
  restoreQRKeyring(serialized?: unknown): Promise<VexelKeyring> {
    return this.#change(async () => {
      const keyring = this.#ensureQRKeyring();
      await keyring.deserialize(serialized as Parameters<VexelKeyring['deserialize']>[0]);
      return keyring;
    }).then(keyring => {
      this.options.updateIdentities?.(this.#accounts());
      return keyring;
    });
  }

  /** Unpairs the hardware wallet and removes its accounts. What they were to sign is declined. */
  async forgetQRDevice(): Promise<void> {
    await this.#change(async () => this.#qrKeyring()?.forgetDevice());
    this.#exchange.cancel();
    this.options.updateIdentities?.(this.#accounts());
  }

  async #pair(type: 'crypto-hdkey' | 'crypto-account', cbor: string): Promise<void> {
    const { readDevice } = await import('../qrSigner/readDevice');
    const device = readDevice(type, cbor);
    await this.#change(async () => this.#ensureQRKeyring().pair(device));
    this.options.updateIdentities?.(this.#accounts());
    this.#exchange.endPairing();
  }

  /** Only inside `#change`, which writes a new keyring into the vault. */
  #ensureQRKeyring(): VexelKeyring {
    const keyring = this.#qrKeyring() ?? new VexelKeyring(this.#exchange);
    if (!this.#keyrings.includes(keyring)) this.#keyrings = [...this.#keyrings, keyring];
    return keyring;
  }

  #qrKeyring(): VexelKeyring | undefined {
    return this.#keyrings.find(keyring => keyring instanceof VexelKeyring);
  }

  // Internals

  #open(password: string, keyrings: Keyring[], unknown: SerializedKeyring[] = []): void {
    this.#password = password;
    this.#keyrings = keyrings;
    this.#unknown = unknown;
  }

  #checkPassword(password: string): void {
    this.#checkUnlocked();
    if (password !== this.#password) throw new WrongPasswordError('Invalid password');
  }

  #checkUnlocked(): void {
    if (!this.isUnlocked()) throw new WalletLockedError('The wallet is locked');
  }

  async #decrypt(password: string): Promise<SerializedKeyring[]> {
    if (!this.state.vault) throw new NoVaultError('Cannot unlock without a previous vault.');
    const records = await this.config.encryptor.decrypt(password, this.state.vault);
    if (!Array.isArray(records) || !records.every(record => typeof record?.type === 'string'))
      throw new Error('The vault is damaged');
    return records;
  }

  async #restore({ type, data }: SerializedKeyring): Promise<Keyring | undefined> {
    const keyring = this.#createKeyring(type);
    await keyring?.deserialize(data);
    return keyring;
  }

  #createKeyring(type: string): Keyring | undefined {
    if (type === HdKeyring.type) return new HdKeyring(this.config.pbkdf2);
    if (type === SimpleKeyring.type) return new SimpleKeyring();
    const Type = this.config.keyringTypes?.find(one => one.type === type);
    return Type && new Type(this.#exchange);
  }

  /** Changes the keyrings and writes the vault anew; when either fails, both are as before. */
  #change<Result>(change: () => Promise<Result>): Promise<Result> {
    return this.#lock.run(async () => {
      this.#checkUnlocked();
      const keyrings = this.#keyrings;
      const before = await Promise.all(keyrings.map(keyring => keyring.serialize()));
      try {
        const result = await change();
        const records = [...(await serialize(this.#keyrings)), ...this.#unknown];
        const vault = await this.config.encryptor.encrypt(this.#password!, records);
        this.update({ vault, keyrings: this.#describe() });
        return result;
      } catch (error) {
        this.#keyrings = keyrings;
        await Promise.all(keyrings.map((keyring, index) => keyring.deserialize(before[index])));
        throw error;
      }
    });
  }

  #describe(): KeyringState['keyrings'] {
    return this.#keyrings.map(keyring => ({ type: keyring.type, accounts: keyring.getAccounts() }));
  }

  #accounts(): string[] {
    return this.#keyrings.flatMap(keyring => keyring.getAccounts());
  }

  #hdKeyring(): HdKeyring {
    const keyring = this.#keyrings.find(one => one instanceof HdKeyring);
    if (!keyring) throw new Error('The wallet has no recovery phrase');
    return keyring;
  }

  #keyringOf(address: string): Keyring {
    this.#checkUnlocked();
    const wanted = String(address).toLowerCase();
    const keyring = this.#keyrings.find(one => one.getAccounts().some(each => each.toLowerCase() === wanted));
    if (!keyring) throw new Error(`No keyring holds ${address}`);
    return keyring;
  }
}

const serialize = (keyrings: readonly Keyring[]): Promise<SerializedKeyring[]> =>
  Promise.all(keyrings.map(async keyring => ({ type: keyring.type, data: await keyring.serialize() })));
