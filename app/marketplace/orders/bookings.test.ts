import { killableApp, me, PASSWORD, type AppOf } from 'app/service/chain/testing/killableApp';
import { sleep } from 'kit/controllers/sleep';
import type { Contract } from 'sandbox/contracts/deploy';

jest.setTimeout(300_000);
jest.mock('app/service/chain/askWalletPassword', () => ({ askWalletPassword: async () => 'correct horse' }));

const rig = killableApp(() => ({
  ...(require('../reservation/reserveNft') as typeof import('../reservation/reserveNft')),
  ...(require('../holdings/readHoldings') as typeof import('../holdings/readHoldings')),
  ...(require('./bookings') as typeof import('./bookings')),
  ...(require('./OrderedNft') as typeof import('./OrderedNft')),
  ...(require('./readOrders') as typeof import('./readOrders')),
  ...(require('../reservation/createOrder') as typeof import('../reservation/createOrder')),
  ...(require('./cancelOrder') as typeof import('./cancelOrder')),
}));
type App = AppOf<typeof rig>;

const say = () => {};
const { now } = Date;
afterEach(() => void jest.restoreAllMocks());
const doctor = { nickName: 'Dr. Aubrac', hospitalName: 'Lac Clair' } as never;
const visit = { doctor, visitTime: '2031-03-04 09:30:00' };

let session: { ssid: string; ticket: string };

async function askBackend(path: string, form: Record<string, unknown>) {
  const body = Object.entries(form)
    .map(([name, value]) => `${name}=${String(value)}`)
    .join('&');
  const request = () =>
    fetch(`${rig.world().url}/backend${path}`, { method: 'POST', body, headers: session });
  // The server closes idle connections, which `fetch` may just be taking up.
  return (await request().catch(request)).json();
}

interface Listed {
  orderId: number;
  status: number;
  visitTime: string;
}
/** The orders with a valid code. */
const orders = async (): Promise<Listed[]> =>
  (await askBackend('/order/list.json', {})).data.resultList.filter(({ status }: Listed) => status === 1);

const mark = (orderId: unknown, status: number) =>
  askBackend('/order/order/officail/update', { orderId, status });

beforeAll(async () => {
  const email = 'ann@example.org';
  await askBackend('/user/auth/getCaptcha.json', { email });
  const captcha = rig.world().mails.at(-1)!.code;
  const account = { email, address: me, password: PASSWORD, captcha };
  session = (await askBackend('/user/auth/register.json', account)).data;
  rig.keep({
    read: async () => (await orders()).map(({ orderId }) => String(orderId)),
    async restore(kept) {
      for (const { orderId } of await orders()) await mark(orderId, 0);
      for (const orderId of kept) await mark(orderId, 1);
    },
  });
});

const signedInApp = async () => {
  const app = await rig.freshApp();
  await app.values.setItem('login_data', JSON.stringify({ status: 0, data: session }));
  return app;
};

describe.each(["the marketplace's own NFT", "an institution's NFT"])('%s', kind => {
  let collection: Contract | undefined;
  let nftId: string;

  beforeAll(async () => {
    const ann = rig.ann();
    collection = kind.includes('institution') ? await ann.collection() : undefined;
    nftId = await (collection ? ann.buyPackage(collection) : ann.getNft(2));
  });

  const contract = () => collection ?? rig.ann().market.cell;
  const read = async () => {
    const [, status] = await contract().read<bigint[]>('getDetailByTokenId', nftId);
    return { status: Number(status), lockedFor: Number(await contract().read('orders', nftId)) };
  };

  async function reserve(app: App, wish = visit) {
    const chosen = { nftId, stage: 1, address: collection?.address, status: (await read()).status };
    const cell = { nftData: [chosen], factoryNftData: [chosen] } as never;
    return app.reserveNft({ chosen, ...wish }, cell, me, say);
  }
  async function cancel(app: App, id?: number) {
    const orderId = String(id ?? (await orders())[0].orderId);
    await app.cancelOrder({ orderId, ...named() }, PASSWORD, me, say);
  }
  const named = () => ({ nftId, type: collection ? '2' : '1', collection: collection?.address });
  /** A valid code has its locked NFT, and a locked NFT its code. */
  async function expectAgreement() {
    const { status, lockedFor } = await read();
    expect((await orders()).map(({ orderId }) => orderId)).toEqual(status ? [lockedFor] : []);
  }

  test('killed during a reservation, a later press books what it says, and chain and back end agree', async () => {
    const app = await signedInApp();
    const kills = await app.killsDuring(() => reserve(app));
    let isHomeOpen = false;
    await rig.afterEachKill(kills, async next => {
      isHomeOpen = !isHomeOpen;
      if (isHomeOpen) {
        await next.finishBookings(me);
        await expectAgreement();
      }
      const later = { doctor, visitTime: '2031-09-09 16:00:00' };
      const booked = await reserve(next, later).then(
        () => later,
        error => {
          expect(error).toBeInstanceOf(next.OrderRefused);
          return visit;
        },
      );
      await expectAgreement();
      expect(await orders()).toMatchObject([{ visitTime: booked.visitTime }]);
    });
  });

  test('killed during a cancel, chain and back end agree, and a second press does what is left', async () => {
    const app = await signedInApp();
    expect(await orders()).toHaveLength(1);
    const kills = await app.killsDuring(() => cancel(app));
    await rig.afterEachKill(kills, async next => {
      await next.finishBookings(me);
      await expectAgreement();
      if ((await orders()).length) await cancel(next);
      expect([await orders(), (await read()).status]).toEqual([[], 0]);
    });
  });

  test('a second press while the lock waits for its block is the same booking', async () => {
    const app = await signedInApp();
    const ann = rig.ann();
    await ann.chain.hold();
    const sent = await ann.sent();
    const first = reserve(app);
    while ((await ann.sent()) === sent) await sleep(20);
    const second = reserve(app);
    // The second press sees the NFT as it was before the block.
    await read();
    await ann.chain.release();
    expect(await second).toEqual(await first);
    await expectAgreement();
    await cancel(app);
  });

  test('the NFT that another phone has booked meanwhile gives this one no second code', async () => {
    const app = await signedInApp();
    const { chain } = rig.ann();
    const form = { nftId, stage: 1, type: collection ? 2 : 1, collection: collection?.address };
    const { orderId } = (await askBackend('/order/create.json', form)).data;
    await chain.hold();
    const sent = await rig.ann().sent();
    void reserve(app).catch(() => undefined);
    while ((await rig.ann().sent()) === sent) await sleep(20);
    app.end();
    await chain.rpc('anvil_dropAllTransactions');
    await chain.release();
    await contract().send(me, 'lock', nftId, orderId);
    await mark(orderId, 1);
    const next = await rig.reopen(app);

    await next.finishBookings(me);
    await expectAgreement();
    await cancel(next);
  });

  test('cancelling a visit whose cancel the back end has missed leaves the next one alone', async () => {
    const first = await signedInApp();
    await reserve(first);
    const [{ orderId }] = await orders();
    await cancel(first);
    await mark(orderId, 1);
    first.end();
    const second = await signedInApp();
    await reserve(second);
    expect(await orders()).toHaveLength(2);
    await cancel(second, orderId);
    expect((await read()).status).toBe(1);
    await expectAgreement();
    await cancel(second);
  });

  test('an NFT that is reserved for no visit is freed by its owner', async () => {
    const app = await signedInApp();
    const left = async () => {
      const held = await Promise.all([app.readOwnNfts(me), app.readMerchantNfts(me)]);
      const found = await app.findWithoutVisit(
        me,
        held.flatMap(nfts => nfts!),
        await app.readOrders(),
      );
      return found.map(nft => [nft.nftId, nft.address]);
    };
    await reserve(app);
    expect(await left()).toEqual([]);
    await cancel(app);
    await contract().send(me, 'lock', nftId, 7);
    expect(await left()).toEqual([[nftId, collection?.address]]);
    await app.cancelOrder(named(), PASSWORD, me, say);
    expect([await left(), (await read()).status]).toEqual([[], 0]);
    await reserve(app);
    await expectAgreement();
    // The visit has been listed while its owner was asked, and ends with the reservation.
    await app.cancelOrder(named(), PASSWORD, me, say);
    expect([await orders(), (await read()).status]).toEqual([[], 0]);
  });

  test('a reservation and a cancel that never left are not carried out by a later start', async () => {
    const loseSending = async (task: (app: App) => Promise<unknown>) => {
      const app = await signedInApp();
      const { HttpNode }: typeof import('kit/rpc/HttpNode') = require('kit/rpc/HttpNode');
      const { NodeUnreachableError }: typeof import('kit/rpc/errors') = require('kit/rpc/errors');
      const { request } = HttpNode.prototype;
      let waited = 0;
      jest.spyOn(Date, 'now').mockImplementation(() => now() + waited);
      HttpNode.prototype.request = async function (this: typeof HttpNode.prototype, asked): Promise<any> {
        if (!waited && asked.method !== 'eth_sendRawTransaction') return request.call(this, asked);
        waited += 10_000;
        throw new NodeUnreachableError('The node cannot be reached');
      };
      await expect(task(app)).rejects.toHaveProperty('constructor.name', 'OutcomeUnknownError');
      app.end();
      waited += 3 * 60 * 60_000;
      const next = await rig.reopen(app);
      await next.finishBookings(me);
      jest.restoreAllMocks();
      return next;
    };
    const before = await rig.ann().sent();
    const next = await loseSending(reserve);
    expect([await orders(), (await read()).status, await rig.ann().sent()]).toEqual([[], 0, before]);
    await reserve(next);
    next.end();
    const last = await loseSending(cancel);
    expect([(await read()).status, await rig.ann().sent()]).toEqual([1, before + 1]);
    await expectAgreement();
    await cancel(last);
  });

  test('a node that does not know of the lock yet cancels nothing', async () => {
    const { chain } = rig.ann();
    const app = await signedInApp();
    const past = await chain.rpc('evm_snapshot');
    await reserve(app);
    await chain.rpc('evm_revert', past);
    let waited = 0;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + (waited += 1000));
    await expect(cancel(app)).rejects.toThrow('behind');
    jest.restoreAllMocks();
    const [{ orderId }] = await orders();
    await mark(orderId, 0);
  });
});
