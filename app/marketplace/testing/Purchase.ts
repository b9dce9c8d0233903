import { formatEther } from 'viem/utils';
import { getContractConfig } from 'app/service/ChainConfig';
import { sleep } from 'kit/controllers/sleep';
import type { MarketApp, MarketPhone } from './MarketPhone';
import { COLLECTION, type MarketState } from './SimulatedMarket';
import { Wish, type Call, type Life } from './Wish';

/** What can be bought. */
interface Goods {
  how: MarketState['bought'][number]['how'];
  stage: number;
  isCall(call: Call): boolean;
  /** Nobody wants a second one. */
  isSingle?: boolean;
  /** Shows the price with `agree`, and tells how it ended. */
  buy(phone: MarketPhone, life: Life, agree: (price: bigint) => void): Promise<string>;
}

/** What a page with a price shows, and what its button does. */
interface Deal {
  purchase: string;
  price: bigint;
  pay(): Promise<unknown>;
}

/** Without a price there is no button, and what became of an earlier press stays open. */
const NOT_SHOWN = 'unclear: no price is shown';

const onPage =
  (open: (app: MarketApp, life: Life) => Promise<Deal | undefined>): Goods['buy'] =>
  async ({ app }, life, agree) => {
    const deal = await open(app, life).catch(() => undefined);
    if (!deal) return NOT_SHOWN;
    let end: unknown;
    const outcome = await app.purchaseOnce(life.me, deal.purchase, async () => {
      agree(deal.price);
      // The price may change while the password is typed.
      await sleep(life.chance.next() * 10_000);
      end = await deal.pay();
      return typeof end !== 'string';
    });
    return outcome ?? `${end ?? 'nothing bought'}`;
  };

const isFactory = ({ to }: Call) => to === getContractConfig().factory.toLowerCase();

const packageOf = (stage: number): Goods => ({
  how: 'mint',
  stage,
  isCall: call => call.name === 'mint' && !isFactory(call) && Number(call.args[0]) === stage,
  buy: onPage(async ({ getReadOnlySdk, getSDK, mintStage, purchases }, { me }) => {
    const price = await getReadOnlySdk().getMintUseMlr(stage);
    const pay = async () => mintStage(await getSDK('', me), stage, formatEther(price), () => {});
    return { purchase: purchases.package(stage), price, pay };
  }),
});

const product: Goods = {
  how: 'product',
  stage: 2,
  isCall: call => call.name === 'mint' && isFactory(call),
  buy: onPage(async ({ doBuyProduct, purchases }, { me, market }) => {
    const { productPrice: price } = market();
    const cost = { price, most: (price * 101n) / 100n };
    const pay = () => doBuyProduct('', me, 2, COLLECTION, cost, () => {});
    return { purchase: purchases.product(COLLECTION, 2), price, pay };
  }),
};

const pledge: Goods = {
  how: 'pledge',
  stage: 0,
  isCall: ({ name }) => name === 'createCollection',
  isSingle: true,
  buy: onPage(async ({ createCollection, purchases, readPledge }, { me }) => {
    const price = await readPledge();
    return { purchase: purchases.pledge(), price, pay: () => createCollection('', me, price, () => {}) };
  }),
};

const offer: Goods = {
  how: 'fillAsk',
  stage: 5,
  isCall: ({ name }) => name === 'fillAsk',
  buy: onPage(async ({ fillSellOrder, priceToPay, purchases, ServiceApi }, { me }) => {
    const { data } = await ServiceApi.getGoodsPrice({ selectedAddress: me, state: 1, stage: 5 });
    const first = data?.records?.[0];
    const price = first && priceToPay(first);
    if (!price) return undefined;
    return { purchase: purchases.offer(5), price, pay: () => fillSellOrder(() => {}, '', first, me, price) };
  }),
};

const exchange: Goods = {
  how: 'mintWithPoints',
  stage: 1,
  isCall: ({ name }) => name === 'mintWithPoints',
  async buy(phone, { me }, agree) {
    let end = 'boughtBefore';
    const tell = (told: string) => void (end = told);
    phone.exchange = { agree, tell };
    // The page falls silent for its question, which comes only if nothing was bought before.
    await phone.app.exchangePoints({ isFocused: () => true }, me, text => text || tell('nothing bought'));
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
    const { chance, chain, phones, time } = this.life;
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
      () => this.goods.buy(this.phone, this.life, agree),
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
