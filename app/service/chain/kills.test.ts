import { parseEther, type Address } from 'viem';
import { until } from 'kit/testing/until';
import { Customer } from 'sandbox/market/Customer';
import { killableApp, me, PASSWORD, type AppOf } from './testing/killableApp';

jest.setTimeout(240_000);
jest.mock('../texts/notices', () => ({ infoToast() {}, failureToast() {}, successToast() {} }));

const rig = killableApp(() => ({
  ...(require('app/transactions/submitTransaction') as typeof import('app/transactions/submitTransaction')),
  ...(require('app/marketplace/purchase/mintStage') as typeof import('app/marketplace/purchase/mintStage')),
  ...(require('./ContractSdk') as typeof import('./ContractSdk')),
  ...(require('./fillSellOrder') as typeof import('./fillSellOrder')),
}));
const { freshApp, afterEachKill } = rig;
type App = AppOf<typeof rig>;

const say = () => {};
const to: Address = '0x00000000000000000000000000000000000000aa';
const payment = { from: me, to, value: '0x64' };

let ann: Customer;
beforeAll(() => void (ann = rig.ann()));

const paid = async () => BigInt(await ann.chain.rpc('eth_getBalance', to, 'latest'));
const hasEnded = (app: App) => until(() => app.records().every(one => one.status !== 'submitted'));
const statuses = (app: App) => app.records().map(one => one.status);

test('killed during a payment, whoever looks into the history before paying again pays once', async () => {
  const app = await freshApp();
  const before = await paid();
  const kills = await app.killsDuring(() => app.submitTransaction(payment));
  await afterEachKill(kills, async next => {
    if (!next.records().length) await next.submitTransaction(payment);
    await hasEnded(next);
    expect([statuses(next), (await paid()) - before]).toEqual([['confirmed'], 100n]);
  });
});

test.each(['speedUpTransaction', 'stopTransaction'] as const)(
  'killed during %s, the history says what the chain has done',
  async replace => {
    const app = await freshApp();
    const before = await paid();
    await ann.chain.hold();
    const { id } = await app.submitTransaction(payment);
    const kills = await app.killsDuring(() => app.TransactionController[replace](id));
    await afterEachKill(kills, async next => {
      await ann.chain.release();
      await hasEnded(next);
      const isPaid = (await paid()) > before;
      expect(statuses(next)).toEqual([isPaid ? 'confirmed' : 'cancelled']);
      if (replace === 'speedUpTransaction') expect((await paid()) - before).toBe(100n);
      await ann.chain.hold();
    });
    await ann.chain.release();
  },
);

test('killed during a purchase, whoever presses again has bought one', async () => {
  const app = await freshApp();
  const buy = async (one: App) => one.mintStage(await one.getSDK(PASSWORD, me), me, 3, '4800', say);
  const [nfts, money] = [(await ann.nfts()).length, await ann.lmr()];
  const kills = await app.killsDuring(() => buy(app));
  await afterEachKill(kills, async next => {
    expect(await buy(next)).toMatch(/^bought/);
    expect([(await ann.nfts()).length - nfts, money - (await ann.lmr())]).toEqual([1, parseEther('4800')]);
  });
});

test('killed during a purchase in the order book, whoever presses again does not buy the next offer too', async () => {
  const seller = new Customer(ann.chain, rig.world().chains[56].accounts[3].address);
  for (const price of ['11', '12']) await seller.offer(await seller.getNft(5), parseEther(price));
  const app = await freshApp();
  const buy = async (one: App) => {
    if (await one.finishEarlierOrder(me, 5)) return;
    const asks = await ann.market.ask.read<{ tokenId: bigint; price: bigint; seller: string }[]>('allAsks');
    const [{ tokenId, price }] = asks.filter(ask => ask.seller === seller.address);
    await one.fillSellOrder(say, PASSWORD, { tokenId: String(tokenId), stage: 5 }, me, price);
  };
  const money = await ann.lmr();
  const kills = await app.killsDuring(() => buy(app));
  await afterEachKill(kills, async next => {
    await buy(next);
    expect(money - (await ann.lmr())).toBe(parseEther('11'));
  });
});
