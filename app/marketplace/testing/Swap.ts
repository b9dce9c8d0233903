import { encodeFunctionData, parseEther } from 'viem/utils';
import { getContractConfig } from 'app/service/ChainConfig';
import { marketplaceAbis } from 'app/service/marketplaceAbis';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { SWAPS, swapsAbi } from './SimulatedMarket';
import type { MarketPhone } from './MarketPhone';
import { Wish, type Call } from './Wish';

const AMOUNT = parseEther('10');
const FEE = { gas: '0x30d40', gasPrice: '0xa' };
const { lmr } = getContractConfig();

/** Swaps of LMR, one after another. Whoever does not know how one has ended looks into the history. */
export class Swap extends Wish {
  readonly name = 'swap';
  /** The rows that the customer knows to have come to an end. */
  #ended = new Set<string>();
  #known: { phone: MarketPhone; id: string }[] = [];
  /** Whether the present one is still wanted. */
  #isWanted = false;
  /** Those whose end was lost with a phone. */
  #lost = 0;

  /** Whoever waits for a row does not empty the history. */
  get needsHistory(): boolean {
    return this.#isWanted;
  }

  override losePhone(): void {
    if (this.#isWanted) this.#lost++;
    this.#isWanted = false;
    super.losePhone();
  }

  look(): void {
    const { chance, chain, phones } = this.life;
    if (this.isBusy) return;
    if (!this.#isWanted) {
      if (chain.isFine || !chance.maybe(0.3)) return;
      this.phone = chance.pick(phones);
      this.#isWanted = true;
    }
    // Swaps are made on the network that the wallet shows.
    if (this.phone.phone.isElsewhere) this.phone.phone.switchNetwork();
    const { controller } = this.phone.phone;
    const { transactions, swapsTransactions } = controller.state;
    const row = transactions.findLast(
      ({ id }) => (swapsTransactions[id] as { action?: string })?.action === 'swap' && !this.#ended.has(id),
    );
    switch (row?.status) {
      case 'submitted':
        if (row.delivery === 'stopped' && elapsedSince(row.time) > 12 * 60_000)
          this.press('sends it again', () => controller.sendAgain(row.id).then(() => 'sent'));
        return;
      case 'confirmed':
        this.life.log('swap: the history says that it is made');
        this.#known.push({ phone: this.phone, id: row.id });
        this.#isWanted = this.isOpen = false;
        this.#ended.add(row.id);
        return;
      case 'approved':
      case 'unapproved':
        controller.cancelTransaction(row.id);
        return;
      default:
        if (row) this.#ended.add(row.id);
        this.#swap();
    }
  }

  #swap(): void {
    const { me } = this.life;
    const token = { address: lmr, symbol: 'LMR', decimals: 18 };
    const trade = { sourceToken: token, destinationToken: token, sourceAmount: String(AMOUNT) };
    const data = encodeFunctionData({ abi: swapsAbi, args: [AMOUNT] });
    const args = [SWAPS, AMOUNT] as const;
    const approval = encodeFunctionData({ abi: marketplaceAbis().erc20, functionName: 'approve', args });
    this.press('swaps', async ({ executeSwap }) => {
      await executeSwap({
        trade: { ...trade, slippage: 3, walletAddress: me, chainId: '56' },
        quote: { trade: { from: me, to: SWAPS, data }, destinationAmount: '1' } as never,
        approvals: [{ from: me, to: lmr, data: approval, gas: FEE.gas }],
        ...{ fee: FEE, coins: 1n, analytics: {}, hasLeft: () => false },
      });
      return 'handed in';
    });
  }

  protected refuse({ name }: Call) {
    return name === 'swap' ? false : undefined;
  }

  judge() {
    const made = this.life.market().bought.filter(({ how }) => how === 'swap').length;
    if (this.#isWanted) return 'has no end';
    // The block may have left the chain since, which the history tells.
    const known = this.#known.filter(
      ({ phone, id }) => (phone.phone.controller.getTransaction(id)?.status ?? 'confirmed') === 'confirmed',
    );
    const unheard = made - known.length;
    return (unheard < 0 || unheard > this.#lost) && `${unheard > 0 ? 'more' : 'less'} often than told`;
  }
}
