import { getAddress } from 'viem/utils';
import type { Provider } from '../rpc/Provider';
import { Controller } from './Controller';
import { later } from './later';
import type { Identity, PreferencesState } from './PreferencesController';

export interface AccountBalance {
  /** Hexadecimal wei. */
  balance: string;
}

export interface AccountTrackerState {
  /** By checksummed address. */
  accounts: Record<string, AccountBalance>;
}

export interface AccountTrackerOptions {
  onPreferencesStateChange?: (listener: (state: PreferencesState) => void) => void;
  onNetworkStateChange?: (listener: () => void) => void;
  getIdentities?: () => Record<string, Identity>;
}

export interface AccountTrackerConfig {
  provider?: Provider;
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
  #cancel?: () => void;

  constructor(
    private readonly options: AccountTrackerOptions = {},
    config: AccountTrackerConfig = {},
    state: Partial<AccountTrackerState> = {},
  ) {
    super({ accounts: {}, ...state });
    this.#config = config;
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
    this.#followChain();
    this.#schedule();
  }

  /** Asks for the balances of all accounts. One that cannot be had keeps its last value of this chain. */
  async refresh(): Promise<void> {
    this.#followChain();
    this.#schedule();
    const { provider } = this.#config;
    const round = ++this.#round;
    const chainId = provider?.chainId;
    const balances = await this.syncBalanceWithAddresses(Object.keys(this.state.accounts));
    if (round !== this.#round || chainId !== this.#config.provider?.chainId) return;
    const { accounts } = this.state;
    const changed = Object.keys(accounts).flatMap(address => {
      const balance = balances[address]?.balance ?? accounts[address].balance;
      return balance === accounts[address].balance ? [] : [[address, { balance }]];
    });
    if (changed.length) this.update({ accounts: { ...accounts, ...Object.fromEntries(changed) } });
  }

  /** The balances of any addresses, without those that could not be had in time. */
  async syncBalanceWithAddresses(addresses: readonly string[]): Promise<Record<string, AccountBalance>> {
    const { provider } = this.#config;
    if (!provider) return {};
    const found = await Promise.all(
      addresses.map(async address => {
        const balance = await inTime(
          provider.request<string>({ method: 'eth_getBalance', params: [address, 'latest'] }),
        );
        return balance && /^0x[0-9a-f]+$/i.test(balance) ? [[address, { balance }] as const] : [];
      }),
    );
    return Object.fromEntries(found.flat());
  }

  /** Stops looking at the balances until the next `refresh`. */
  stop(): void {
    this.#cancel?.();
    this.#cancel = undefined;
  }

  /** The old chain's balances go at once, or they would pass for the new one's. True when the chain is another. */
  #followChain(): boolean {
    const before = this.#balancesOf;
    this.#balancesOf = this.#config.provider?.chainId;
    if (before === undefined || before === this.#balancesOf) return false;
    const emptied = Object.keys(this.state.accounts).map(address => [address, { balance: '0x0' }]);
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
        accounts: Object.fromEntries(
          addresses.map(address => [address, accounts[address] ?? { balance: '0x0' }]),
        ),
      });
    return isNew;
  }

  /** Looks again after a while, as long as there is an account. */
  #schedule(): void {
    this.stop();
    const { provider, interval = 10_000 } = this.#config;
    if (provider && Object.keys(this.state.accounts).length)
      this.#cancel = later(() => void this.refresh(), interval);
  }
}

function inTime<Result>(request: Promise<Result>): Promise<Result | undefined> {
  return new Promise(resolve => {
    const cancel = later(() => resolve(undefined), BALANCE_TIMEOUT);
    request.then(resolve, () => resolve(undefined)).finally(cancel);
  });
}
