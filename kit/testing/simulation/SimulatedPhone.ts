import { TransactionController } from '../../controllers/TransactionController';
import type { SignableTransaction } from '../../keyrings/signTransaction';
import type { NetworkState } from '../../controllers/NetworkController';
import { NodeUnreachableError, RpcError } from '../../rpc/errors';
import type { Provider } from '../../rpc/Provider';
import { isExpected } from '../../transactions/journal';
import type { Chance } from './Chance';
import { encodeTransaction, type SimulatedChain } from './SimulatedChain';
import type { SimulatedTime } from './SimulatedTime';

interface World {
  time: SimulatedTime;
  chance: Chance;
  chain: SimulatedChain;
}

/** A phone with the wallet's journal on its disk. The app may end at any moment, and begins with what is on the disk. */
export class SimulatedPhone {
  controller!: TransactionController;
  /** The node of the chain, whatever network the wallet shows. */
  node!: Provider;
  /** The wallet shows another network, where nothing of ours is looked after. */
  isElsewhere = false;
  /** The ids of payments that were given up for another one, by whether their user has agreed. */
  readonly givenUp = new Map<string, boolean>();
  #tellNetwork?: (state: NetworkState) => void;
  #disk: { text?: string; version: number } = { version: 0 };
  #saves = 0;
  /** The running app. What belongs to an earlier one never happens. */
  #app?: object;

  constructor(
    readonly name: string,
    private readonly world: World,
  ) {
    this.start();
  }

  start(): void {
    const app = (this.#app = {});
    this.world.time.as(app, () => this.#open(app));
  }

  kill(): void {
    if (this.#app) this.world.time.end(this.#app);
    this.#app = undefined;
  }

  switchNetwork(): void {
    this.isElsewhere = !this.isElsewhere;
    this.run(() => this.#tellNetwork?.(this.#network()));
  }

  #network(): NetworkState {
    const chainId = this.isElsewhere ? '1' : '56';
    return { network: chainId, provider: { chainId, type: 'rpc' } } as NetworkState;
  }

  /** What the user does belongs to the running app. */
  run<Result>(action: () => Result): Result {
    return this.world.time.as(this.#app!, action);
  }

  #open(app: object): void {
    const { chain, time, chance } = this.world;
    this.node = {
      chainId: '56',
      request: ({ method, params = [] }) => this.#ask(app, method, params as readonly unknown[]) as never,
    };
    const elsewhere = { chainId: '1', request: () => Promise.reject(new NodeUnreachableError('Elsewhere')) };
    const controller = new TransactionController(
      {
        getNetworkState: () => this.#network(),
        onNetworkStateChange: tell => (this.#tellNetwork = tell),
        getProvider: () => (this.isElsewhere ? elsewhere : this.node),
        getUsualGasPrice: async () => 10n,
        getExplorer: () => (chain.hasExplorer ? { url: 'http://explorer' } : undefined),
      },
      {},
      this.#disk.text ? JSON.parse(this.#disk.text) : {},
    );
    this.controller = controller;
    const save = () =>
      this.#save(app, controller).catch(error => {
        // A failed write is made once more.
        time.after(3000, () => void save().catch(() => undefined), app);
        throw error;
      });
    controller.configure({
      save,
      sign: (transaction, from) => this.#sign(app, transaction, from),
      mayMakeWay: async ({ id }) => {
        const isAgreed = chance.maybe(0.7);
        if (isAgreed) this.givenUp.set(id, true);
        return isAgreed;
      },
    });
    let isDue = false;
    controller.subscribe(() => {
      if (isDue || this.#app !== app) return;
      isDue = true;
      const write = () => {
        isDue = false;
        save().catch(() => undefined);
      };
      time.after(500, write, app);
    });
  }

  /** The last write of an app that ends may come through or not. An older text never takes the place of a newer one. */
  #save(app: object, { state }: TransactionController): Promise<void> {
    const { time, chance, chain } = this.world;
    return new Promise((done, fail) => {
      if (this.#app !== app) return;
      const version = ++this.#saves;
      const text = JSON.stringify(state);
      const isFull = !chain.isFine && chance.maybe(0.01);
      const write = () => {
        if (!isFull && version > this.#disk.version && (this.#app === app || chance.maybe(0.5)))
          this.#disk = { text, version };
        if (this.#app === app)
          time.after(1, () => (isFull ? fail(new Error('The disk is full')) : done()), app);
      };
      time.after(5 + chance.next() * 60, write, chain);
    });
  }

  #sign(
    app: object,
    { to, value = '0x0', data, nonce, gasPrice }: SignableTransaction,
    from: string,
  ): Promise<string> {
    const sharing = this.controller.state.transactions.filter(
      one => one.transaction.from === from && one.transaction.nonce === nonce,
    );
    const waiting = sharing.findLast(isExpected);
    // Only a nonce that its user has chosen is there before the signature.
    const isChosen = sharing.some(({ status }) => status === 'approved');
    const isCancellation = to === from || waiting?.cancellation;
    const isSame = waiting?.transaction.to === to && waiting?.transaction.data === data;
    if (waiting && !isCancellation && !isSame && !isChosen && !this.givenUp.has(waiting.id))
      this.givenUp.set(waiting.id, false);
    const raw = encodeTransaction({
      ...{ from, to: to!, value, data },
      ...{ nonce: Number(nonce), price: Number(gasPrice) },
    });
    const { time, chance } = this.world;
    return new Promise(
      done => void (this.#app === app && time.after(chance.next() * 200, () => done(raw), app)),
    );
  }

  #ask(app: object, method: string, params: readonly unknown[]): Promise<unknown> {
    const { chance, chain, time } = this.world;
    const seen = Math.max(0, chain.height - (chain.lag && chance.maybe(0.5) ? chain.lag : 0));
    const leftAt = time.now;
    const answer = () => {
      chain.leftAt = leftAt;
      return chain.answer(method, params, Math.min(seen, chain.height));
    };
    return this.#reach(app, answer, method === 'eth_sendRawTransaction');
  }

  /** The running app asks the node, or any other service. */
  ask = (method: string, params: readonly unknown[] = []) => this.#ask(this.#app!, method, params);
  reach = (answer: () => unknown) => this.#reach(this.#app!, answer);

  /** A request may be lost on its way, and so may its answer. */
  #reach(app: object, answer: () => unknown, isSending = false): Promise<unknown> {
    const { time, chance, chain } = this.world;
    return new Promise((done, fail) => {
      if (this.#app !== app) return;
      const isBad = !chain.isFine;
      const luck = isBad ? chance.next() / chain.malice : 1;
      const way = () => chance.next() * (isBad && chance.maybe(0.05) ? 12_000 : 150);
      const lost = () => fail(new NodeUnreachableError('The node did not respond'));
      const reply = (end: () => void) =>
        time.after(way(), () => void (this.#app === app && time.after(0, end, app)), chain);

      // What was just signed then stays on the phone, while its user has time to think again.
      if (isBad && isSending && chance.maybe(0.05))
        chain.silentUntil = Math.max(chain.silentUntil, time.now + chance.pick([5000, 60_000, 300_000]));
      if (luck < 0.04 || (isBad && time.now < chain.silentUntil)) return void reply(lost);
      const arrive = () => {
        let end: () => void;
        try {
          const answered = answer();
          end = () => done(answered);
        } catch (error) {
          end = () => fail(error);
        }
        if (luck < 0.08) end = lost;
        else if (luck < 0.11 && isSending)
          end = () =>
            fail(
              new RpcError(chance.pick(['request timed out', 'limit exceeded', 'internal error']), -32000),
            );
        reply(end);
      };
      time.after(way(), arrive, chain);
    });
  }
}
