import { getAddress } from 'viem/utils';
import { ContractError, nothingIfRefused } from '../rpc/ContractReader';
import type { AssetsContractController } from './AssetsContractController';
import { ERC1155, ERC721 } from './AssetsContractController';
import { fetchCollectibleMetadata, type CollectibleMetadata } from './collectibleMetadata';
import { Controller } from './Controller';
import type { NetworkState } from './NetworkController';
import type { PreferencesState } from './PreferencesController';
import type { Subscribe } from './Subscribe';

export interface Collectible extends CollectibleMetadata {
  /** The checksummed address of the contract. */
  address: string;
  /** Decimal text, exact however long. */
  tokenId: string;
  standard?: typeof ERC721 | typeof ERC1155;
}

export interface CollectibleContract {
  address: string;
  name?: string;
  symbol?: string;
  logo?: string;
  description?: string;
  totalSupply?: string;
}

type IgnoredCollectible = Pick<Collectible, 'address' | 'tokenId'> & Partial<Owner>;

/** By account, then by chain id. */
type ByAccountAndChain<Value> = Record<string, Record<string, Value>>;

export interface CollectiblesState {
  allCollectibles: ByAccountAndChain<Collectible[]>;
  allCollectibleContracts: ByAccountAndChain<CollectibleContract[]>;
  /** The collectibles of the selected account on the current chain. */
  collectibles: Collectible[];
  collectibleContracts: CollectibleContract[];
  /** Removed by the user, so detection skips them. Older entries have no account and chain, and apply to all. */
  ignoredCollectibles: IgnoredCollectible[];
}

type Contracts = Pick<
  AssetsContractController,
  | 'getERC721AssetName'
  | 'getERC721AssetSymbol'
  | 'getERC721TokenURI'
  | 'getERC721OwnerOf'
  | 'getERC1155BalanceOf'
  | 'getERC1155TokenURI'
>;

interface CollectiblesOptions extends Contracts {
  onPreferencesStateChange: Subscribe<Pick<PreferencesState, 'selectedAddress' | 'ipfsGateway'>>;
  onNetworkStateChange: Subscribe<Pick<NetworkState, 'provider' | 'network'>>;
}

interface CollectiblesConfig {
  selectedAddress?: string;
  chainId?: string;
  /** The gateway's base URL, to which a content hash is appended. */
  ipfsGateway?: string;
  /** Subdomain gateways are not supported: the hash always goes into the URL's path. */
  useIPFSSubdomains?: false;
}

export interface AddCollectibleOptions {
  /**
   * Found by a search, not chosen by the user. One that is listed already is not looked up again, and one that the
   * user removed stays away.
   */
  isDetected?: boolean;
}

interface Owner {
  account: string;
  chainId: string;
}

interface Ownership {
  isOwner: boolean;
  standard: typeof ERC721 | typeof ERC1155;
}

const NONE: never[] = [];
/**
 * Anybody can send an account as many as they like, and all are saved beside the vault. Beyond this number, one that was
 * found keeps only its name and a short address of its picture.
 */
const MOST_DETAILED = 100;
const SHORT_ADDRESS = 300;

/** The NFTs (ERC-721 and ERC-1155) that each account holds on each chain. */
export class CollectiblesController extends Controller<CollectiblesState> {
  readonly name = 'CollectiblesController';
  openSeaApiKey?: string;
  #owner: Owner;
  #ipfsGateway: string;
  #checked = '';
  #lookups = new Map<string, Promise<void>>();

  constructor(
    private readonly options: CollectiblesOptions,
    { selectedAddress = '', chainId = '', ipfsGateway = '' }: CollectiblesConfig = {},
    state: Partial<CollectiblesState> = {},
  ) {
    super({
      allCollectibles: {},
      allCollectibleContracts: {},
      collectibles: [],
      collectibleContracts: [],
      ignoredCollectibles: [],
      ...state,
    });
    this.#owner = { account: selectedAddress, chainId };
    this.#ipfsGateway = ipfsGateway;
    let network = 'loading';
    const follow = (change: Partial<Owner>) => {
      const owner = { ...this.#owner, ...change };
      // `#owner` is replaced only on a real change, so async work can compare references to detect a stale result.
      if (owner.account !== this.#owner.account || owner.chainId !== this.#owner.chainId) this.#owner = owner;
      super.update(this.#ofCurrentOwner(this.state));
      this.#checkOnceFor(network);
    };
    options.onPreferencesStateChange(preferences => {
      this.#ipfsGateway = preferences.ipfsGateway;
      follow({ account: preferences.selectedAddress });
    });
    options.onNetworkStateChange(state => {
      ({ network } = state);
      follow({ chainId: state.provider.chainId ?? '' });
    });
  }

  /** When the lists of all accounts change, this also recomputes the lists of the selected account and chain. */
  override update(change: Partial<CollectiblesState>): void {
    const all = { ...this.state, ...change };
    const isWhole = change.allCollectibles || change.allCollectibleContracts;
    super.update(isWhole ? { ...this.#ofCurrentOwner(all), ...change } : change);
  }

  /** Sets the API key of the NFT indexing service. */
  setApiKey(key?: string): void {
    this.openSeaApiKey = key;
  }

  /**
   * Adds a collectible that the account owns, or refreshes its metadata. If the chain reports another owner, it is not
   * added, or is removed if listed. Rejects without a change when ownership cannot be checked.
   */
  async addCollectible(
    address: string,
    tokenId: string | number | bigint,
    { isDetected = false }: AddCollectibleOptions = {},
  ): Promise<Collectible[]> {
    const contract = getAddress(address);
    const id = readTokenId(tokenId);
    const { account, chainId } = this.#owner;
    if (!account || !chainId) throw new Error('There is no account to hold the collectible');
    if (isDetected && this.isSettled(contract, id)) return this.state.collectibles;

    // Concurrent calls for the same collectible share one lookup.
    const key = [account, chainId, contract, id].join();
    const lookup =
      this.#lookups.get(key) ??
      this.#lookUp(contract, id, isDetected).finally(() => this.#lookups.delete(key));
    this.#lookups.set(key, lookup);
    await lookup;
    return this.state.collectibles;
  }

  /** Whether detection can skip it, because the selected account already lists or ignores it on this chain. */
  isSettled(address: string, tokenId: string): boolean {
    const { collectibles, ignoredCollectibles } = this.state;
    return (
      collectibles.some(isSame(address, tokenId)) || ignoredCollectibles.some(this.#ignores(address, tokenId))
    );
  }

  removeCollectible(address: string, tokenId: string | number | bigint): void {
    this.#remove(address, String(tokenId));
  }

  /** Removes it, and detection leaves it out from then on, for this account on this chain. */
  removeAndIgnoreCollectible(address: string, tokenId: string | number | bigint): void {
    const ignored = { address: getAddress(address), tokenId: String(tokenId), ...this.#owner };
    const { ignoredCollectibles } = this.state;
    this.#remove(ignored.address, ignored.tokenId);
    if (!ignoredCollectibles.some(this.#ignores(ignored.address, ignored.tokenId)))
      this.update({ ignoredCollectibles: [...ignoredCollectibles, ignored] });
  }

  /** Rejects when ownership cannot be checked. */
  async isCollectibleOwner(
    account: string,
    address: string,
    tokenId: string | number | bigint,
  ): Promise<boolean> {
    return (await this.#getOwnership(account, getAddress(address), readTokenId(tokenId))).isOwner;
  }

  /** Removes the collectibles that the selected account no longer owns. Those that cannot be checked are kept. */
  async checkAndUpdateAllCollectiblesOwnershipStatus(): Promise<void> {
    const owner = this.#owner;
    const gone = await Promise.all(
      this.state.collectibles.map(async one => {
        const isLost = await this.#isLost(owner.account, one).catch(() => false);
        return isLost ? isSame(one.address, one.tokenId) : undefined;
      }),
    );
    const isGone = (one: Collectible) => gone.some(isThis => isThis?.(one));
    if (owner === this.#owner && gone.some(Boolean))
      this.#save(this.state.collectibles.filter(one => !isGone(one)));
  }

  async #isLost(account: string, { address, tokenId, standard }: Collectible): Promise<boolean> {
    // One question is enough for most.
    const owner =
      standard === ERC721 && (await this.options.getERC721OwnerOf(address, tokenId).catch(nothingIfRefused));
    if (owner) return getAddress(owner) !== getAddress(account);
    try {
      return !(await this.isCollectibleOwner(account, address, tokenId));
    } catch (error) {
      if (standard !== ERC721 || !(error instanceof ContractError)) throw error;
      // If `name` still works but `ownerOf` reverts, the contract is fine and the token has been burnt.
      const [holder] = await Promise.all([
        this.options.getERC721OwnerOf(address, tokenId).catch(nothingIfRefused),
        this.options.getERC721AssetName(address),
      ]);
      return !holder;
    }
  }

  #ignores(address: string, tokenId: string): (entry: IgnoredCollectible) => boolean {
    const { account, chainId } = this.#owner;
    const isThis = isSame(address, tokenId);
    return entry =>
      isThis(entry) && (entry.account ?? account) === account && (entry.chainId ?? chainId) === chainId;
  }

  /** Checks ownership once for each account and chain, as soon as the network has loaded. */
  #checkOnceFor(network: string): void {
    const { account, chainId } = this.#owner;
    const key = `${chainId}/${account}`;
    if (!account || network === 'loading' || key === this.#checked || !this.state.collectibles.length) return;
    this.#checked = key;
    void this.checkAndUpdateAllCollectiblesOwnershipStatus();
  }

  async #lookUp(address: string, tokenId: string, isDetected: boolean): Promise<void> {
    const owner = this.#owner;
    const { options } = this;
    const [ownership, uri721, uri1155, name, symbol] = await Promise.all([
      this.#getOwnership(owner.account, address, tokenId),
      options.getERC721TokenURI(address, tokenId).catch(nothingIfRefused),
      options.getERC1155TokenURI(address, tokenId).catch(nothingIfRefused),
      options.getERC721AssetName(address).catch(nothingIfRefused),
      options.getERC721AssetSymbol(address).catch(nothingIfRefused),
    ]);
    const { isOwner, standard } = ownership;
    const uri = standard === ERC721 ? uri721 : uri1155;
    // If the metadata cannot be fetched, the stored metadata is kept.
    const metadata =
      isOwner && uri
        ? await fetchCollectibleMetadata(uri, tokenId, this.#ipfsGateway).catch(() => undefined)
        : undefined;
    if (owner !== this.#owner) return;
    const isBrief = isDetected && this.state.collectibles.length >= MOST_DETAILED;
    if (isOwner)
      this.#put(
        { ...(isBrief ? inBrief(metadata) : metadata), address, tokenId, standard },
        { address, ...(name && { name }), ...(symbol && { symbol }) },
      );
    else this.#remove(address, tokenId);
  }

  async #getOwnership(account: string, address: string, tokenId: string): Promise<Ownership> {
    const [holder, balance] = await Promise.all([
      this.options.getERC721OwnerOf(address, tokenId).catch(nothingIfRefused),
      this.options.getERC1155BalanceOf(account, address, tokenId).catch(nothingIfRefused),
    ]);
    if (holder) return { isOwner: getAddress(holder) === getAddress(account), standard: ERC721 };
    if (balance !== undefined) return { isOwner: balance > 0n, standard: ERC1155 };
    throw new ContractError(
      'Nobody can tell who holds this: the chain or the kind of the collectible is another one',
    );
  }

  #ofCurrentOwner({
    allCollectibles,
    allCollectibleContracts,
  }: CollectiblesState): Partial<CollectiblesState> {
    const { account, chainId } = this.#owner;
    if (!account || !chainId) return {};
    return {
      collectibles: allCollectibles[account]?.[chainId] ?? NONE,
      collectibleContracts: allCollectibleContracts[account]?.[chainId] ?? NONE,
    };
  }

  #put(collectible: Collectible, contract: CollectibleContract): void {
    const { collectibles, collectibleContracts, ignoredCollectibles } = this.state;
    const isThis = isSame(collectible.address, collectible.tokenId);
    this.#save(
      putInPlace(collectibles, isThis, collectible),
      putInPlace(collectibleContracts, one => one.address === contract.address, contract),
    );
    const ignoresIt = this.#ignores(collectible.address, collectible.tokenId);
    if (ignoredCollectibles.some(ignoresIt))
      this.update({ ignoredCollectibles: ignoredCollectibles.filter(one => !ignoresIt(one)) });
  }

  #remove(address: string, tokenId: string): void {
    const { collectibles } = this.state;
    const isThis = isSame(address, tokenId);
    if (collectibles.some(isThis)) this.#save(collectibles.filter(one => !isThis(one)));
  }

  /** Saves the list, and drops the contracts that have no collectible left. */
  #save(collectibles: Collectible[], contracts = this.state.collectibleContracts): void {
    const { account, chainId } = this.#owner;
    const { allCollectibles, allCollectibleContracts } = this.state;
    const used = new Set(collectibles.map(one => one.address));
    const kept = contracts.every(one => used.has(one.address))
      ? contracts
      : contracts.filter(one => used.has(one.address));
    this.update({
      allCollectibles: put(allCollectibles, account, chainId, collectibles),
      allCollectibleContracts: put(allCollectibleContracts, account, chainId, kept),
    });
  }
}

const inBrief = ({ name, image = '' }: CollectibleMetadata = {}): CollectibleMetadata => ({
  ...(name && { name }),
  ...(image && image.length <= SHORT_ADDRESS && { image }),
});

/** Numbers beyond 2^53 have lost digits before they come here, so they are refused. */
function readTokenId(tokenId: string | number | bigint): string {
  const isExact =
    typeof tokenId === 'number' ? Number.isSafeInteger(tokenId) : /^(\d+|0x[\da-f]+)$/i.test(`${tokenId}`);
  if (!isExact || BigInt(tokenId) < 0n) throw new Error(`"${tokenId}" is no id of a collectible`);
  return BigInt(tokenId).toString();
}

const isSame = (address: string, tokenId: string) => (one: Pick<Collectible, 'address' | 'tokenId'>) =>
  String(one.tokenId) === tokenId && one.address.toLowerCase() === address.toLowerCase();

/** Adds or updates an item. Returns the same array if nothing changed. */
function putInPlace<Item extends object>(list: Item[], isThis: (item: Item) => boolean, item: Item): Item[] {
  const old = list.find(isThis);
  if (!old) return [...list, item];
  const merged = { ...old, ...item };
  const keys = Object.keys(merged) as (keyof Item)[];
  return keys.every(key => old[key] === merged[key]) ? list : list.map(one => (one === old ? merged : one));
}

function put<Value>(all: ByAccountAndChain<Value>, account: string, chainId: string, value: Value) {
  if ((all[account]?.[chainId] ?? NONE) === value) return all;
  return { ...all, [account]: { ...all[account], [chainId]: value } };
}
