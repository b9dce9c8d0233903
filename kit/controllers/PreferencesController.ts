import { getAddress } from 'viem/utils';
import { Controller } from './Controller';

export interface Identity {
  address: string;
  name: string;
  /** When the account came to this device, in milliseconds. */
  importTime?: number;
}

export interface FrequentRpc {
  rpcUrl: string;
  /** Decimal text. */
  chainId?: string;
  ticker?: string;
  nickname?: string;
  rpcPrefs?: { blockExplorerUrl?: string };
}

export interface PreferencesState {
  /** By checksummed address. */
  identities: Record<string, Identity>;
  /** Empty while there is no account. */
  selectedAddress: string;
  /** The custom networks that the user keeps. */
  frequentRpcList: FrequentRpc[];
  ipfsGateway: string;
  useStaticTokenList: boolean;
  useCollectibleDetection: boolean;
  openSeaEnabled: boolean;
}

/** What the user has chosen, and the names of the accounts. */
export class PreferencesController extends Controller<PreferencesState> {
  readonly name = 'PreferencesController';

  constructor(_options: object = {}, _config: object = {}, state: Partial<PreferencesState> = {}) {
    super({
      identities: {},
      selectedAddress: '',
      frequentRpcList: [],
      ipfsGateway: '',
      useStaticTokenList: true,
      useCollectibleDetection: false,
      openSeaEnabled: false,
      ...state,
    });
  }

  /** Selects an account; the empty text selects none. */
  setSelectedAddress(address: string): void {
    this.update({ selectedAddress: address && getAddress(address) });
  }

  /** Replaces the set of accounts. Existing accounts keep their names, and new ones get a default name. */
  updateIdentities(addresses: readonly string[]): void {
    const known = this.state.identities;
    const wanted = addresses.map(one => getAddress(one));
    // Those that go, as when another wallet takes the place of this one, leave their names free.
    const names = new Set(wanted.flatMap(address => known[address]?.name ?? []));
    const identities: Record<string, Identity> = {};
    for (const address of wanted) {
      identities[address] ??= known[address] ?? {
        address,
        name: freeName(names, Object.keys(identities).length + 1),
        importTime: Date.now(),
      };
      names.add(identities[address].name);
    }
    const isSame =
      Object.keys(known).join() === Object.keys(identities).join() &&
      Object.keys(known).every(address => known[address] === identities[address]);
    const { selectedAddress } = this.state;
    this.update({
      identities: isSame ? known : identities,
      selectedAddress: identities[selectedAddress] ? selectedAddress : (Object.keys(identities)[0] ?? ''),
    });
  }

  /** Calls `updateIdentities` after an unlock, and returns the selected address. */
  syncIdentities(addresses: readonly string[]): string {
    this.updateIdentities(addresses);
    return this.state.selectedAddress;
  }

  removeIdentity(address: string): void {
    const removed = getAddress(address);
    this.updateIdentities(Object.keys(this.state.identities).filter(one => one !== removed));
  }

  setAccountLabel(address: string, name: string): void {
    const key = getAddress(address);
    const identity = this.state.identities[key] ?? { address: key, importTime: Date.now() };
    this.update({ identities: { ...this.state.identities, [key]: { ...identity, name } } });
  }

  /** Saves a custom network, replacing any with the same RPC URL. */
  addToFrequentRpcList(
    rpcUrl: string,
    chainId?: string,
    ticker?: string,
    nickname?: string,
    rpcPrefs?: FrequentRpc['rpcPrefs'],
  ): void {
    const entry: FrequentRpc = { rpcUrl, chainId, ticker, nickname, rpcPrefs };
    const { frequentRpcList } = this.state;
    const isKnown = frequentRpcList.some(one => one.rpcUrl === rpcUrl);
    this.update({
      frequentRpcList: isKnown
        ? frequentRpcList.map(one => (one.rpcUrl === rpcUrl ? entry : one))
        : [...frequentRpcList, entry],
    });
  }

  removeFromFrequentRpcList(rpcUrl: string): void {
    this.update({ frequentRpcList: this.state.frequentRpcList.filter(one => one.rpcUrl !== rpcUrl) });
  }

  setIpfsGateway(ipfsGateway: string): void {
    this.update({ ipfsGateway });
  }

  setUseStaticTokenList(useStaticTokenList: boolean): void {
    this.update({ useStaticTokenList });
  }

  setOpenSeaEnabled(openSeaEnabled: boolean): void {
    this.update({ openSeaEnabled, ...(!openSeaEnabled && { useCollectibleDetection: false }) });
  }

  setUseCollectibleDetection(useCollectibleDetection: boolean): void {
    if (useCollectibleDetection && !this.state.openSeaEnabled)
      throw new Error('useCollectibleDetection cannot be enabled if openSeaEnabled is false');
    this.update({ useCollectibleDetection });
  }
}

function freeName(taken: ReadonlySet<string>, number: number): string {
  while (taken.has(`Account ${number}`)) number++;
  return `Account ${number}`;
}
