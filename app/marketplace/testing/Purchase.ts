import { formatEther } from 'viem/utils';
import type { MarketApp, MarketPhone } from './MarketPhone';
import type { MarketState } from './SimulatedMarket';
import { Wish, type Call, type Life } from './Wish';

/** What can be bought, and how its page does that. */
interface Goods {
  how: MarketState['bought'][number]['how'];
  stage: number;
  /** Shows the price with `agree`, and tells how it ended. */
  buy(app: MarketApp, me: string, agree: (price: bigint) => void, phone: MarketPhone): Promise<string>;
}

/** Without a price there is no button, and what became of an earlier press stays open. */
const NOT_SHOWN = 'unclear: no price is shown';

const packageOf = (stage: number): Goods => ({
  how: 'mint',
  stage,
  async buy({ getReadOnlySdk, getSDK, mintStage, purchaseOnce, purchases }, me, agree) {
    const price = await getReadOnlySdk()
      .getMintUseMlr(stage)
      .catch(() => undefined);
    if (!price) return NOT_SHOWN;
    let end = 'nothing bought';
    const outcome = await purchaseOnce(me, purchases.package(stage), async () => {
      agree(price);
      end = await mintStage(await getSDK('', me), me, stage, formatEther(price), () => {});
      return end === 'bought';
    });
    return outcome ?? end;
  },
});

const offer: Goods = {
  how: 'fillAsk',
  stage: 5,
  async buy({ fillSellOrder, priceToPay, purchaseOnce, purchases, ServiceApi }, me, agree) {
    const { data } = await ServiceApi.getGoodsPrice({ selectedAddress: me, state: 1, stage: 5 });
    const first = data?.records?.[0];
    const price = first && priceToPay(first);
    if (!price) return NOT_SHOWN;
    const outcome = await purchaseOnce(me, purchases.offer(5), async () => {
      agree(price);
      await fillSellOrder(() => {}, '', first, me, price);
      return true;
    });
    return outcome ?? 'nothing bought';
  },
};

const exchange: Goods = {
  how: 'mintWithPoints',
  stage: 1,
  async buy({ exchangePoints }, me, agree, phone) {
    let end = 'boughtBefore';
    const tell = (told: string) => void (end = told);
    phone.exchange = { agree, tell };
    // The page falls silent for its question, which comes only if nothing was bought before.
    await exchangePoints({ isFocused: () => true }, me, text => text || tell('nothing bought'));
    return end;
  },
};

export const goods = [packageOf(3), packageOf(4), offer, exchange];

/** Goods of one kind, bought one after another. */
export class Purchase extends Wish {
  readonly name: string;
  /** The highest price that the buyer has agreed to since they last knew of an end. */
  #agreed = 0n;
  /** That price, for each purchase that the buyer knows to be made. */
  #known: bigint[] = [];

  constructor(
    life: Life,
    private readonly goods: Goods,
  ) {
    super(life);
    this.name = `${goods.how} ${goods.stage}`;
  }

  look(): void {
    const { chance, chain, phones, me } = this.life;
    if (this.isBusy || !(this.isOpen || (!chain.isFine && chance.maybe(0.3)))) return;
    const wasOpen = this.isOpen;
    if (!wasOpen) {
      this.phone = chance.pick(phones);
      this.#agreed = 0n;
    }
    const agree = (price: bigint) => {
      this.agree();
      if (price > this.#agreed) this.#agreed = price;
    };
    this.press(
      'buys',
      app => this.goods.buy(app, me, agree, this.phone),
      told => {
        // Whoever hears again of what they know to be bought presses once more.
        if (told === 'bought' || (told === 'boughtBefore' && wasOpen)) this.#known.push(this.#agreed);
      },
    );
  }

  protected refuse({ name, args }: Call) {
    const isThis = name === this.goods.how && (name === 'fillAsk' || Number(args[0]) === this.goods.stage);
    return isThis ? false : undefined;
  }

  judge() {
    const { market, me } = this.life;
    const { how, stage } = this.goods;
    const made = market().bought.filter(one => one.how === how && one.stage === stage && one.buyer === me);
    if (this.isOpen) return 'has no end';
    if (made.length !== this.#known.length)
      return `${made.length > this.#known.length ? 'more' : 'less'} often than told`;
    return (
      made.some(({ cost }, index) => cost * 100n > this.#known[index] * 101n) && 'for more than was shown'
    );
  }
}
