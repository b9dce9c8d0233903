import { keccak256 } from 'viem/utils';
import { RpcError } from '../../rpc/errors';
import type { Chance } from './Chance';
import type { SimulatedTime } from './SimulatedTime';

/** Instead of being signed, transactions are written down as they are. */
export interface SimulatedTransaction {
  hash: string;
  from: string;
  to: string;
  value: string;
  nonce: number;
  price: number;
  data?: string;
}

/** The contracts of a chain, where it has any. */
export interface Contracts<State = any> {
  /** What they hold in the first block. */
  start: State;
  has(address: string): boolean;
  /** Carries a call out on the state that it is given, and gives the answer. Throws why it refuses. */
  run(state: State, call: Pick<SimulatedTransaction, 'from' | 'to' | 'data'>, block: number): string;
  describe(transaction: SimulatedTransaction): string;
}

interface Block {
  at: number;
  transactions: SimulatedTransaction[];
  /** The next nonce of each account. */
  nonces: Record<string, number>;
  /** What the contracts hold after it. */
  state: unknown;
  /** The hashes of what the contracts have refused. */
  reverted: Set<string>;
}

export type Trouble =
  /** A machine keeps a payment to itself for a while. */
  | 'hidden'
  /** Receipts go after some minutes, and only the explorer still knows. */
  | 'forgetful'
  /** Blocks leave the chain. */
  | 'reorg'
  /** The phone's clock jumps. */
  | 'clock'
  /** The history is emptied. */
  | 'wipe'
  /** A second phone pays from the same account. */
  | 'phones'
  /** A phone is lost, and its owner goes on with a new one. */
  | 'loss'
  /** One phone pays from two accounts. */
  | 'accounts'
  /** Users choose the nonce themselves. */
  | 'nonces'
  /** Payments are declined before they are signed. */
  | 'unsigned'
  /** The wallet shows another network, and payments are sent past it. */
  | 'networks';

const BLOCK_TIME = 3000;
const hex = (value: number | bigint) => `0x${value.toString(16)}`;
const refusal = (message: string) => new RpcError(message, -32000);

export const encodeTransaction = (transaction: Omit<SimulatedTransaction, 'hash'>) =>
  `0x${Buffer.from(JSON.stringify(transaction)).toString('hex')}` as const;

const decodeTransaction = (raw: `0x${string}`): SimulatedTransaction => ({
  ...JSON.parse(Buffer.from(raw.slice(2), 'hex').toString()),
  hash: keccak256(raw),
});

/**
 * A chain behind an address with two machines, one of which may lag. On bad days it forgets what waits, refuses what it takes
 * on other days, stops answering, and lets blocks go that it has shown.
 */
export class SimulatedChain {
  blocks: Block[];
  isFine = false;
  /** The least price that goes into a block now. */
  floor: number;
  malice: number;
  readonly lag: number;
  /** For so long after its block, a transaction is not found by its hash. */
  lateReceipts: number;
  /** Without one, a wallet cannot know what became of an old transaction. */
  readonly hasExplorer: boolean;
  silentUntil = 0;
  /** When the request that is answered now has left its phone. */
  leftAt = 0;
  /** When blocks have last left the chain. */
  reorganisedAt = 0;
  onTake?: (transaction: SimulatedTransaction) => void;
  #pool = new Map<string, SimulatedTransaction>();
  #priceChanges: number;
  /** Most nodes keep the states of the last blocks only. */
  #isPruned: boolean;
  #forgetsReceipts: boolean;
  #refusesUntil = 0;
  #acts: ((state: unknown) => void)[] = [];

  constructor(
    private readonly time: SimulatedTime,
    private readonly chance: Chance,
    private readonly has: (trouble: Trouble) => boolean,
    private readonly log: (text: string) => void,
    private readonly contracts?: Contracts,
  ) {
    const { pick, maybe } = { pick: chance.pick.bind(chance), maybe: chance.maybe.bind(chance) };
    this.blocks = [
      { transactions: [], nonces: {}, at: time.now, state: contracts?.start, reverted: new Set() },
    ];
    this.floor = pick([1, 1, 1000]);
    this.#priceChanges = pick([0.05, 0.05, 0.004]);
    this.malice = pick([0.5, 1, 4]);
    this.lag = maybe(0.5) ? pick([1, 2]) : 0;
    this.lateReceipts = maybe(0.3) ? pick([2000, 8000, 40_000]) : 0;
    this.#isPruned = maybe(0.5);
    this.hasExplorer = maybe(0.5);
    this.#forgetsReceipts = has('forgetful') && this.hasExplorer && maybe(0.3);
    this.#mineEver();
  }

  get height(): number {
    return this.blocks.length - 1;
  }

  get mined(): SimulatedTransaction[] {
    return this.blocks.flatMap(({ transactions }) => transactions);
  }

  nonceOf(from: string, block = this.height): number {
    return this.blocks[block].nonces[from] ?? 0;
  }

  #mineEver(): void {
    this.time.after(
      BLOCK_TIME,
      () => {
        this.#mine();
        this.#mineEver();
      },
      this,
    );
  }

  #mine(): void {
    const { chance } = this;
    const isBad = (share: number) => !this.isFine && chance.maybe(share * this.malice);
    if (this.has('reorg') && this.height > 2 && isBad(0.003)) this.#reorganise();

    const nonces = { ...this.blocks.at(-1)!.nonces };
    const transactions: SimulatedTransaction[] = [];
    for (const from of new Set([...this.#pool.values()].map(one => one.from)))
      for (;;) {
        const next = this.#pool.get(`${from}/${nonces[from] ?? 0}`);
        if (!next || next.price < this.floor) break;
        transactions.push(next);
        nonces[from] = next.nonce + 1;
      }
    for (const [slot, { from, nonce }] of this.#pool)
      if (nonce < (nonces[from] ?? 0)) this.#pool.delete(slot);
    const reverted = new Set<string>();
    let { state } = this.blocks.at(-1)!;
    for (const one of transactions) {
      const after = this.#try(state, one, this.height + 1);
      if (after) ({ state } = after);
      else reverted.add(one.hash);
      const end = after ? '' : ', which is reverted';
      this.log(`      block ${this.height + 1} holds ${this.#describe(one)}${end}`);
    }
    for (const act of this.#acts.splice(0)) act((state = structuredClone(state)));
    this.blocks.push({ transactions, nonces, at: this.time.now, state, reverted });

    if (!this.isFine && chance.maybe(this.#priceChanges)) this.floor = chance.pick([1, 1, 1, 20, 1000]);
    if (this.#pool.size && isBad(0.01)) {
      this.log('      the nodes forget what waits');
      this.#pool.clear();
    }
    if (isBad(0.005)) this.silentUntil = this.time.now + chance.pick([20_000, 300_000, 1_500_000]);
    if (isBad(0.005)) this.#refusesUntil = this.time.now + chance.pick([20_000, 300_000, 900_000]);
  }

  /** What others do with the contracts, in the next block. */
  act<State>(change: (state: State) => void): void {
    this.#acts.push(change as (state: unknown) => void);
  }

  /** What a call leaves and answers. Nothing if it is refused. */
  #try(before: unknown, call: SimulatedTransaction, block: number) {
    const { contracts } = this;
    if (!contracts?.has(call.to)) return { state: before };
    const state = structuredClone(before);
    try {
      contracts.run(state, call, block);
      return { state };
    } catch {
      return undefined;
    }
  }

  #call(call: SimulatedTransaction, block: string | undefined, seen: number): string {
    const number = !block || block === 'latest' ? seen : Number(block);
    if (number > seen) throw refusal('header not found');
    if (!this.contracts?.has(call.to.toLowerCase())) return '0x';
    const state = structuredClone(this.blocks[number].state);
    try {
      return this.contracts.run(state, { ...call, to: call.to.toLowerCase() }, number);
    } catch (error) {
      throw new RpcError(`execution reverted: ${(error as Error).message}`, 3);
    }
  }

  #describe(one: SimulatedTransaction): string {
    const { from, to, nonce, price } = one;
    const what =
      to === from ? 'a cancellation' : (one.data && this.contracts?.describe(one)) || `payment ${to[2]}`;
    return `${what} of ${from.slice(0, 4)} with nonce ${nonce} at ${price}`;
  }

  /** The newest blocks leave the chain. What they held mostly waits again, but a busy node may have lost it. */
  #reorganise(): void {
    this.reorganisedAt = this.time.now;
    const gone = this.blocks.splice(-this.chance.pick([1, 1, 2]));
    const isLost = this.chance.maybe(0.3);
    this.log(`      ${gone.length} blocks leave the chain${isLost ? ' with what they held' : ''}`);
    if (!isLost) for (const one of gone.flatMap(({ transactions }) => transactions)) this.#wait(one);
  }

  #wait(one: SimulatedTransaction): void {
    const slot = `${one.from}/${one.nonce}`;
    const rival = this.#pool.get(slot);
    if (one.nonce >= this.nonceOf(one.from) && !(rival && rival.price >= one.price))
      this.#pool.set(slot, one);
  }

  /** Stands in for `fetch` where only the explorer is asked. */
  fetch = async (url: unknown): Promise<Response> => {
    const { searchParams } = new URL(String(url));
    const isList = searchParams.get('action') === 'txlist';
    return Response.json({ result: isList ? this.#explore(searchParams.get('address')!) : [] });
  };

  /** What the explorer lists of an address. */
  #explore(address: string): object[] {
    return this.blocks.flatMap(({ transactions, at, reverted }, number) =>
      transactions
        .filter(({ from }) => from === address)
        .map(({ hash, from, to, value, nonce, price, data }) => ({
          ...{ hash, from, to, value, nonce: String(nonce), gasPrice: String(price) },
          ...{ gas: '21000', gasUsed: '21000', input: data ?? '0x' },
          isError: reverted.has(hash) ? '1' : '0',
          blockNumber: String(number),
          timeStamp: String(Math.floor(at / 1000)),
        })),
    );
  }

  /** The answer of a machine that has the blocks up to `seen`. */
  answer(method: string, params: readonly unknown[], seen: number): unknown {
    const [first, second] = params as [string, string | boolean | undefined];
    switch (method) {
      case 'eth_blockNumber':
        return hex(seen);
      case 'eth_getCode':
        return this.contracts?.has(first.toLowerCase()) ? '0x60' : '0x';
      case 'eth_getBalance':
        return hex(10n ** 18n);
      case 'eth_call':
        return this.#call(params[0] as SimulatedTransaction, params[1] as string, seen);
      case 'eth_estimateGas':
        this.#call(params[0] as SimulatedTransaction, params[1] as string, seen);
        return hex(this.contracts ? 100_000 : 21_000);
      case 'eth_gasPrice':
        return hex(Math.max(10, this.floor));
      case 'eth_getTransactionCount': {
        const from = first.toLowerCase();
        const number = second === 'latest' || second === 'pending' ? seen : Number(second);
        if (number > seen) throw refusal('header not found');
        if (this.#isPruned && number < seen - 128) throw refusal('missing trie node');
        let nonce = this.nonceOf(from, number);
        if (second === 'pending') while (this.#pool.has(`${from}/${nonce}`)) nonce++;
        return hex(nonce);
      }
      case 'eth_getBlockByNumber': {
        const number = first === 'latest' ? seen : Number(first);
        if (number > seen) return null;
        const { transactions } = this.blocks[number];
        return {
          number: hex(number),
          gasLimit: hex(30_000_000),
          transactions: second
            ? transactions.map(one => ({ ...one, nonce: hex(one.nonce), gasPrice: hex(one.price) }))
            : transactions.map(({ hash }) => hash),
        };
      }
      case 'eth_getTransactionReceipt': {
        const found = this.#find(first, seen);
        return (
          found && {
            transactionHash: first,
            status: found.isReverted ? '0x0' : '0x1',
            blockNumber: hex(found.number),
            gasUsed: '0x5208',
            effectiveGasPrice: hex(found.transaction.price),
          }
        );
      }
      case 'eth_getTransactionByHash': {
        const one =
          this.#find(first, seen)?.transaction ?? [...this.#pool.values()].find(({ hash }) => hash === first);
        return one ? { hash: one.hash, from: one.from, nonce: hex(one.nonce) } : null;
      }
      case 'eth_sendRawTransaction':
        return this.#take(decodeTransaction(first as `0x${string}`), seen);
    }
    throw new RpcError(`${method} is not there`, -32601);
  }

  #find(hash: string, seen: number) {
    const number = this.blocks.findIndex(
      ({ transactions }, at) => at <= seen && transactions.some(one => one.hash === hash),
    );
    if (number < 0) return null;
    const { at, transactions, reverted } = this.blocks[number];
    if (this.time.now - at < this.lateReceipts || (this.#forgetsReceipts && number < seen - 200)) return null;
    const transaction = transactions.find(one => one.hash === hash)!;
    return { number, transaction, isReverted: reverted.has(hash) };
  }

  #take(one: SimulatedTransaction, seen: number): string {
    const { chance } = this;
    if (one.nonce < this.nonceOf(one.from, seen)) throw refusal('nonce too low');
    const rival = this.#pool.get(`${one.from}/${one.nonce}`);
    if (rival?.hash === one.hash) throw refusal('already known');
    if (rival && one.price < rival.price * 1.1) throw refusal('replacement transaction underpriced');
    if (!this.isFine && (this.time.now < this.#refusesUntil || chance.maybe(0.02 * this.malice)))
      throw refusal(chance.pick(['transaction underpriced', 'insufficient funds for gas * price + value']));
    this.onTake?.(one);
    const isHidden = this.has('hidden') && !this.isFine && chance.maybe(0.03 * this.malice);
    if (isHidden) this.time.after(chance.pick([5000, 60_000, 300_000]), () => this.#wait(one), this);
    else this.#wait(one);
    this.log(`      the node takes ${this.#describe(one)}${isHidden ? ' and keeps it to itself' : ''}`);
    return one.hash;
  }
}
