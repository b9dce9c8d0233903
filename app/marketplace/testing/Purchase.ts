import { formatEther } from 'viem/utils';
import { getContractConfig } from 'app/service/ChainConfig';
import type { MarketApp, MarketPhone } from './MarketPhone';
import { COLLECTION, type MarketState } from './SimulatedMarket';
import { Wish, type Call, type Life } from './Wish';

/** What can be bought, and how its page does that. */
interface Goods {
  how: MarketState['bought'][number]['how'];
  stage: number;
  isCall(call: Call): boolean;
  /** Nobody wants a second one. */
  isSingle?: boolean;
  /** Shows the price with `agree`, and tells how it ended. */
  buy(
    app: MarketApp,
    me: string,
    agree: (price: bigint) => void,
    phone: MarketPhone,
    market: MarketState,
  ): Promise<string>;
}

/** Without a price there is no button, and what became of an earlier press stays open. */
const NOT_SHOWN = 'unclear: no price is shown';

const isFactory = ({ to }: Call) => to === getContractConfig().factory.toLowerCase();

const packageOf = (stage: number): Goods => ({
  how: 'mint',
  stage,
  isCall: call => call.name === 'mint' && !isFactory(call) && Number(call.args[0]) === stage,
  async buy({ getReadOnlySdk, getSDK, mintStage, purchaseOnce, purchases }, me, agree) {
    const price = await getReadOnlySdk()
      .getMintUseMlr(stage)
      .catch(() => undefined);
    if (!price) return NOT_SHOWN;
    let end = 'nothing bought';
    const outcome = await purchaseOnce(me, purchases.package(stage), async () => {
      agree(price);
      const paid = await mintStage(await getSDK('', me), me, stage, formatEther(price), () => {});
      if (typeof paid === 'bigint') return true;
      end = paid;
      return false;
    });
    return outcome ?? end;
  },
});

const product: Goods = {
  how: 'product',
  stage: 2,
  isCall: call => call.name === 'mint' && isFactory(call),
  async buy({ doBuyProduct, purchaseOnce, purchases }, me, agree, _, { productPrice: price }) {
    const outcome = await purchaseOnce(me, purchases.product(COLLECTION, 2), async () => {
      agree(price);
      await doBuyProduct('', me, 2, COLLECTION, { price, most: (price * 101n) / 100n }, () => {});
      return true;
    });
    return outcome ?? 'nothing bought';
  },
};

const pledge: Goods = {
  how: 'pledge',
  stage: 0,
  isCall: ({ name }) => name === 'createCollection',
  isSingle: true,
  async buy({ createCollection, purchaseOnce, purchases, readPledge }, me, agree) {
    const price = await readPledge().catch(() => undefined);
    if (!price) return NOT_SHOWN;
    const outcome = await purchaseOnce(me, purchases.pledge(), async () => {
      agree(price);
      await createCollection('', me, price, () => {});
      return true;
    });
    return outcome ?? 'nothing bought';
  },
};

const offer: Goods = {
  how: 'fillAsk',
  stage: 5,
  isCall: ({ name }) => name === 'fillAsk',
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
  isCall: ({ name }) => name === 'mintWithPoints',
  async buy({ exchangePoints }, me, agree, phone) {
    let end = 'boughtBefore';
    const tell = (told: string) => void (end = told);
    phone.exchange = { agree, tell };
    // The page falls silent for its question, which comes only if nothing was bought before.
    await exchangePoints({ isFocused: () => true }, me, text => text || tell('nothing bought'));
    return end;
  },
};

export const goods = [packageOf(3), packageOf(4), product, pledge, offer, exchange];

/** Goods of one kind, bought one after another. */
export class Purchase extends Wish {
  readonly name: string;
  /** The highest price that the buyer has agreed to since they last knew of an end. */
  #agreed = 0n;
  /** That price, for each purchase that the buyer knows to be made. */
  #known: bigint[] = [];
  #heard = 0;
  /** Those whose end was lost with a phone. */
  #lost = 0;

  constructor(
    life: Life,
    private readonly goods: Goods,
  ) {
    super(life);
    this.name = `${goods.how} ${goods.stage}`;
  }

  get #made() {
    const { how, stage } = this.goods;
    return this.life
      .market()
      .bought.filter(one => one.how === how && one.stage === stage && one.buyer === this.life.me);
  }

  look(): void {
    const { chance, chain, phones, me, market, time } = this.life;
    if (this.isBusy || !(this.isOpen || (!chain.isFine && chance.maybe(0.3)))) return;
    const wasOpen = this.isOpen;
    if (!wasOpen) {
      // Nobody has read a message and bought the next one within a moment.
      if (time.now - this.#heard < 3000) return;
      // The page has no button for whoever has it already.
      if (this.goods.isSingle && this.#made.length) return;
      this.phone = chance.pick(phones);
      this.#agreed = 0n;
    }
    const agree = (price: bigint) => {
      this.agree();
      if (price > this.#agreed) this.#agreed = price;
    };
    this.press(
      'buys',
      app => this.goods.buy(app, me, agree, this.phone, market()),
      told => {
        this.#heard = time.now;
        if (told === NOT_SHOWN) this.isOpen = wasOpen;
        // Whoever hears again of what they know to be bought presses once more.
        if (told === 'bought' || (told === 'boughtBefore' && wasOpen)) this.#known.push(this.#agreed);
      },
    );
  }

  override losePhone(): void {
    if (this.isOpen) this.#lost++;
    super.losePhone();
  }

  protected refuse(call: Call) {
    return this.goods.isCall(call) ? false : undefined;
  }

  judge() {
    const made = this.#made;
    if (this.isOpen) return 'has no end';
    const unheard = made.length - this.#known.length;
    if (unheard < 0 || unheard > this.#lost) return `${unheard > 0 ? 'more' : 'less'} often than told`;
    return (
      !this.#lost &&
      made.some(({ cost }, index) => cost * 100n > this.#known[index] * 101n) &&
      'for more than was shown'
    );
  }
}
