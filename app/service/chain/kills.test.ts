import { parseEther, type Address } from 'viem';
import { english, generateMnemonic, mnemonicToAccount } from 'viem/accounts';
import { until } from 'kit/testing/until';
import { Customer } from 'sandbox/market/Customer';
import { giveMoney } from 'sandbox/settleChain';
import { startWorld, type RunningWorld } from 'sandbox/startWorld';

jest.setTimeout(240_000);
jest.mock('../texts/notices', () => ({ infoToast() {}, failureToast() {}, successToast() {} }));

/** What a kill leaves: the phone's two stores, the chain, and what the node was given. */
interface Remains {
  files: [string, string][];
  values: [string, string][];
  block?: string;
  pool: string[];
}

type App = Awaited<ReturnType<typeof startApp>>;

const PASSWORD = 'correct horse';
const say = () => {};
const phrase = generateMnemonic(english);
const me = mnemonicToAccount(phrase).address;
const to: Address = '0x00000000000000000000000000000000000000aa';
const payment = { from: me, to, value: '0x64' };

let world: RunningWorld;
let ann: Customer;

/** Starts the app from what a kill has left, with fresh modules. It saves by itself alone. */
async function startApp(remains: Remains) {
  jest.resetModules();
  const { phone }: typeof import('platform/testing/phone') = require('platform/testing/phone');
  const { fileStore, keyValueStore }: typeof import('platform/storage') = require('platform/storage');
  const { HttpNode }: typeof import('kit/rpc/HttpNode') = require('kit/rpc/HttpNode');
  for (const [name, text] of remains.files) phone.files.set(name, text);
  for (const [name, text] of remains.values) phone.values.set(name, text);

  const moments: Remains[] = [];
  const pool = [...remains.pool];
  let phase: 'quiet' | 'noting' | 'dead' = 'quiet';
  const note = async () => {
    if (phase !== 'noting') return;
    const [files, values] = [[...phone.files], [...phone.values]];
    moments.push({ files, values, pool: [...pool], block: await ann.chain.rpc('evm_snapshot') });
  };
  for (const one of [fileStore, keyValueStore]) {
    const { setItem } = one;
    one.setItem = async (key, value) => {
      await setItem(key, value);
      await note();
    };
  }
  const { request } = HttpNode.prototype;
  HttpNode.prototype.request = async function (this: typeof HttpNode.prototype, asked) {
    if (phase === 'dead') return new Promise(() => {});
    const answer: any = await request.call(this, asked);
    if (asked.method === 'eth_sendRawTransaction') {
      pool.push((asked.params as string[])[0]);
      await note();
    }
    return answer;
  };

  const { persistor }: typeof import('app/store/store') = require('app/store/store');
  const { Engine }: typeof import('app/engine/Engine') = require('app/engine/Engine');
  await persistor.start();
  const { KeyringController, NetworkController, TransactionController } = Engine.context;
  TransactionController.configure({ interval: 50 });
  if (KeyringController.state.vault) await KeyringController.submitPassword(PASSWORD);
  else {
    await KeyringController.createNewVaultAndRestore(PASSWORD, phrase);
    NetworkController.setRpcTarget(`${world.url}/chain56`, '56', 'BNB', 'BSC Main Network');
  }
  await until(() => NetworkController.state.network === '56');
  return {
    ...(require('app/transactions/submitTransaction') as typeof import('app/transactions/submitTransaction')),
    ...(require('app/marketplace/purchase/mintStage') as typeof import('app/marketplace/purchase/mintStage')),
    ...(require('./ContractSdk') as typeof import('./ContractSdk')),
    ...(require('./sellOrders') as typeof import('./sellOrders')),
    TransactionController,
    records: () => TransactionController.state.transactions,
    flush: persistor.flush,
    now: () => ({ files: [...phone.files], values: [...phone.values], pool }),
    /** Runs a task, and gives what a kill after each write and each sending would leave. */
    async killsDuring(task: () => Promise<unknown>) {
      phase = 'noting';
      await note();
      await task();
      phase = 'dead';
      return moments;
    },
    end: () => void (phase = 'dead'),
  };
}

/** Starts the app anew after each kill, the last one first, since a chain only goes back. */
async function afterEachKill(kills: Remains[], look: (app: App) => Promise<void>) {
  expect(kills.length).toBeGreaterThan(2);
  for (const kill of kills.reverse()) {
    await ann.chain.rpc('evm_revert', kill.block);
    await ann.chain.rpc('anvil_dropAllTransactions');
    for (const rawTx of kill.pool) await ann.chain.rpc('eth_sendRawTransaction', rawTx).catch(() => {});
    const app = await startApp(kill);
    await look(app);
    app.end();
  }
}

const paid = async () => BigInt(await ann.chain.rpc('eth_getBalance', to, 'latest'));
const hasEnded = (app: App) => until(() => app.records().every(one => one.status !== 'submitted'));
const statuses = (app: App) => app.records().map(one => one.status);

beforeAll(async () => {
  world = await startWorld();
  process.env.LUMACOR_WORLD_URL = world.url;
  ann = new Customer(world.chains[56], me);
  await giveMoney(me, world);
}, 60_000);
afterAll(() => world.stop());

const freshApp = async () => {
  const app = await startApp({ files: [], values: [], pool: [] });
  await app.flush();
  return app;
};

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
  const seller = new Customer(ann.chain, world.chains[56].accounts[3].address);
  for (const price of ['11', '12']) await seller.offer(await seller.getNft(5), parseEther(price));
  const app = await freshApp();
  const buy = async (one: App) => {
    if (await one.finishEarlierOrder(say, me, 5)) return;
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
