import { getAddress, numberToHex } from 'viem/utils';
import { Controller } from './Controller';
import { isSameRecord } from './isSameRecord';
import { Poller } from './Poller';
import type { Subscribe } from './Subscribe';
import type { Token, TokensState } from './TokensController';
import type { PollGate } from './PollGate';

interface TokenBalancesState {
  /**
   * What the selected account holds, by the token's checksummed address: minimal units as hexadecimal text such as
   * "0x1f4", which can be saved and which `BigInt` reads back. Nothing held is "0x0".
   */
  contractBalances: Record<string, string>;
  /** The tokens whose last balance request failed. */
  balanceErrors?: Record<string, true>;
}

interface TokenBalancesOptions {
  onTokensStateChange: Subscribe<Pick<TokensState, 'tokens' | 'tokensOwner'>>;
  getSelectedAddress: () => string;
  /** Asked for all tokens at the same moment, so that it can put them in one request. */
  getERC20BalanceOf: (address: string, account: string) => Promise<bigint>;
}

interface TokenBalancesConfig {
  /** The polling interval, in milliseconds. */
  interval?: number;
  gate?: PollGate;
}

/** Follows the selected account's token balances for as long as it has tokens. */
export class TokenBalancesController extends Controller<TokenBalancesState> {
  readonly name = 'TokenBalancesController';
  readonly getERC20BalanceOf: TokenBalancesOptions['getERC20BalanceOf'];
  #tokens: readonly Token[] = [];
  #owner = '';
  /** Whether at least one balance has been fetched since the token list or the account changed. */
  #isKnown = false;
  #poller: Poller;

  constructor(
    private readonly options: TokenBalancesOptions,
    { interval = 180_000, gate }: TokenBalancesConfig = {},
    state: Partial<TokenBalancesState> = {},
  ) {
    super({ contractBalances: {}, ...state });
    this.getERC20BalanceOf = options.getERC20BalanceOf;
    this.#poller = new Poller(() => this.updateBalances(), interval, gate);
    options.onTokensStateChange(({ tokens, tokensOwner }) => this.#follow(tokens, tokensOwner));
  }

  /** Fetches the balances now and keeps polling. */
  async poll(interval = this.#poller.interval): Promise<void> {
    this.#poller.interval = interval;
    if (this.#tokens.length) await this.#poller.start();
  }

  stop(): void {
    this.#poller.stop();
  }

  /** A token whose request fails keeps its last balance. Rejects only if all requests fail. */
  async updateBalances(): Promise<void> {
    const account = this.options.getSelectedAddress();
    const tokens = this.#tokens;
    const owner = this.#owner;
    if (!account || !tokens.length) return;
    const answers = await Promise.allSettled(
      tokens.map(async ({ address }) => numberToHex(await this.getERC20BalanceOf(address, account))),
    );
    if (owner !== this.#owner || account !== this.options.getSelectedAddress()) return;
    const listed = new Set(this.#tokens.map(token => token.address));
    const balances = { ...this.state.contractBalances };
    const errors: Record<string, true> = {};
    answers.forEach((answer, index) => {
      const { address } = tokens[index];
      if (!listed.has(address)) return;
      if (answer.status === 'fulfilled') balances[getAddress(address)] = answer.value;
      else errors[getAddress(address)] = true;
    });
    this.#save(balances, errors);
    this.#isKnown = answers.some(answer => answer.status === 'fulfilled');
    const failure = answers.every(answer => answer.status === 'rejected') && answers[0];
    if (failure) throw (failure as PromiseRejectedResult).reason;
  }

  #follow(tokens: readonly Token[], owner: string): void {
    if (tokens === this.#tokens && owner === this.#owner) return;
    const isSameOwner = owner === this.#owner;
    const known = new Set(isSameOwner ? this.#tokens.map(token => token.address) : []);
    const isSameList = tokens.length === known.size && tokens.every(token => known.has(token.address));
    this.#tokens = tokens;
    this.#owner = owner;
    if (isSameOwner && isSameList && this.#isKnown) return;
    this.#isKnown = false;
    const { contractBalances } = this.state;
    const kept = tokens.map(token => getAddress(token.address)).filter(address => known.has(address));
    this.#save(
      Object.fromEntries(
        kept
          .filter(address => address in contractBalances)
          .map(address => [address, contractBalances[address]]),
      ),
    );
    if (tokens.length) void this.#poller.start();
    else this.#poller.stop();
  }

  #save(contractBalances: Record<string, string>, balanceErrors: Record<string, true> = {}): void {
    this.update({
      ...(!isSameRecord(contractBalances, this.state.contractBalances) && { contractBalances }),
      ...(!isSameRecord(balanceErrors, this.state.balanceErrors ?? {}) && { balanceErrors }),
    });
  }
}
