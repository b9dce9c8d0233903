import { parseEther } from 'viem/utils';
import type { ProductNft } from 'app/store/slices/cell';
import type { MarketApp } from './MarketPhone';
import { Wish, type Call, type Life } from './Wish';

const PRICES = ['5', '50', '55'];

/** An NFT that its owner offers, offers for another price, and takes back. */
export class Sale extends Wish {
  readonly name: string;
  /** The price that the seller has in mind, if any. */
  #goal?: string;
  /** The price that the seller has last asked for. Missing after a cancel. */
  #pressed?: string;
  /** The prices at which the NFT may be on offer, as far as the seller knows. */
  #possible = new Set<string>();
  /** What the page shows that the seller has not left since. */
  #page?: ProductNft;
  #isSold = false;

  constructor(
    life: Life,
    private readonly id: string,
  ) {
    super(life);
    this.name = `sale of ${id}`;
  }

  look(): void {
    const { chance, chain, phones } = this.life;
    if (this.isBusy || this.#isSold) return;
    if (!chain.isFine && chance.maybe(this.isOpen ? 0.6 : 0.3))
      this.#goal = chance.pick([undefined, ...PRICES]);
    if (!this.isOpen) this.phone = chance.pick(phones);
    if (!this.isOpen || chance.maybe(0.5)) this.#page = undefined;
    this.phone.run(() => void this.#open(this.phone.app).catch(() => (this.isBusy = false)));
  }

  async #open(app: MarketApp): Promise<void> {
    const { me } = this.life;
    this.isBusy = true;
    const nft = this.#page ?? (await app.readOwnNfts(me))?.find(({ nftId }) => nftId === this.id);
    this.isBusy = false;
    const goal = this.#goal;
    if (!nft || (nft.isSell ? goal && nft.price === String(parseEther(goal)) : !goal)) {
      if (nft) this.isOpen = false;
      return;
    }
    this.#page = nft;
    const before = new Set(this.#possible);
    if (nft.isSell) {
      this.#pressed = undefined;
      this.press(
        'takes the offer back',
        () => app.calcelSellNFT(() => {}, '', me, nft).then(changed => this.#show(changed)),
        told => {
          if (told === 'done') this.#possible.clear();
        },
      );
    } else {
      this.#pressed = goal;
      this.#possible.add(goal!);
      this.press(
        `offers it for ${goal}`,
        () => app.doSellNFT(() => {}, '', goal!, me, nft).then(changed => this.#show(changed)),
        told => {
          if (told === 'done') this.#possible = new Set([goal!]);
          if (told === 'done') this.claim(this.#isSold || !!this.#ask(), 'as on offer, but is not');
          if (told.startsWith('failed')) this.#possible = before;
        },
      );
    }
  }

  #ask() {
    return this.life.market().asks.find(({ tokenId }) => String(tokenId) === this.id);
  }

  override losePhone(): void {
    this.#page = undefined;
    super.losePhone();
  }

  #show(changed: ProductNft): string {
    this.#page = changed;
    return 'done';
  }

  /** Somebody has bought it. */
  sell(price: bigint): void {
    this.#isSold = true;
    if (![...this.#possible].some(one => parseEther(one) === price))
      this.life.fault(`${this.name}: sold at a price that its seller had taken back`);
  }

  protected refuse({ name, args }: Call) {
    if (!/^(create|cancel)Ask$/.test(name) || String(args[1]) !== this.id) return undefined;
    const isOther = name === 'createAsk' && (!this.#pressed || parseEther(this.#pressed) !== args[2]);
    return isOther && 'left at a price that its seller had taken back';
  }

  judge() {
    if (this.#isSold) return undefined;
    const ask = this.#ask();
    const price = this.#goal && parseEther(this.#goal);
    return ask?.price !== price && (ask ? 'is on offer unlike its seller wants' : 'is not on offer');
  }
}
