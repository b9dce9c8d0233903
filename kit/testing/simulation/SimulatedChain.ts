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
}

interface Block {
  at: number;
  transactions: SimulatedTransaction[];
  /** The next nonce of each account. */
  nonces: Record<string, number>;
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
  readonly malice: number;
  readonly lag: number;
  /** For so long after its block, a transaction is not found by its hash. */
  lateReceipts: number;
  /** Without one, a wallet cannot know what became of an old transaction. */
  readonly hasExplorer: boolean;
  silentUntil = 0;
  onTake?: (transaction: SimulatedTransaction) => void;
  #pool = new Map<string, SimulatedTransaction>();
  #priceChanges: number;
  /** Most nodes keep the states of the last blocks only. */
  #isPruned: boolean;
  #forgetsReceipts: boolean;
  #refusesUntil = 0;

  constructor(
    private readonly time: SimulatedTime,
    private readonly chance: Chance,
    private readonly has: (trouble: Trouble) => boolean,
    private readonly log: (text: string) => void,
  ) {
    const { pick, maybe } = { pick: chance.pick.bind(chance), maybe: chance.maybe.bind(chance) };
    this.blocks = [{ transactions: [], nonces: {}, at: time.now }];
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
    this.blocks.push({ transactions, nonces, at: this.time.now });
    for (const one of transactions) this.log(`      block ${this.height} holds ${describe(one)}`);

    if (!this.isFine && chance.maybe(this.#priceChanges)) this.floor = chance.pick([1, 1, 1, 20, 1000]);
    if (this.#pool.size && isBad(0.01)) {
      this.log('      the nodes forget what waits');
      this.#pool.clear();
    }
    if (isBad(0.005)) this.silentUntil = this.time.now + chance.pick([20_000, 300_000, 1_500_000]);
    if (isBad(0.005)) this.#refusesUntil = this.time.now + chance.pick([20_000, 300_000, 900_000]);
  }

  /** The newest blocks leave the chain. What they held mostly waits again, but a busy node may have lost it. */
  #reorganise(): void {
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

  /** What the explorer lists of an address. */
  explore(address: string): object[] {
    return this.blocks.flatMap(({ transactions, at }, number) =>
      transactions
        .filter(({ from }) => from === address)
        .map(({ hash, from, to, value, nonce, price }) => ({
          ...{ hash, from, to, value, nonce: String(nonce), gasPrice: String(price) },
          ...{ gas: '21000', gasUsed: '21000', input: '0x', isError: '0' },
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
        return '0x';
      case 'eth_estimateGas':
        return '0x5208';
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
            status: '0x1',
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
    const { at, transactions } = this.blocks[number];
    if (this.time.now - at < this.lateReceipts || (this.#forgetsReceipts && number < seen - 200)) return null;
    return { number, transaction: transactions.find(one => one.hash === hash)! };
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
    this.log(`      the node takes ${describe(one)}${isHidden ? ' and keeps it to itself' : ''}`);
    return one.hash;
  }
}

const describe = ({ from, to, nonce, price }: SimulatedTransaction) =>
  `${to === from ? 'a cancellation' : `payment ${to[2]}`} of ${from.slice(0, 4)} with nonce ${nonce} at ${price}`;
