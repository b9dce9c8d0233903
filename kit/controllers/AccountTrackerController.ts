import { getAddress } from 'viem/utils';
import type { Provider } from '../rpc/Provider';
import { readCoinBalances } from '../rpc/readCoinBalances';
import { Controller } from './Controller';
import { later } from './later';
import type { Identity, PreferencesState } from './PreferencesController';
import { Poller } from './Poller';
import type { PollGate } from './PollGate';

interface AccountBalance {
  /** Hexadecimal wei. Missing until the current chain has told it. */
  balance?: string;
  /** The last question got no answer; `balance`, if it is there, is from before. */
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
  /** Milliseconds between two looks at the balances. */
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
    this.#poller = new Poller(() => this.#look(), config.interval ?? 10_000, options.gate);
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

  /** Asks for the balances of all accounts, now and from then on regularly. */
  async refresh(): Promise<void> {
    this.#followChain();
    if (this.#config.provider && Object.keys(this.state.accounts).length) await this.#poller.start();
    else this.#poller.stop();
  }

  /** The balances of any addresses, without those that could not be had in time. */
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

  /** Stops looking at the balances until the next `refresh`. */
  stop(): void {
    this.#poller.stop();
  }

  /** A balance that cannot be had keeps its last value of this chain, and is marked. */
  async #look(): Promise<void> {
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

  /** The old chain's balances go at once, or they would pass for the new one's. True when the chain is another. */
  #followChain(): boolean {
    const before = this.#balancesOf;
    this.#balancesOf = this.#config.provider?.chainId;
    if (before === undefined || before === this.#balancesOf) return false;
    const emptied = Object.keys(this.state.accounts).map(address => [address, {}]);
    this.update({ accounts: Object.fromEntries(emptied) });
    return true;
  }

  /** Follows the accounts of the wallet. True when one is new. */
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
