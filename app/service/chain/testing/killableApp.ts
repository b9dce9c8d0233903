import { english, generateMnemonic, mnemonicToAccount } from 'viem/accounts';
import { sleep } from 'kit/controllers/sleep';
import { until } from 'kit/testing/until';
import { Customer } from 'sandbox/market/Customer';
import { giveMoney } from 'sandbox/settleChain';
import { startWorld, type RunningWorld } from 'sandbox/startWorld';

/** What a kill leaves: the phone's two stores, the chain, what the node was given, and the orders that count. */
interface Remains {
  files: [string, string][];
  values: [string, string][];
  block?: string;
  pool: string[];
  orders?: string[];
}

export const PASSWORD = 'correct horse';
const phrase = generateMnemonic(english);
export const me = mnemonicToAccount(phrase).address;

/** Keeps the orders of the back end, which no chain takes back. */
interface OrderBook {
  read(): Promise<string[]>;
  restore(orders: string[]): Promise<void>;
}

/**
 * Runs the app in a world of its own and ends it at any moment. `load` requires the modules that a test needs, which are
 * new ones at every start.
 */
export function killableApp<Modules extends object>(load: () => Modules) {
  let world: RunningWorld;
  let ann: Customer;
  let book: OrderBook | undefined;

  /** Starts the app from what a kill has left, with fresh modules. It saves by itself alone. */
  async function startApp(remains: Remains) {
    jest.resetModules();
    const { phone }: typeof import('platform/testing/phone') = require('platform/testing/phone');
    const { fileStore, keyValueStore }: typeof import('platform/storage') = require('platform/storage');
    const { HttpNode }: typeof import('kit/rpc/HttpNode') = require('kit/rpc/HttpNode');
    const {
      ServiceRequestHelper,
    }: typeof import('../../ServiceRequestHelper') = require('../../ServiceRequestHelper');
    for (const [name, text] of remains.files) phone.files.set(name, text);
    for (const [name, text] of remains.values) phone.values.set(name, text);

    const moments: Remains[] = [];
    const pool = [...remains.pool];
    let phase: 'quiet' | 'noting' | 'dead' = 'quiet';
    const note = async () => {
      if (phase !== 'noting') return;
      const [files, values] = [[...phone.files], [...phone.values]];
      const orders = await book?.read();
      moments.push({ files, values, pool: [...pool], orders, block: await ann.chain.rpc('evm_snapshot') });
    };
    for (const one of [fileStore, keyValueStore]) {
      const { setItem, removeItem } = one;
      one.setItem = (key, value) => setItem(key, value).then(note);
      one.removeItem = key => removeItem(key).then(note);
    }
    const { request } = HttpNode.prototype;
    HttpNode.prototype.request = async function (this: typeof HttpNode.prototype, asked) {
      if (phase === 'dead') return new Promise(() => {});
      const answer: any = await request.call(this, asked);
      if (asked.method === 'eth_sendRawTransaction') {
        pool.push((asked.params as string[])[0]);
        // A snapshot amid the making of a block has the nonce without the receipt, which no node would keep for good.
        for (
          let tries = 0;
          tries < 30 && !(await ann.chain.rpc('eth_getTransactionReceipt', answer));
          tries++
        )
          await sleep(10);
        await note();
      }
      return answer;
    };
    const { post } = ServiceRequestHelper;
    ServiceRequestHelper.post = async (...asked) => {
      if (phase === 'dead') return new Promise(() => {});
      const answer = await post(...asked);
      await note();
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
      ...load(),
      TransactionController,
      values: keyValueStore,
      records: () => TransactionController.state.transactions,
      flush: persistor.flush,
      now: () => ({ files: [...phone.files], values: [...phone.values], pool }),
      /** Runs a task, and gives what a kill after each write, each sending and each answer of the back end would leave. */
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
  type App = Awaited<ReturnType<typeof startApp>>;

  beforeAll(async () => {
    world = await startWorld();
    process.env.LUMACOR_WORLD_URL = world.url;
    ann = new Customer(world.chains[56], me);
    await giveMoney(me, world);
  }, 60_000);
  afterAll(() => world.stop());

  return {
    world: () => world,
    /** The owner of the wallet, on the chain. */
    ann: () => ann,
    keep: (orders: OrderBook) => void (book = orders),

    async freshApp() {
      const app = await startApp({ files: [], values: [], pool: [] });
      await app.flush();
      return app;
    },

    /** Starts the app anew from what it had saved when it ended. */
    reopen: (app: App) => startApp(app.now()),

    /** Starts the app anew after each kill, the last one first, since a chain only goes back. */
    async afterEachKill(kills: Remains[], look: (app: App) => Promise<void>) {
      expect(kills.length).toBeGreaterThan(2);
      for (const kill of kills.reverse()) {
        await ann.chain.rpc('evm_revert', kill.block);
        await ann.chain.rpc('anvil_dropAllTransactions');
        for (const rawTx of kill.pool) await ann.chain.rpc('eth_sendRawTransaction', rawTx).catch(() => {});
        if (kill.orders) await book?.restore(kill.orders);
        const app = await startApp(kill);
        await look(app as App);
        app.end();
      }
    },
  };
}

export type AppOf<Rig extends { freshApp(): Promise<unknown> }> = Awaited<ReturnType<Rig['freshApp']>>;
