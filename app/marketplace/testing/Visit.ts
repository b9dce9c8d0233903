import type { MarketApp } from './MarketPhone';
import { COLLECTION } from './SimulatedMarket';
import { Wish, type Call, type Life } from './Wish';

const TIMES = ['2031-03-04 09:30:00', '2031-09-09 16:00:00'];
const doctor = { nickName: 'Dr. Aubrac', hospitalName: 'Lac Clair' } as never;

/** An NFT with which a visit is booked, cancelled, and booked for another time. */
export class Visit extends Wish {
  readonly name: string;
  /** When the customer wants to go, if at all. */
  #goal?: string;
  #pressed?: 'lock' | 'unlock';

  constructor(
    life: Life,
    private readonly id: string,
    private readonly collection?: string,
  ) {
    super(life);
    this.name = `visit with ${collection ? 'package ' : ''}${id}`;
  }

  look(): void {
    const { chance, chain, phones } = this.life;
    if (this.isBusy) return;
    if (!chain.isFine && chance.maybe(0.3)) this.#goal = chance.pick([undefined, ...TIMES]);
    if (!this.isOpen) this.phone = chance.pick(phones);
    this.phone.run(() => void this.#open(this.phone.app).catch(() => (this.isBusy = false)));
  }

  async #open(app: MarketApp): Promise<void> {
    const { me, market } = this.life;
    this.isBusy = true;
    const isThis = (nft: { nftId?: string; address?: string }) =>
      nft.nftId === this.id && !nft.address === !this.collection;
    const held = await Promise.all([app.readOwnNfts(me), app.readMerchantNfts(me)]);
    const orders = await app.readOrders();
    const withoutVisit = await app.findWithoutVisit(
      me,
      held.flatMap(nfts => nfts ?? []),
      orders,
    );
    const hasFinished = await app.finishBookings(me);
    this.isBusy = false;
    // The page shows them anew.
    if (hasFinished) return;
    if (withoutVisit.some(isThis)) {
      this.#pressed = 'unlock';
      const nft = { nftId: this.id, collection: this.collection, type: this.collection && '2' };
      return this.press('frees it', () => app.cancelOrder(nft, '', me, () => {}).then(() => 'done'));
    }
    const order = orders.find(
      one => one.status === 1 && one.nftId === this.id && one.type === (this.collection ? '2' : '1'),
    );
    if (order?.visitTime === this.#goal) {
      this.isOpen = false;
      return;
    }
    if (order) {
      this.#pressed = 'unlock';
      this.press(`cancels order ${order.orderId}`, () =>
        app.cancelOrder({ ...order, nftId: this.id }, '', me, () => {}).then(() => 'done'),
      );
    } else {
      const visitTime = this.#goal!;
      this.#pressed = 'lock';
      this.press(`books ${visitTime}`, async () => {
        const [nftData, factoryNftData] = await Promise.all([app.readOwnNfts(me), app.readMerchantNfts(me)]);
        const cell = { nftData: nftData ?? [], factoryNftData: factoryNftData ?? [] };
        const chosen = (this.collection ? cell.factoryNftData : cell.nftData).find(
          ({ nftId }) => nftId === this.id,
        );
        const booked = await app.reserveNft({ chosen, doctor, visitTime }, cell as never, me, () => {});
        if (booked) this.claim(!!this.#nft(market()).status, 'as booked, but is free');
        return booked ? 'done' : 'nothing';
      });
    }
  }

  protected refuse({ name, to, args }: Call) {
    if (!/^(un)?lock$/.test(name) || String(args[0]) !== this.id || (to === COLLECTION) !== !!this.collection)
      return undefined;
    return name !== this.#pressed && 'left after its owner had asked for something else';
  }

  judge() {
    const { market, backend } = this.life;
    const { order, status } = this.#nft(market());
    const visits = backend.orders.filter(
      one => one.status === 1 && one.nftId === this.id && (one.type === '2') === !!this.collection,
    );
    if (visits.length > 1) return 'is booked twice';
    if (status ? visits[0]?.orderId !== String(order) : visits.length)
      return `${status ? 'is reserved without a visit' : 'has a visit, but is free'}`;
    return visits[0]?.visitTime !== this.#goal && 'is not as its owner wants it';
  }

  #nft({ nfts }: ReturnType<Life['market']>) {
    const own = Object.keys(nfts).find(one => one !== COLLECTION)!;
    return nfts[this.collection ?? own][Number(this.id)];
  }
}
