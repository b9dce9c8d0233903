import { parseEther, type Address } from 'viem';
import { contractAt } from '../sandbox/contracts/deploy';
import { SWAPS_CONTRACT } from '../sandbox/contracts/swaps';
import { expect } from './app';
import { SendFlow } from './SendFlow';

export const ROUND_SECONDS = 300;

/** The two screens of swapping, for an account of its own, and the chain behind them. */
export class SwapFlow extends SendFlow {
  me!: Address;

  get slider() {
    return this.byId('swap-slider').getByRole('slider');
  }

  token(symbol: string) {
    const { address } = this.chain.tokens.find(token => token.symbol === symbol)!;
    return contractAt(this.chain, 'ERC20', address);
  }

  async begin(coins = '10', tokens: Record<string, bigint> = {}): Promise<this> {
    // A new round of quotes closes the open sheets, so on a slow machine none may come by itself.
    await this.app.page.route('**/swaps/networks/*/quotes?*', async route => {
      const response = await route.fetch();
      const body = (await response.text()).replace(
        /"refreshSeconds":\d+/,
        `"refreshSeconds":${ROUND_SECONDS}`,
      );
      await route.fulfill({ response, body });
    });
    await this.prepare();
    this.me = await this.asNewAccount(parseEther(coins));
    for (const [symbol, units] of Object.entries(tokens)) await this.give(symbol, units);
    return this;
  }

  async give(symbol: string, units: bigint): Promise<void> {
    await this.token(symbol).send('0x5a175a175a175a175a175a175a175a175a175a17', 'mint', this.me, units);
  }

  /** From the form to the quotes, for ten USDT that the swaps contract may not spend yet. */
  async toQuotesWithApproval(): Promise<void> {
    await this.give('USDT', parseEther('10'));
    await this.openForm('USDT');
    await this.choose('destination', 'LMR');
    await this.type('10');
    await this.getQuotes();
    await expect(this.app.page.getByRole('link', { name: 'Edit limit' })).toBeVisible();
  }

  /** Swipes, and holds back the first transaction's request to the node until the returned function is called. */
  async swipeAndHold(): Promise<() => void> {
    const answer = await this.delay('eth_sendRawTransaction');
    await this.swipe();
    await expect.poll(() => this.statuses()).toEqual(['submitted']);
    return answer;
  }

  async statuses(): Promise<string[]> {
    return (await this.ownRecords()).map(one => one.status);
  }

  /** Opens the form, past the introduction. */
  async openForm(symbol?: string): Promise<void> {
    await this.app.dispatch({ type: 'SWAPS_SET_HAS_ONBOARDED', payload: true });
    const params = { sourceToken: symbol && this.token(symbol).address };
    await this.app.open('Swaps', { screen: 'SwapsAmountView', params });
    await expect(this.byId('swap-source')).toContainText(symbol ?? this.chain.ticker);
  }

  async search(side: 'source' | 'destination', text: string) {
    await this.byId(`swap-${side}`).click();
    await this.byId('token-picker').getByRole('textbox').fill(text);
    return this.byId('token-picker');
  }

  async choose(side: 'source' | 'destination', symbol: string): Promise<void> {
    const picker = await this.search(side, symbol);
    await picker
      .getByRole('button')
      .filter({ has: this.app.page.getByText(symbol, { exact: true }) })
      .first()
      .click();
    await expect(this.app.page.getByTestId('token-picker')).toHaveCount(0);
  }

  /** Types in the place of what is there. */
  async type(amount: string): Promise<void> {
    while ((await this.byId('swap-amount').textContent()) !== '0') await this.byId('keypad-delete').click();
    for (const key of amount) await this.byId(`keypad-${key === '.' ? 'period' : key}`).click();
  }

  getQuotes(): Promise<void> {
    return this.byId('get-quotes-button').click();
  }

  /** Drags the thumb to the end, and lets go. */
  swipe(): Promise<void> {
    const { mouse } = this.app.page;
    return this.untilTaken(async () => {
      await this.slider.hover({ timeout: 10_000 });
      const track = (await this.byId('swap-slider').boundingBox())!;
      await mouse.down();
      await mouse.move(track.x + track.width - 10, track.y + track.height / 2, { steps: 6 });
      await mouse.up();
    });
  }

  /** Repeats the swipe if a new gas price disabled the slider at that moment, as a user would. */
  async untilTaken(slide: () => Promise<void>): Promise<void> {
    const isOffered = async () => (await this.engine()).SwapsController.isInPolling;
    await expect(this.slider).toBeEnabled();
    await expect(async () => {
      if (await isOffered()) await slide();
      await expect.poll(isOffered, { timeout: 3000 }).toBe(false);
    }).toPass();
  }

  /** Goes through all rounds of quotes. The page's clock must have been installed before they were asked for. */
  async letQuotesExpire(): Promise<void> {
    const { page } = this.app;
    for (const left of [2, 1, 0]) {
      await expect.poll(async () => (await this.engine()).SwapsController.pollingCyclesLeft).toBe(left);
      await expect(this.byId('quote-timer')).toContainText(left ? 'New quotes in' : 'Quotes expire in');
      await page.clock.fastForward(ROUND_SECONDS * 1000);
    }
    await expect(page.getByText('Quotes timeout')).toBeVisible();
  }

  /** The best quote as the controller has it. */
  async best() {
    const { quotes, topAggId } = (await this.engine()).SwapsController;
    return quotes[topAggId];
  }

  async coins(): Promise<bigint> {
    return BigInt(await this.chain.rpc('eth_getBalance', this.me, 'latest'));
  }

  held(symbol: string): Promise<bigint> {
    return this.token(symbol).read('balanceOf', this.me);
  }

  allowance(symbol: string): Promise<bigint> {
    return this.token(symbol).read('allowance', this.me, SWAPS_CONTRACT);
  }

  /** Waits until the wallet has seen so many transactions confirmed; gives them as the chain has them, and their fees. */
  async confirmed(count: number) {
    const records = async () => (await this.ownRecords()).filter(one => one.status === 'confirmed');
    await expect.poll(async () => (await records()).length, { timeout: 30_000 }).toBe(count);
    const ask = async (method: string) =>
      Promise.all((await records()).map(one => this.chain.rpc(method, one.transactionHash)));
    const receipts = await ask('eth_getTransactionReceipt');
    const fees = receipts.reduce((sum, one) => sum + BigInt(one.gasUsed) * BigInt(one.effectiveGasPrice), 0n);
    return { sent: await ask('eth_getTransactionByHash'), fees: fees as bigint };
  }
}
