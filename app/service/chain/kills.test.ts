import { parseEther, type Address } from 'viem';
import { until } from 'kit/testing/until';
import { contractAt } from 'sandbox/contracts/deploy';
import { Customer } from 'sandbox/market/Customer';
import { killableApp, me, PASSWORD, type AppOf } from './testing/killableApp';

jest.setTimeout(240_000);
jest.mock('../texts/notices', () => ({ infoToast() {}, failureToast() {}, successToast() {} }));

process.env.LUMACOR_SWAPS_ACTIVE = 'true';
const rig = killableApp(() => ({
  ...(require('app/engine/Engine') as typeof import('app/engine/Engine')),
  ...(require('app/dapp/approvals/queue/ApprovalQueue') as typeof import('app/dapp/approvals/queue/ApprovalQueue')),
  ...(require('app/dapp/approvals/queue/followTransactions') as typeof import('app/dapp/approvals/queue/followTransactions')),
  ...(require('app/swaps/trade/executeSwap') as typeof import('app/swaps/trade/executeSwap')),
  ...(require('kit/swaps/fetchQuotes') as typeof import('kit/swaps/fetchQuotes')),
  ...(require('app/transactions/submitTransaction') as typeof import('app/transactions/submitTransaction')),
  ...(require('app/marketplace/purchase/mintStage') as typeof import('app/marketplace/purchase/mintStage')),
  ...(require('./ContractSdk') as typeof import('./ContractSdk')),
  ...(require('./fillSellOrder') as typeof import('./fillSellOrder')),
  ...(require('./purchaseOnce') as typeof import('./purchaseOnce')),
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
  const buy = (one: App) =>
    one.purchaseOnce(me, one.purchases.package(3), async () => {
      const outcome = await one.mintStage(await one.getSDK(PASSWORD, me), 3, '4800', say);
      return outcome === parseEther('4800');
    });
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
  const buy = (one: App) =>
    one.purchaseOnce(me, one.purchases.offer(5), async () => {
      const asks = await ann.market.ask.read<{ tokenId: bigint; price: bigint; seller: string }[]>('allAsks');
      const [{ tokenId, price }] = asks.filter(ask => ask.seller === seller.address);
      await one.fillSellOrder(say, PASSWORD, { tokenId: String(tokenId), stage: 5 }, me, price);
      return true;
    });
  const money = await ann.lmr();
  const kills = await app.killsDuring(() => buy(app));
  await afterEachKill(kills, async next => {
    await buy(next);
    expect(money - (await ann.lmr())).toBe(parseEther('11'));
  });
});

test('killed during a swap, whoever looks into the history before swapping again sells once', async () => {
  const { tokens } = rig.world().chains[56];
  const [sourceToken, destinationToken] = ['USDT', 'LMR'].map(symbol =>
    tokens.find(one => one.symbol === symbol)!,
  );
  const usdt = contractAt(ann.chain, 'ERC20', sourceToken.address);
  await usdt.write('mint', me, parseEther('30'));
  const swap = async ({ Engine, ...app }: App) => {
    const { NetworkController, SwapsController } = Engine.context;
    const config = { ...SwapsController.config, provider: NetworkController.provider, chainId: '56' };
    const trade = { sourceAmount: String(parseEther('10')), slippage: 3, walletAddress: me };
    const { quotes, approval } = await app.fetchQuotes(config, {
      ...trade,
      sourceToken: sourceToken.address,
      destinationToken: destinationToken.address,
    });
    await app.executeSwap({
      trade: { ...trade, sourceToken, destinationToken, chainId: '56' },
      quote: quotes[0],
      approvals: approval ? [approval] : [],
      fee: { gas: '0x7a120', gasPrice: '0x12a05f200' },
      coins: 1n,
      analytics: {},
      hasLeft: () => false,
    });
    await until(() => app.records().at(-1)!.status === 'confirmed');
  };
  const isSwapped = ({ TransactionController }: App) =>
    TransactionController.state.transactions.some(
      ({ id }) =>
        (TransactionController.state.swapsTransactions[id] as { action?: string })?.action === 'swap',
    );
  const start = (app: App) => app.followTransactions(new app.ApprovalQueue(() => true), app.Engine.context);
  const app = await freshApp();
  start(app);
  const held = () => usdt.read<bigint>('balanceOf', me);
  const before = await held();
  const kills = await app.killsDuring(() => swap(app));
  await afterEachKill(kills, async next => {
    start(next);
    if (!isSwapped(next)) await swap(next);
    await hasEnded(next);
    expect(before - (await held())).toBe(parseEther('10'));
  });
});
