import { getAddress } from 'viem/utils';
import type { Provider } from '../rpc/Provider';
import { readCoinBalances } from '../rpc/readCoinBalances';
import { Controller } from './Controller';
import { later } from './later';
import type { Identity, PreferencesState } from './PreferencesController';
import { Poller } from './Poller';
import type { PollGate } from './PollGate';

interface AccountBalance {
  /** Hexadecimal wei. Undefined until the current chain's node has reported it. */
  balance?: string;
  /** The last balance request failed, so `balance`, if present, is stale. */
  balanceError?: true;
}

interface AccountTrackerState {
  /** By checksummed address. */
  accounts: Record<string, AccountBalance>;
}

interface AccountTrackerOptions {
  onPreferencesStateChange?: (listener: (state: PreferencesState) => void) => void;
  onNetworkStateChange?: (listener: () => void) => void;
  getIdentities?: () => Record<string, Identity>;
  gate?: PollGate;
}

interface AccountTrackerConfig {
  provider?: Provider & { pin?(): Provider };
  /** The polling interval, in milliseconds. */
  interval?: number;
}

const BALANCE_TIMEOUT = 10_000;

/** The coin balance of every account on the current chain. */
export class AccountTrackerController extends Controller<AccountTrackerState> {
  readonly name = 'AccountTrackerController';
  #config: AccountTrackerConfig;
  #round = 0;
  /** The chain whose balances the state holds, once it is known. */
  #balancesOf?: string;
  #poller: Poller;

  constructor(
    private readonly options: AccountTrackerOptions = {},
    config: AccountTrackerConfig = {},
    state: Partial<AccountTrackerState> = {},
  ) {
    super({ accounts: {}, ...state });
    this.#config = config;
    this.#poller = new Poller(() => this.#pollOnce(), config.interval ?? 10_000, options.gate);
    this.#sync();
    let identities = options.getIdentities?.();
    options.onPreferencesStateChange?.(preferences => {
      if (preferences.identities === identities) return;
      identities = preferences.identities;
      if (this.#sync()) void this.refresh();
    });
    options.onNetworkStateChange?.(() => {
      if (this.#followChain()) void this.refresh();
    });
  }

  configure(config: AccountTrackerConfig): void {
    this.#config = { ...this.#config, ...config };
    this.#poller.interval = config.interval ?? this.#poller.interval;
    this.#followChain();
  }

  /** Fetches the balances of all accounts now, and keeps polling. */
  async refresh(): Promise<void> {
    this.#followChain();
    if (this.#config.provider && Object.keys(this.state.accounts).length) await this.#poller.start();
    else this.#poller.stop();
  }

  /** Fetches the balances of arbitrary addresses. Those that fail or time out are left out. */
  async syncBalanceWithAddresses(addresses: readonly string[]): Promise<Record<string, { balance: string }>> {
    const { provider } = this.#config;
    if (!provider) return {};
    const balances = await inTime(readCoinBalances(provider.pin?.() ?? provider, addresses));
    return Object.fromEntries(
      addresses.flatMap((address, index) =>
        balances?.[index] ? [[address, { balance: balances[index] }]] : [],
      ),
    );
  }

  /** Stops polling until the next `refresh`. */
  stop(): void {
    this.#poller.stop();
  }

  /** An account whose request fails keeps its last balance on this chain and gets `balanceError`. */
  async #pollOnce(): Promise<void> {
    const round = ++this.#round;
    const chainId = this.#config.provider?.chainId;
    const answers = await this.syncBalanceWithAddresses(Object.keys(this.state.accounts));
    if (round !== this.#round || chainId !== this.#config.provider?.chainId) return;
    const { accounts } = this.state;
    const changed = Object.entries(accounts).flatMap(([address, before]) => {
      const now: AccountBalance = answers[address] ?? { ...before, balanceError: true };
      return now.balance === before.balance && now.balanceError === before.balanceError
        ? []
        : [[address, now]];
    });
    if (changed.length) this.update({ accounts: { ...accounts, ...Object.fromEntries(changed) } });
  }

  /**
   * Clears the balances after a chain switch, so that they are not shown as the new chain's. Returns true if it did.
   */
  #followChain(): boolean {
    const before = this.#balancesOf;
    this.#balancesOf = this.#config.provider?.chainId;
    if (before === undefined || before === this.#balancesOf) return false;
    const emptied = Object.keys(this.state.accounts).map(address => [address, {}]);
    this.update({ accounts: Object.fromEntries(emptied) });
    return true;
  }

  /** Brings the tracked addresses in line with the wallet's accounts. Returns true if one was added. */
  #sync(): boolean {
    if (!this.options.getIdentities) return false;
    const addresses = Object.keys(this.options.getIdentities()).map(address => getAddress(address));
    const { accounts } = this.state;
    const isNew = addresses.some(address => !accounts[address]);
    if (isNew || addresses.length !== Object.keys(accounts).length)
      this.update({
        accounts: Object.fromEntries(addresses.map(address => [address, accounts[address] ?? {}])),
      });
    return isNew;
  }
}

function inTime<Result>(request: Promise<Result>): Promise<Result | undefined> {
  return new Promise(resolve => {
    const cancel = later(() => resolve(undefined), BALANCE_TIMEOUT);
    request.then(resolve, () => resolve(undefined)).finally(cancel);
  });
}
